import { beforeLoading } from './beforeLoading';

export const messages = {
  ...beforeLoading.messages,
  areYouSure: 'Are you sure?',
  removeFromFavorites: 'Do you want to remove this bill from favorites?',
  tryAgainLater: 'Please try again later',
  nothingFits: 'Nothing fits your filter',
  showAll: 'Show all',
  noItemToShow: 'There is no item to show',
  barcodeInfo: 'Please place the camera in front of the barcode',
  cardScannerInfo: 'Please place the camera in front of the card',
  pageOffersFile: '{0} wants to save a file on your phone: {1}',
  cameraAccess: 'Access to the camera is required',
  generatingPdf: 'Generating PDF...',
  needReadWriteAccessForPDF: 'Creating PDF requires access to read and write to storage',
  pdfGeneratingForLast30Days: 'Creating PDF for last 30 days. You can change period in filters section',
  pdfGeneratingError: 'There is no content for generating PDF',
  generatingShareError: 'An error occurred while preparing the content to share',
  copied: 'Copied',
  phonePermissionError: 'Access to the phone state is required',
  enterTransactionsSmsMobileNumber: 'Enter the mobile number to receive bank transactions',
  unknownIfNumberChanged:
    'Your new number may be registered all the same. If no messages of the bank arrive there, start again.',
  requestRegisteredSuccessfully: 'Your request has been registered successfully',
  permissionsNotAllowed: 'Application does not have required access',
  coveredByAnotherApp:
    'Another app lies over this one, maybe a night light or a chat bubble. For your safety, no touch counts until you close it.',
};
