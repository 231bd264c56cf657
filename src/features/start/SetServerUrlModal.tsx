import { type ReactNode, useState } from 'react';
import { i18n } from '#/i18n';
import { buildConfig } from '#/platform/buildConfig';
import { Colors } from '#/theme/Colors';
import { CustomTextInput } from '#/ui/inputs/CustomTextInput';
import { openSheet, type SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import { SheetButtons } from '#/ui/sheets/SheetButtons';
import { switchServer } from './serverSwitch';

/** Lets testers type in another server. To everybody else it looks like a sheet with the app's version. */
function SetServerUrlModal({ sheet }: SheetProps): ReactNode {
  const [text, setText] = useState(`${i18n.general.appVersion} ${buildConfig.APP_VERSION_NAME}`);

  const save = (): void => {
    sheet.close();
    void switchServer(text);
  };

  return (
    <Sheet
      sheet={sheet}
      label={i18n.general.appVersion}
      buttons={<SheetButtons title={i18n.general.close} onPress={save} />}
    >
      <CustomTextInput
        value={text}
        onChangeText={setText}
        backgroundStyles={{ backgroundColor: Colors.panelBackgroundColor }}
        underlined={false}
        allowSecureCharacters
        autoCapitalize="none"
        accessibilityLabel={i18n.general.appVersion}
      />
    </Sheet>
  );
}

export const openServerSwitch = () => openSheet(SetServerUrlModal);
