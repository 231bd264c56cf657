/** Where files lie that were drawn, shared, opened or chosen for a customer, under the app's cache folder. */
export const PaperFolders = {
  pictures: 'captured',
  shared: 'shared',
  exported: 'export_pdf',
  ofForms: 'bpms_files',
  /** These names are the pickers' own. */
  documents: 'DocumentPicker',
  photos: 'ImagePicker',
} as const;
