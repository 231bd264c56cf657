import { ScreensName } from '#/app/ScreensName';
import type { ScreenTable } from '#/platform/navigation';

const { branchList, depositRate, map } = ScreensName;

export const branchScreens: ScreenTable = {
  [branchList.list]: async () => (await import('./BranchListScreen')).BranchListScreen,
  [branchList.details]: async () => (await import('./BranchDetailsScreen')).BranchDetailsScreen,
  [depositRate]: async () => (await import('./DepositRate')).DepositRate,
  [map.main]: async () => (await import('./map/MapScreen')).MapScreen,
  [map.filterBranch]: async () => (await import('./map/FilterBranchScreen')).FilterBranchScreen,
};
