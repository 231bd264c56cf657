import type { ReactNode } from 'react';
import { i18n } from '#/i18n';
import { User } from '#/models/User';
import { CustomText } from '#/ui/CustomText';
import { PanelContainer } from '#/ui/PanelContainer';
import { themedStyles } from '#/ui/themedStyles';
import { Tones } from '#/ui/tones';
import { DateUtils } from '#/utils/DateUtils';

export function SettingUserInfo(): ReactNode {
  const { fullName, cif = '', lastLoginTime } = User.getInstance();
  const { cif: customerNumber, lastLogin, firstLoginMessage } = i18n.drawer;
  return (
    <PanelContainer hasShadow>
      <CustomText fontWeight="bold" style={styles.name}>
        {fullName}
      </CustomText>
      <CustomText style={styles.line}>{`${customerNumber}: ${cif}`}</CustomText>
      <CustomText style={styles.line}>
        {lastLoginTime
          ? `${lastLogin}: ${DateUtils.toLocaleDate(lastLoginTime, DateUtils.Formats.fullDate4)}`
          : firstLoginMessage}
      </CustomText>
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  name: { fontSize: 16, lineHeight: 26, textAlign: 'center' },
  line: { fontSize: 13, lineHeight: 24, textAlign: 'center', color: Tones.quiet },
}));
