import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Icons } from '#/theme/Icons';
import { CustomTextInput, type CustomTextInputProps } from '../../inputs/CustomTextInput';
import { PanelContainer } from '../../basics/PanelContainer';
import { SearchBar } from '../../lists/SearchBar';
import { say, Specimen } from '../Specimen';

/** A text field that keeps its value, as the forms that use such fields do. */
function Held({ value: initial = '', ...rest }: CustomTextInputProps): ReactNode {
  const [value, setValue] = useState(initial);
  return (
    <CustomTextInput
      {...rest}
      value={value}
      onChangeText={setValue}
      onClearButtonPress={() => setValue('')}
    />
  );
}

export function FieldsSection(): ReactNode {
  const [search, setSearch] = useState('');
  return (
    <>
      <Specimen caption="Empty, filled">
        <View style={{ gap: 10 }}>
          <Held icon={Icons.user} placeholder={say('نام کاربری', 'Username')} testID="login_form_username" />
          <Held
            icon={Icons.user}
            placeholder={say('نام کاربری', 'Username')}
            value="negar.1380"
            clearButton
          />
        </View>
      </Specimen>
      <Specimen caption="Wrong">
        <Held
          type="card"
          number
          keyboardType="numeric"
          maxLength={16}
          icon={Icons.cardNumber}
          placeholder={say('شماره کارت', 'Card number')}
          value="60991245307"
          displayError
          error={say('شماره کارت 16 رقم است', 'A card number has 16 digits')}
        />
      </Specimen>
      <Specimen caption="Disabled">
        <Held
          editable={false}
          number
          icon={Icons.identity}
          placeholder={say('کد ملی', 'National code')}
          value="0012345678"
        />
      </Specimen>
      <Specimen caption="Amount with currency, IBAN, required">
        <View style={{ gap: 10 }}>
          <Held
            type="amount"
            number
            keyboardType="numeric"
            maxLength={19}
            placeholder={say('مبلغ', 'Amount')}
            postfix={say('ریال', 'Rial')}
            value="48500000"
            testID="gallery_amount"
          />
          <Held
            type="iban"
            number
            keyboardType="numeric"
            maxLength={24}
            placeholder={say('شماره شبا', 'IBAN')}
            postfix="IR"
            testID="gallery_iban"
          />
          <Held required placeholder={say('نام', 'Name')} testID="gallery_name" />
        </View>
      </Specimen>
      <Specimen caption="On a panel: password with strength, picker, buttons">
        <PanelContainer hasMargin={false} style={{ gap: 10 }}>
          <Held
            icon={Icons.lock}
            placeholder={say('رمز عبور جدید', 'New password')}
            secureTextEntry
            showSecureCharacter
            allowSecureCharacters
            withPasswordStrengthBar
            testID="gallery_password"
          />
          <Held
            placeholder={say('تاریخ', 'Date')}
            value="1404/10/02"
            number
            editable={false}
            onPress={() => undefined}
            buttons={[{ icon: Icons.bpms.calendar }]}
          />
          <Held
            placeholder="CVV2"
            number
            keyboardType="numeric"
            buttons={[{ text: '+98' }, { icon: Icons.scan, disabled: true }]}
          />
        </PanelContainer>
      </Specimen>
      <Specimen caption="Several lines with a counter">
        <Held
          multiline
          allowSecureCharacters
          blurOnSubmit={false}
          characterCounter
          maxLength={120}
          placeholder={say('توضیحات', 'Description')}
        />
      </Specimen>
      <Specimen caption="Search in a coloured header">
        <SearchBar placeHolderText={say('جستجو', 'Search')} value={search} changeText={setSearch} />
      </Specimen>
    </>
  );
}
