import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import type { CardListItem } from '#/models/CardRecord';
import type { DepositRecord } from '#/models/DepositRecord';
import { CustomerColors } from '#/theme/CustomerColors';
import { formatAmountWithCurrency } from '#/utils/text/amounts';
import { CardSlider } from '../../accounts/CardSlider';
import { DepositSlider } from '../../accounts/DepositSlider';
import { CustomText } from '../../basics/CustomText';
import { signIn } from '../signIn';
import { say, Specimen } from '../Specimen';

const LOCAL = '9900011650146821';

const cards = (): CardListItem[] => {
  const ownerName = say('سید محمدرضا حسینی‌نژاد', 'Mohammadreza Hosseini');
  const own = { ownerName, cif: '1', balanceCurrency: 'IRR', expireYear: '07', expireMonth: '09' };
  return [
    { pan: '6104331650146822', requestType: 'REPLICATE', requestStatus: 'FAILED', creationDate: 1 },
    { ...own, pan: LOCAL.replace(/1$/, '7'), type: 'DEBIT', status: 'DISABLE' },
    { ...own, pan: '6037991650146829', type: 'BONUS', status: 'OK' },
    { ...own, pan: '6037991650146811', type: 'DEBIT', status: 'OK', secondPinEpaymentStatus: 'BlOCK' },
    { ...own, pan: '5022291650146828', type: 'CREDIT', status: 'HOT', balance: 0 },
    { ...own, pan: LOCAL, type: 'DEBIT', status: 'OK', balance: 486_250_000 },
    {
      ...own,
      pan: '6104331650146821',
      nickname: say('کارت خانه', 'Household'),
      type: 'DEBIT',
      status: 'OK',
      balance: 999_999_999_999_999,
    },
  ];
};

const deposits = (): DepositRecord[] => [
  {
    depositNumber: '120-800-4530217-2',
    title: say('سپرده بلندمدت یک‌ساله با سود ماهانه', 'Long term deposit of one year, interest monthly'),
    groupType: 'LONG_ACCOUNT',
    balance: -1500,
    balanceCurrency: 'IRR',
  },
  {
    depositNumber: '120-800-4530217-1',
    title: say('سپرده کوتاه‌مدت', 'Short term deposit'),
    nickname: say('پس‌انداز خانه', 'Savings for a house'),
    groupType: 'SHORT_ACCOUNT',
    balance: 999_999_999_999_999,
    balanceCurrency: 'IRR',
    total: 999_999_999_999_999,
    blockedAmount: 20_000,
    branch: { code: '120', name: say('مرکزی', 'Central') },
    ibanNumber: 'IR499900000000000001234567',
    status: 'OPEN',
    commercialDeposit: true,
  },
];

const Stage = ({ children }: { readonly children: ReactNode }): ReactNode => (
  <View
    style={{
      marginHorizontal: -15,
      paddingVertical: 15,
      backgroundColor: CustomerColors.depositAndCardsBackgroundColor,
    }}
  >
    {children}
  </View>
);

/** The sliders of cards and accounts in each state. The first card belongs to another bank than this build's. */
export function SlidersSection(): ReactNode {
  const [isSignedIn, setSignedIn] = useState(false);
  useEffect(() => {
    // The slider of the customer's own cards needs a login.
    void signIn().then(() => setSignedIn(true));
  }, []);
  if (!isSignedIn) return null;
  const footer = (
    <CustomText fontWeight="bold" style={{ color: '#FFFFFF' }}>
      {formatAmountWithCurrency(2_500_000)}
    </CustomText>
  );
  return (
    <>
      <Specimen caption="Cards being managed">
        <Stage>
          <CardSlider cardSliderItems={cards()} showMoreButton loadingColor="light" />
        </Stage>
      </Specimen>
      <Specimen caption="A card to pay with">
        <View style={{ marginHorizontal: -15 }}>
          <CardSlider cardSliderItems={cards()} itemFooterView={footer} />
        </View>
      </Specimen>
      <Specimen caption="Deposits being managed, one to pay with">
        <Stage>
          <DepositSlider depositList={deposits()} showMoreButton loadingColor="light" />
        </Stage>
        <View style={{ marginHorizontal: -15 }}>
          <DepositSlider depositList={deposits()} itemFooterView={footer} />
        </View>
      </Specimen>
      <Specimen caption="Loading, none, failed">
        <CardSlider loading />
        <CardSlider />
        <DepositSlider error refreshFunction={() => undefined} />
      </Specimen>
    </>
  );
}
