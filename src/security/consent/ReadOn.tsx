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
 * Button that scrolls through a long text. It has a row of its own above the buttons that decide, so that repeated taps
 * reach the end of the text and nothing else. Once the end is visible, all buttons ignore touches for a moment.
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
