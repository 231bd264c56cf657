/** Where files lie that were drawn, shared or opened for a customer, under the app's cache folder. */
export const PaperFolders = {
  pictures: 'captured',
  shared: 'shared',
  exported: 'export_pdf',
  ofForms: 'bpms_files',
  saved: 'downloads',
} as const;
