export const update = {
  modalTitle: 'Update',
  forceUpdateMessage: 'To Continue, Please Update {0}',
  normalUpdateMessage: 'For Better Performance, Update {0}',
  isUpdatingMessage: 'Application is updating',
  recentChanges: 'Recent changes',
  update: 'Update',
  newUpdateExist: 'A new version is available',
  usingLastVersion: 'You are using last version',
  globalChange: 'Fixed bugs and UI improvement',
  notNow: 'Not now',
  ok: 'OK',
};
