/** Folders under the app's cache folder for files that were drawn, shared, opened or picked for a customer. */
export const PaperFolders = {
  pictures: 'captured',
  shared: 'shared',
  exported: 'export_pdf',
  ofForms: 'bpms_files',
  /** The folder names that the picker libraries use. */
  documents: 'DocumentPicker',
  photos: 'ImagePicker',
} as const;
