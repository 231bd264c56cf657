import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { Icons } from '#/theme/Icons';
import { CustomerColors } from '#/theme/CustomerColors';
import { Binding } from '#/ui/basics/Binding';
import { CustomButton } from '#/ui/basics/CustomButton';
import { CustomButtonStyles } from '#/ui/basics/CustomButtonStyles';
import type { Progress, Reading } from './Reading';

interface ReadOnProps {
  readonly reading: Reading;
  readonly progress: Progress;
}

/**
 * Leads through a long text, in a line of its own above the buttons that decide: whoever taps here again and again
 * comes to the end and no further. Once that is in sight all buttons rest.
 */
export function ReadOn({ reading, progress }: ReadOnProps): ReactNode {
  if (progress === 'ended') return <Binding />;
  if (progress !== 'begun') return null;
  return (
    <CustomButton
      title={i18n.digitalSignatureConfirm.readOn}
      iconSource={Icons.down}
      iconColor={CustomerColors.primaryShade}
      backgroundStyles={CustomButtonStyles.link}
      textStyles={CustomButtonStyles.textLink}
      onPress={() => void reading.readOn()}
    />
  );
}
