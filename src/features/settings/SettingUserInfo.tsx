import type { ReactNode } from 'react';
import { CustomText, PanelContainer } from '#/kit/ui';
import { User } from '#/models/User';
import { themedStyles } from '#/ui/styles/themedStyles';
import { describeCustomer } from '#/features/home/describeCustomer';

export function SettingUserInfo(): ReactNode {
  const { number, lastLogin } = describeCustomer(': ');
  return (
    <PanelContainer hasShadow>
      <CustomText kind="heading" fontWeight="bold" style={styles.name}>
        {User.getInstance().fullName}
      </CustomText>
      <CustomText kind="note" quiet style={styles.line}>
        {number}
      </CustomText>
      <CustomText kind="note" quiet style={styles.line}>
        {lastLogin}
      </CustomText>
    </PanelContainer>
  );
}

const styles = themedStyles(() => ({
  name: { textAlign: 'center' },
  line: { textAlign: 'center' },
}));
