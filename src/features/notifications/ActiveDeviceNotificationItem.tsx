import type { ReactNode } from 'react';
import { View } from 'react-native';
import { i18n } from '#/i18n';
import { Badge, CustomButton, CustomButtonStyles, CustomText, IconBox, PanelContainer } from '#/kit/ui';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { SharedLine } from '#/ui/styles/sharedLine';
import { themedStyles } from '#/ui/styles/themedStyles';

export interface PushDevice {
  readonly uniqueId: string;
  readonly platformType?: string;
  readonly platformVersion?: string;
  readonly platformModel?: string;
  /** Absent if the phone gets no push messages from the bank. */
  readonly platformId?: string | number;
}

interface Props {
  readonly device: PushDevice;
  readonly isCurrent: boolean;
  readonly onRemove: (device: PushDevice) => void;
  readonly onActivate: (device: PushDevice) => void;
}

/** The names of the operating systems as their makers write them. */
const NAMES: Readonly<Record<string, string | undefined>> = { android: 'Android', ios: 'iOS' };

export function ActiveDeviceNotificationItem({ device, isCurrent, onRemove, onActivate }: Props): ReactNode {
  const { platformId, platformModel, platformType = '', platformVersion = '' } = device;
  const { currentDevice, pushNotificationTopics, terminateDevice, activeDeviceInfo, activateCurrentDevice } =
    i18n.notificationCenter.pushNotificationManagement;
  const isActive = platformId !== undefined;
  return (
    <PanelContainer hasShadow>
      <View style={styles.top}>
        <IconBox icon={Icons.generalMediumV3.mobile} />
        <View style={styles.texts}>
          <View style={styles.names}>
            <CustomText fontWeight="bold">{platformModel || platformType}</CustomText>
            <CustomText kind="note" quiet>
              {`${pushNotificationTopics}: ${NAMES[platformType] ?? platformType} ${platformVersion}`}
            </CustomText>
          </View>
          {isCurrent && <Badge type="success" text={currentDevice} />}
        </View>
      </View>
      {!isActive && (
        <CustomText kind="note" style={styles.info}>
          {activeDeviceInfo}
        </CustomText>
      )}
      <CustomButton
        title={isActive ? terminateDevice : activateCurrentDevice}
        backgroundStyles={[
          isActive ? CustomButtonStyles.danger : CustomButtonStyles.secondary,
          styles.button,
        ]}
        textStyles={isActive ? CustomButtonStyles.textDanger : CustomButtonStyles.textSecondary}
        onPress={() => (isActive ? onRemove(device) : onActivate(device))}
      />
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, ...SharedLine.line },
  names: SharedLine.text,
  info: { marginTop: 15, padding: 10, borderRadius: 10, backgroundColor: Colors.panelType.warning },
  button: { minHeight: 44, marginTop: 15, marginHorizontal: 0 },
}));
