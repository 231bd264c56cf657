import { GeneralUtils } from '#/utils/GeneralUtils';

/** Physical directions, for parts that must look the same in every language, such as bank cards and long numbers. */
export const physicalSides = () =>
  GeneralUtils.isRtl()
    ? ({ rowFromRight: 'row', rowFromLeft: 'row-reverse', left: 'flex-end', rightEdge: 'start' } as const)
    : ({ rowFromRight: 'row-reverse', rowFromLeft: 'row', left: 'flex-start', rightEdge: 'end' } as const);
