import { Random } from './random';
import { Refusal } from './refusal';
import { text, type Text } from './texts';
import { readAmount } from './transfers';

interface Field {
  readonly id: string;
  readonly name: Text;
  readonly isAmount?: boolean;
  readonly length?: number;
}

export interface Service {
  readonly id: string;
  readonly name: Text;
  /** The kind of service, for which the app has a picture. */
  readonly type?: string;
  readonly fields: readonly Field[];
  /** In rials. If absent, the customer chooses the amount, or it depends on what he has typed. */
  readonly price?: number;
}

export interface ServiceGroup {
  readonly name: Text;
  readonly services?: readonly Service[];
  readonly groups?: readonly ServiceGroup[];
}

const amount = (id: string): Field => ({ id, name: text('مبلغ', 'Amount'), isAmount: true });
const student: Field = { id: '1', name: text('شماره دانشجویی', 'Student number'), length: 12 };
const nationalCode = (id: string): Field => ({
  id,
  name: text('کد ملی', 'National code'),
  length: 10,
});

/** Organisations whose services customers pay through the bank. */
export const SERVICES: ServiceGroup = {
  name: text('پرداخت خدمات', 'Payment services'),
  services: [
    {
      id: '1101',
      name: text('عوارض آزادراهی', 'Road tolls'),
      type: 'POLICE_BILL',
      fields: [{ id: '1', name: text('شماره پلاک', 'Number plate'), length: 9 }],
    },
    {
      id: '1102',
      name: text('کارت بلیت 100000 ریالی', 'Travel card of 100000 rials'),
      fields: [],
      price: 100_000,
    },
  ],
  groups: [
    {
      name: text('دانشگاه‌ها', 'Universities'),
      services: [
        {
          id: '1201',
          name: text('آزمون سراسری', 'Entrance exam'),
          fields: [nationalCode('1')],
          price: 1_450_000,
        },
      ],
      groups: [
        {
          name: text('دانشگاه نارنجستان', 'Narenjestan University'),
          services: [
            { id: '1211', name: text('شهریه', 'Tuition fee'), type: 'OTHER', fields: [student, amount('2')] },
            {
              id: '1212',
              name: text('خوابگاه', 'Dormitory'),
              type: 'OTHER',
              fields: [student],
              price: 6_200_000,
            },
          ],
        },
        {
          name: text('دانشگاه پیام البرز', 'Payam Alborz University'),
          services: [
            { id: '1221', name: text('شهریه', 'Tuition fee'), type: 'OTHER', fields: [student, amount('2')] },
          ],
        },
      ],
    },
    {
      name: text('شهرداری', 'Municipality'),
      services: [
        {
          id: '1301',
          name: text('عوارض نوسازی', 'Renovation dues'),
          type: 'MUNICIPALITY_BILL',
          fields: [{ id: '1', name: text('کد نوسازی', 'Renovation code'), length: 11 }],
        },
        {
          id: '1302',
          name: text('بهای پسماند', 'Waste collection'),
          type: 'MUNICIPALITY_BILL',
          fields: [{ id: '1', name: text('کد نوسازی', 'Renovation code'), length: 11 }],
        },
      ],
    },
    {
      name: text('بیمه سپیدار', 'Sepidar Insurance'),
      services: [
        {
          id: '1401',
          name: text('حق بیمه', 'Insurance premium'),
          type: 'OTHER',
          // These field IDs don't begin with 1, since real organisations number their fields in their own way, and the
          // app must cope with that.
          fields: [
            { id: '40', name: text('شماره بیمه‌نامه', 'Policy number'), length: 12 },
            nationalCode('41'),
          ],
        },
      ],
    },
    {
      name: text('نیکوکاری', 'Charity'),
      services: [
        { id: '1501', name: text('کمک به مدرسه‌سازی', 'Build a school'), fields: [amount('1')] },
        { id: '1502', name: text('کمک به بیماران', 'Help for patients'), fields: [amount('1')] },
      ],
    },
    { name: text('فدراسیون‌های ورزشی', 'Sports federations') },
  ],
};

function* servicesIn({ services = [], groups = [] }: ServiceGroup): Generator<Service> {
  yield* services;
  for (const group of groups) yield* servicesIn(group);
}

export interface Invoice {
  readonly service: Service;
  readonly inputs: Readonly<Record<string, string>>;
  /** In rials. */
  readonly sum: number;
}

const PRICES = [450_000, 4_800_000] as const;
const TEN_THOUSAND = 10_000;

/** The price of a service, for what the customer has typed into its fields. */
export function price(id: string, inputs: Readonly<Record<string, unknown>> = {}): Invoice {
  const service = [...servicesIn(SERVICES)].find((one) => one.id === id);
  if (!service) throw new Refusal('service_not_found_error');
  const isComplete = service.fields.every(({ id: field, length = 15 }) => {
    const value = inputs[field];
    return typeof value === 'string' && /^\d+$/.test(value) && value.length <= length;
  });
  if (!isComplete || Object.keys(inputs).length !== service.fields.length) {
    throw new Refusal('validation_error');
  }
  const typed = inputs as Readonly<Record<string, string>>;
  const named = service.fields.find(({ isAmount }) => isAmount);
  const drawn = new Random(`${id} ${JSON.stringify(typed)}`).between(...PRICES);
  const sum = named
    ? readAmount(typed[named.id] ?? '', 'IRR')
    : (service.price ?? Math.ceil(drawn / TEN_THOUSAND) * TEN_THOUSAND);
  return { service, inputs: typed, sum };
}
