import { GeneralUtils } from '#/utils/GeneralUtils';

/** Bank cards look the same in every language, so what is on them goes by left and right. */
export const physicalSides = () =>
  GeneralUtils.isRtl()
    ? ({ rowFromRight: 'row', left: 'flex-end', right: 'flex-start', rightEdge: 'start' } as const)
    : ({ rowFromRight: 'row-reverse', left: 'flex-start', right: 'flex-end', rightEdge: 'end' } as const);
