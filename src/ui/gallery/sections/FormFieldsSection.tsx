import { type ReactNode, type RefCallback, useEffect, useState } from 'react';
import { View } from 'react-native';
import { DepositUtils } from '#/utils/deposits/DepositUtils';
import { CustomText } from '../../basics/CustomText';
import { AmountPicker } from '../../fields/AmountPicker';
import { CustomBarcodeScannerComponent } from '../../fields/CustomBarcodeScannerComponent';
import { CustomDatePicker } from '../../fields/CustomDatePicker';
import { CustomDepositPicker } from '../../fields/CustomDepositPicker';
import { CustomEnumMultiSelect } from '../../fields/CustomEnumMultiSelect';
import { CustomEnumSingleSelect } from '../../fields/CustomEnumSingleSelect';
import { MivoWheelPicker } from '../../wheels/MivoWheelPicker';
import { ScannerOverlay } from '../../camera/ScannerOverlay';
import { ListRowContainer } from '../../lists/ListRowContainer';
import { PanelContainer } from '../../basics/PanelContainer';
import { say, Specimen } from '../Specimen';
import { signIn } from '../signIn';

const leaveOut: RefCallback<{ setError(isError: boolean, key: string): void }> = (field) =>
  field?.setError(true, 'required');

const listCities = () => [
  { name: 'THR', value: say('تهران', 'Tehran') },
  { name: 'ISF', value: say('اصفهان', 'Isfahan') },
  { name: 'SHZ', value: say('شیراز', 'Shiraz') },
  { name: 'TBZ', value: say('تبریز', 'Tabriz') },
  { name: 'MHD', value: say('مشهد', 'Mashhad') },
];

const CHARGE = {
  allowedChargeAmounts: [500_000, 1_000_000, 5_000_000],
  maxChargeAmount: { currency: 'IRR' },
};

function Wheel(): ReactNode {
  const [index, setIndex] = useState(2);
  const days = Array.from({ length: 365 }, (_, day) => say(`${day + 1} بار`, `${day + 1} times`));
  return (
    <PanelContainer hasMargin={false} style={{ alignItems: 'center' }}>
      <MivoWheelPicker
        label={say('تعداد', 'Repeats')}
        data={days}
        defaultIndex={index}
        onSnapToItem={setIndex}
      />
      <CustomText accessibilityLabel="wheel_told">{days[index]}</CustomText>
    </PanelContainer>
  );
}

/** Form fields that open wheels, lists or the camera, as in forms that the bank defines. */
export function FormFieldsSection(): ReactNode {
  const [isSignedIn, setSignedIn] = useState(false);
  useEffect(() => {
    void signIn()
      .then(() => DepositUtils.getFullDepositList())
      .then(() => setSignedIn(true));
  }, []);
  const city = say('شهر', 'City');
  const [cities] = useState(listCities);
  const [visited] = useState(() =>
    listCities().map((entry, index) => ({ ...entry, active: index % 3 === 0 })),
  );
  return (
    <>
      <Specimen caption="Wheel">
        <Wheel />
      </Specimen>
      <Specimen caption="Date: empty, chosen, in the other calendar, left out, read-only">
        <View style={{ gap: 10 }}>
          <CustomDatePicker fromYear={2010} yearsCount={20} />
          <CustomDatePicker value="2024-03-20" fromYear={2010} placeholder={say('از تاریخ', 'From date')} />
          <CustomDatePicker
            value="2024-03-20"
            fromYear={2010}
            calendarType={say('gregorian', 'jalali')}
            placeholder={say('تا تاریخ', 'To date')}
          />
          <CustomDatePicker required ref={leaveOut} />
          <CustomDatePicker type="CONSTANT" value="2024-03-20" />
        </View>
      </Specimen>
      <Specimen caption="One of many: empty, chosen, left out, read-only">
        <View style={{ gap: 10 }}>
          <CustomEnumSingleSelect title={city} definitionValues={cities} />
          <CustomEnumSingleSelect title={city} definitionValues={cities} defaultValue="SHZ" />
          <CustomEnumSingleSelect title={city} definitionValues={cities} required ref={leaveOut} />
          <CustomEnumSingleSelect title={city} definitionValues={cities} defaultValue="ISF" type="CONSTANT" />
        </View>
      </Specimen>
      <Specimen caption="Several of many: none, some, left out, read-only">
        <View style={{ gap: 10 }}>
          <CustomEnumMultiSelect title={city} definitionValues={cities} />
          <CustomEnumMultiSelect title={city} definitionValues={visited} />
          <CustomEnumMultiSelect title={city} definitionValues={cities} required ref={leaveOut} />
          <CustomEnumMultiSelect title={city} type="CONSTANT" defaultValue={say('تهران', 'Tehran')} />
        </View>
      </Specimen>
      {isSignedIn && (
        <Specimen caption="Deposit: empty, chosen, too short, left out, read-only">
          <View style={{ gap: 10 }}>
            <CustomDepositPicker definitionValues={{ CONTACT_DEPOSIT: 'true' }} />
            <CustomDepositPicker defaultValue="120.800.4530217.1" />
            <CustomDepositPicker minLength={10} ref={(field) => field?.setInputValue('120')} />
            <CustomDepositPicker required ref={leaveOut} />
            <CustomDepositPicker type="CONSTANT" />
          </View>
        </Specimen>
      )}
      <Specimen caption="Code: empty, left out, read-only">
        <View style={{ gap: 10 }}>
          <CustomBarcodeScannerComponent title={say('بارکد قبض', 'Barcode of the bill')} />
          <CustomBarcodeScannerComponent
            title={say('بارکد قبض', 'Barcode of the bill')}
            required
            ref={leaveOut}
          />
          <CustomBarcodeScannerComponent
            title={say('بارکد پرونده', 'Barcode of the file')}
            type="CONSTANT"
            defaultValue={{ values: '6260014305137' }}
          />
        </View>
      </Specimen>
      <Specimen caption="Charge: typed or chosen, only chosen, fixed">
        <View style={{ gap: 10 }}>
          <AmountPicker amountList={CHARGE} allowChargeLessThanMaxChargeAmount allowCustomAmount />
          <AmountPicker amountList={CHARGE} allowChargeLessThanMaxChargeAmount />
          <AmountPicker amountList={CHARGE} maxChargeAmount={{ amount: 20_000_000 }} />
        </View>
      </Specimen>
      <Specimen caption="Rows that stand apart: at rest, chosen">
        <ListRowContainer>
          <CustomText>{cities[0]?.value}</CustomText>
        </ListRowContainer>
        <ListRowContainer active>
          <CustomText>{cities[1]?.value}</CustomText>
        </ListRowContainer>
      </Specimen>
      <Specimen caption="Camera: QR code, barcode">
        {[true, false].map((isSquare) => (
          <View key={String(isSquare)} style={{ height: 480, marginBottom: 10, backgroundColor: '#65727C' }}>
            <ScannerOverlay isSquare={isSquare} onClose={() => undefined} />
          </View>
        ))}
      </Specimen>
    </>
  );
}
