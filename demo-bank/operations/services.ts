import { collect } from '../collect';
import { type Call, operation } from '../operation';
import { OUTSIDE } from '../past';
import { Refusal } from '../refusal';
import { price, type Service, type ServiceGroup, SERVICES } from '../services';
import { type Language, text, type Text } from '../texts';
import { admitPayer, FROM_CARD, FROM_DEPOSIT, proofsFor } from './payers';
import { customerOf, type Input } from './transferCalls';

/**
 * Apps show `foreignTitle` if they run in another language than that of their build. The bank doesn't know which that
 * is, so both names are the same.
 */
const named = (name: Text, language: Language) => ({ title: name[language], foreignTitle: name[language] });

const describeService = ({ id, name, fields }: Service, language: Language) => ({
  id,
  ...named(name, language),
  inputParameters: fields.map(({ isAmount = false, length, ...field }) => ({
    id: field.id,
    ...named(field.name, language),
    isAmount,
    maxValueLength: length,
  })),
});

const describeGroup = ({ name, services, groups }: ServiceGroup, language: Language): object => ({
  ...named(name, language),
  payments: services?.map((service) => describeService(service, language)),
  childGroups: groups?.map((group) => describeGroup(group, language)),
});

function pay(call: Call<'session', Input>) {
  const { world, input, language } = call;
  const { service, inputs, sum } = price(String(input.paymentServiceId), input.inputParameters as Input);
  const name = `${service.id} ${JSON.stringify(inputs)}`;
  if (world.paidServices.has(name)) throw new Refusal('duplicate_entity_error');
  const { referenceNumber, date } = collect(
    world,
    customerOf(call),
    admitPayer(call, 'DEPOSIT_THIRD_PARTY_PAYMENT', sum),
    { account: OUTSIDE.companies, sum, category: 'other', text: service.name, paidFor: { service } },
  );
  world.paidServices.add(name);
  for (const address of [input.email, input.mobile]) {
    if (typeof address === 'string')
      world.send(address, `${service.name[language]}: ${sum.toLocaleString('en')}`);
  }
  return {
    payDate: new Date(date).toISOString(),
    amount: sum,
    currency: 'IRR',
    title: service.name[language],
    switchResponseRRN: referenceNumber,
    outputParameters: [
      ...service.fields
        .filter(({ isAmount }) => !isAmount)
        .map((field) => ({ ...named(field.name, language), value: inputs[field.id] })),
      { ...named(text('شماره رسید', 'Receipt number'), language), value: referenceNumber.slice(-8) },
    ],
  };
}

const ORDER = { paymentServiceId: 'text', inputParameters: 'record?' } as const;
const RECEIPT = { email: 'text?', mobile: 'text?' } as const;

export const serviceOperations = [
  operation({
    method: 'GET',
    path: 'payments/thirdParty/getPaymentServices',
    access: 'session',
    answer: ({ language }) => ({
      payments: SERVICES.services?.map((service) => describeService(service, language)),
      serviceGroups: SERVICES.groups?.map((group) => describeGroup(group, language)),
    }),
  }),

  operation({
    method: 'POST',
    path: 'payments/thirdParty/getPaymentPreview',
    access: 'session',
    fields: ORDER,
    answer(call) {
      const { input, language } = call;
      const { service, sum } = price(input.paymentServiceId, input.inputParameters);
      return {
        ...named(service.name, language),
        amount: sum,
        currency: 'IRR',
        paymentServiceType: service.type,
        constraints: proofsFor(customerOf(call), sum),
      };
    },
  }),

  operation({
    method: 'POST',
    path: 'payments/thirdParty/payment',
    access: 'session',
    fields: { ...FROM_CARD, ...ORDER, ...RECEIPT },
    answer: pay,
  }),

  operation({
    method: 'POST',
    path: 'payments/thirdParty/depositPayment',
    access: 'customer',
    fields: { ...FROM_DEPOSIT, ...ORDER, ...RECEIPT },
    answer: pay,
  }),
];
