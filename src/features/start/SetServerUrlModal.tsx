import { type ReactNode, useState } from 'react';
import { i18n } from '#/i18n';
import { buildConfig } from '#/platform/buildConfig';
import { storage } from '#/platform/storage';
import { Colors } from '#/theme/Colors';
import { CustomTextInput } from '#/ui/inputs/CustomTextInput';
import { openSheet, type SheetProps } from '#/ui/sheets/openSheet';
import { Sheet } from '#/ui/sheets/Sheet';
import { SheetButtons } from '#/ui/sheets/SheetButtons';
import { AppConstants } from '#/app/AppConstants';
import { System } from '#/app/System';

/** A build that pins the server's key can only check it over HTTPS. */
const isAllowedAddress = (address: string): boolean =>
  address.startsWith('https://') ||
  (buildConfig.USE_PLAIN_CLIENT === 'true' && address.startsWith('http://'));

/** The address in "code@address", or nothing when the text is anything else or the build has no code. */
function readServerAddress(
  text: string,
  accessCode = buildConfig.SERVER_SWITCH_ACCESS_CODE,
): string | undefined {
  const [code = '', address = '', ...more] = text.split('@');
  if (!accessCode || more.length || code.toLowerCase() !== accessCode.toLowerCase()) return undefined;
  if (!isAllowedAddress(address)) return undefined;
  return address.endsWith('/') ? address : `${address}/`;
}

async function saveAddress(typed: string): Promise<void> {
  const address = readServerAddress(typed);
  if (!address) return;
  await storage.set(AppConstants.ASYNC_STORAGE_KEYS.SERVER_URL, address);
  System.getInstance().serverUrl = address;
}

/** The hidden switch to another server: it looks like a look at the app's version. */
function SetServerUrlModal({ sheet }: SheetProps): ReactNode {
  const [text, setText] = useState(`${i18n.general.appVersion} ${buildConfig.APP_VERSION_NAME}`);

  const save = (): void => {
    sheet.close();
    void saveAddress(text);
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
