import { windowEdges } from './windowEdges';

export const TAB_BAR_HEIGHT = 54;

export const tabBarHeight = (): number => TAB_BAR_HEIGHT + windowEdges.bottom;
