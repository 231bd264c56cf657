import { useEffect, useRef, type ReactNode } from 'react';
import { System } from '#/app/System';
import { Command } from '#/network/Command';
import { ServiceCallError } from '#/network/ServiceCallError';
import { Navigation } from '#/platform/navigation';
import { CustomButton } from '#/ui/basics/CustomButton';
import { signIn } from '#/ui/gallery/signIn';
import { say, Specimen } from '#/ui/gallery/Specimen';
import { overlayScreens } from '#/ui/overlays/overlayScreens';
import { GeneralUtils } from '#/utils/GeneralUtils';
import { Order } from '#/security/payment/Order';
import { PaymentModal, type PaymentModalProps } from '#/security/payment/PaymentModal';

for (const [name, load] of Object.entries(overlayScreens)) Navigation.register(name, load);

type State = Omit<PaymentModalProps, 'onDoPayment' | 'constraints'> &
  Partial<Pick<PaymentModalProps, 'constraints'>>;

const toCard = (): State => ({
  isTransfer: true,
  transactionType: 'cardToCard',
  amount: '48500000',
  currency: 'IRR',
  destination: '5099331088420175',
  destinationName: say('نگار سلیمانی', 'Negar Soleimani'),
});
const card = (): Partial<State> => ({
  sourceType: 'CARD',
  source: {
    pan: '9900011650146421',
    cif: '1',
    nickname: say('کارت خانه', 'Household'),
    secondPinType: { otpActivated: true },
  },
});
const deposit = (): Partial<State> => ({
  sourceType: 'DEPOSIT',
  source: { depositNumber: '120-800-4530217-1', nickname: say('پس‌انداز خانه', 'Savings for a house') },
});
const toIban = (): State => ({
  ...toCard(),
  transactionType: 'depositToIbanPol',
  destination: 'IR499900000000000001234567',
  commissionInfo: { amount: 5000, currency: 'IRR' },
});
const transferReasons = () => [
  { code: 'DRPA', description: say('امور حقوق و دستمزد', 'Salary') },
  { code: 'HSPA', description: say('پرداخت هزینه درمان و خدمات پزشکی مرکز شماره ۱۲', 'Health, ward 12') },
  { code: 'RLTY', description: say('خرید یا اجاره ملک', 'Real estate') },
];

const states: Readonly<Record<string, () => State>> = {
  'Card transfer': () => ({ ...toCard(), ...card() }),
  'Deposit transfer': () => ({ ...toIban(), ...deposit(), constraints: ['secondPassword'] }),
  'All fields': () => ({
    ...toIban(),
    ...deposit(),
    constraints: ['secondPassword', 'ticket', 'otpCounter', 'otpChallenge'],
    otpChallengeValues: { first: 4711 },
    payIdStatus: 'REQUIRED',
    payIdRequired: true,
    showSourceComment: true,
    showDestinationComment: true,
  }),
  Reasons: () => ({ ...toIban(), ...deposit(), transferReasons: transferReasons() }),
  'The only reason': () => ({
    ...toIban(),
    ...deposit(),
    transferReasons: transferReasons().slice(0, 1),
  }),
  'Long name and amount': () => ({
    ...toIban(),
    ...deposit(),
    amount: '999999999999999',
    destinationName: say(
      'شرکت تعاونی مسکن کارکنان سازمان حسینی‌نژاد طباطبایی و شرکا (سهامی خاص)',
      'Housing Cooperative of the Employees of Hosseininejad Tabatabaei and Partners',
    ),
  }),
  'To a phone': () => ({
    ...deposit(),
    amount: '4500000',
    currency: 'IRR',
    mobileNumber: '989121234567',
  }),
  'Choose a source': () => ({ amount: '48500000', currency: 'IRR' }),
  'Choose a card': () => ({ amount: '48500000', currency: 'IRR', sourceType: 'CARD' }),
};

/** An order that takes two seconds and is refused every other time. */
function payment(count: number): Order {
  const refusal = new ServiceCallError({ data: { error: { key: 'insufficient_funds_error' } } });
  const command = new Command('pays', async () => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    if (count % 2) throw refusal;
    return { data: undefined, status: 200, headers: {} };
  });
  const onDone = () => GeneralUtils.getCurrentScreen()?.showSuccess(say('پرداخت انجام شد.', 'It is paid.'));
  return new Order(command, { onDone });
}

function Payment({ name, state }: { readonly name: string; readonly state: State }): ReactNode {
  const sheet = useRef<PaymentModal>(null);
  const count = useRef(0);
  return (
    <>
      <CustomButton title={name} onPress={() => sheet.current?.show()} />
      <PaymentModal
        ref={sheet}
        constraints={undefined}
        {...state}
        onDoPayment={() => payment(++count.current)}
      />
    </>
  );
}

/** Shows the payment sheet in its states, in the gallery of widgets. */
export function PaymentSection(): ReactNode {
  useEffect(() => {
    System.getInstance().mivoServerConfigs.cardPaymentConfigs = {
      cvv2AndExp: { public: { show: true }, private: { show: true } },
    };
    void signIn();
  }, []);
  return (
    <Specimen caption="What the customer confirms">
      {Object.entries(states).map(([name, state]) => (
        <Payment key={name} name={name} state={state()} />
      ))}
    </Specimen>
  );
}
