import { AppConstants } from '#/kit/utils';
import { Colors } from '#/theme/Colors';

const { RECEIPT, CONFIRMATION } = AppConstants.BPMS;

/** Each kind of step has its own colour. */
export function getFormTypeColor(formType: string): string {
  if (formType === RECEIPT) return Colors.notificationAndDialog.success;
  return formType === CONFIRMATION ? Colors.notificationAndDialog.warning : Colors.bpms.inputBorder;
}
