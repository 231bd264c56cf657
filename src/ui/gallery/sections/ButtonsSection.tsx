import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Colors } from '#/theme/Colors';
import { Icons } from '#/theme/Icons';
import { CustomButton } from '../../basics/CustomButton';
import { CustomButtonStyles } from '../../basics/CustomButtonStyles';
import { LinkButton } from '../../basics/LinkButton';
import { Loader } from '../../basics/Loader';
import { say, Specimen } from '../Specimen';

export function ButtonsSection(): ReactNode {
  const [presses, setPresses] = useState(0);
  const press = () => setPresses(presses + 1);
  const main = [CustomButtonStyles.primary, CustomButtonStyles.round, CustomButtonStyles.fullWidth];
  const label = say('ورود', 'Sign in');
  return (
    <>
      <Specimen caption={`Main, pressed ${presses} times`}>
        <CustomButton title={label} backgroundStyles={main} testID="main_button" onPress={press} />
      </Specimen>
      <Specimen caption="At work">
        <View style={{ height: 50, alignItems: 'center', justifyContent: 'center' }}>
          <Loader loading width={50} height={20} />
        </View>
      </Specimen>
      <Specimen caption="Disabled">
        <CustomButton title={label} backgroundStyles={main} disable />
      </Specimen>
      <Specimen caption="Secondary, with an icon, flat, link">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap' }}>
          <CustomButton title={say('انصراف', 'Cancel')} secondary />
          <CustomButton title={say('افزودن', 'Add')} iconSource={Icons.addNew} iconColor={Colors.white} />
          <CustomButton
            title={say('بیشتر', 'More')}
            backgroundStyles={CustomButtonStyles.flat}
            textStyles={{ color: '#1C1C1E' }}
          />
          <CustomButton
            title={say('بازیابی رمز', 'Recover password')}
            backgroundStyles={CustomButtonStyles.link}
            textStyles={CustomButtonStyles.textLink}
          />
        </View>
      </Specimen>
      <Specimen caption="Beside something: to do, to open, to remove, not now">
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 }}>
          <LinkButton icon={Icons.share} title={say('هم‌رسانی', 'Share')} onPress={press} />
          <LinkButton leadsOn title={say('تغییر', 'Change')} onPress={press} />
          <LinkButton isDanger icon={Icons.close} title={say('لغو', 'Call off')} onPress={press} />
          <LinkButton disabled icon={Icons.close} title={say('لغو', 'Call off')} onPress={press} />
        </View>
      </Specimen>
    </>
  );
}
