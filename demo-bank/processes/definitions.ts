import { makePdf } from '../pdf';
import { text, type Text } from '../texts';
import type { Answers, Choice, Field } from './fields';

interface Group {
  readonly name: Text;
  readonly fields: readonly Field[];
}

export interface Process {
  readonly id: string;
  readonly title: Text;
  /** Open to people who haven't logged in. */
  readonly isPublic?: boolean;
  readonly steps: readonly { readonly title: Text; readonly groups: readonly Group[] }[];
  /** The customer sees all his answers once more and confirms them. */
  readonly isConfirmed?: boolean;
  /** The channels in which the customer goes on with the process. Without them it ends with a receipt. */
  readonly continuesIn?: readonly Text[];
  /** The reason why the bank refuses these answers, if it does. */
  readonly refuse?: (answers: Answers) => Text | undefined;
}

const choice = (name: string, fa: string, en: string): Choice => ({ name, text: text(fa, en) });

const PROVINCES = [
  choice('THR', 'تهران', 'Tehran'),
  choice('ISF', 'اصفهان', 'Isfahan'),
  choice('FRS', 'فارس', 'Fars'),
  choice('KHR', 'خراسان رضوی', 'Razavi Khorasan'),
  choice('EAZ', 'آذربایجان شرقی', 'East Azerbaijan'),
];

const NATIONAL_CODE = '^\\d{10}$';

const addressChange: Process = {
  id: 'address-change',
  title: text('تغییر نشانی', 'New address'),
  isConfirmed: true,
  steps: [
    {
      title: text('تغییر نشانی', 'New address'),
      groups: [
        {
          name: text('نشانی تازه', 'New address'),
          fields: [
            {
              id: 'province',
              kind: 'ENUM_SINGLE_SELECT',
              title: text('استان', 'Province'),
              isRequired: true,
              choices: PROVINCES,
            },
            {
              id: 'address',
              kind: 'DESCRIPTION',
              title: text('نشانی کامل', 'Full address'),
              isRequired: true,
              minLength: 10,
              maxLength: 200,
            },
            {
              id: 'postalCode',
              kind: 'NUMBER',
              title: text('کد پستی', 'Postal code'),
              isRequired: true,
              pattern: '^\\d{10}$',
              maxLength: 10,
            },
            {
              id: 'phone',
              kind: 'NUMBER',
              title: text('تلفن ثابت', 'Home phone'),
              pattern: '^0\\d{10}$',
              maxLength: 11,
            },
            {
              id: 'since',
              kind: 'DATE',
              title: text('تاریخ نقل مکان', 'Moving date'),
              isRequired: true,
            },
          ],
        },
        {
          name: text('مدارک', 'Documents'),
          fields: [
            {
              id: 'contract',
              kind: 'FILE',
              title: text('سند یا اجاره‌نامه', 'Deed or lease contract'),
            },
            {
              id: 'sendCards',
              kind: 'BOOLEAN',
              title: text('کارت‌ها هم به این نشانی فرستاده شود', 'Send my cards there too'),
              preset: () => true,
            },
          ],
        },
      ],
    },
  ],
};

const LARGEST_LOAN = 3_000_000_000;

const loanRequest: Process = {
  id: 'loan-request',
  title: text('درخواست تسهیلات', 'Loan request'),
  isConfirmed: true,
  refuse: ({ amount }) =>
    Number(amount) > LARGEST_LOAN
      ? text('سقف این تسهیلات ۳٬۰۰۰٬۰۰۰٬۰۰۰ ریال است.', 'Loans of this kind go up to 3,000,000,000 rials.')
      : undefined,
  steps: [
    {
      title: text('مبلغ و هدف', 'Amount and purpose'),
      groups: [
        {
          name: text('تسهیلات', 'Loan'),
          fields: [
            { id: 'amount', kind: 'AMOUNT', title: text('مبلغ تسهیلات', 'Amount'), isRequired: true },
            {
              id: 'purpose',
              kind: 'ENUM_SINGLE_SELECT',
              title: text('هدف', 'Purpose'),
              isRequired: true,
              choices: [
                choice('MARRIAGE', 'ازدواج', 'Marriage'),
                choice('HOUSE', 'خرید یا تعمیر خانه', 'Buying or mending a house'),
                choice('GOODS', 'خرید کالا', 'Household goods'),
              ],
            },
            {
              id: 'deposit',
              kind: 'DEPOSIT',
              title: text('سپرده‌ای که تسهیلات به آن واریز می‌شود', 'Deposit that receives the loan'),
              isRequired: true,
              options: { DEPOSIT_CURRENCY: ['IRR'] },
            },
            {
              id: 'firstInstalment',
              kind: 'DATE',
              title: text('تاریخ نخستین قسط', 'First instalment'),
              isRequired: true,
            },
          ],
        },
      ],
    },
    {
      title: text('ضامن‌ها', 'Guarantors'),
      groups: [
        {
          name: text('ضامن‌ها', 'Guarantors'),
          fields: [
            {
              id: 'guarantors',
              kind: 'TABLE',
              title: text('ضامن‌ها', 'Guarantors'),
              isRequired: true,
              table: {
                minRows: 1,
                maxRows: 3,
                columns: [
                  { id: 'name', kind: 'STRING', title: text('نام', 'Name'), isRequired: true },
                  {
                    id: 'nationalCode',
                    kind: 'NUMBER',
                    title: text('کد ملی', 'National code'),
                    isRequired: true,
                    pattern: NATIONAL_CODE,
                    maxLength: 10,
                  },
                  {
                    id: 'relation',
                    kind: 'ENUM_SINGLE_SELECT',
                    title: text('نسبت', 'Relation'),
                    choices: [
                      choice('FAMILY', 'خویشاوند', 'Family'),
                      choice('COLLEAGUE', 'همکار', 'Colleague'),
                      choice('FRIEND', 'دوست', 'Friend'),
                    ],
                  },
                  { id: 'income', kind: 'AMOUNT', title: text('درآمد ماهانه', 'Monthly income') },
                ],
              },
            },
          ],
        },
      ],
    },
  ],
};

/** A process with fields of every kind. */
const creditFile: Process = {
  id: 'credit-file',
  title: text('اعتبارسنجی', 'Credit file'),
  steps: [
    {
      title: text('اعتبارسنجی', 'Credit file'),
      groups: [
        {
          name: text('کار و درآمد', 'Work and income'),
          fields: [
            {
              id: 'customerSince',
              kind: 'STRING',
              title: text('مشتری بانک از', 'Customer since'),
              isConstant: true,
              preset: (language) => ({ fa: '۱۳۹۲', en: '2013' })[language],
            },
            { id: 'employer', kind: 'STRING', title: text('محل کار', 'Employer'), isRequired: true },
            { id: 'employedSince', kind: 'DATE', title: text('تاریخ استخدام', 'Employed since') },
            { id: 'family', kind: 'NUMBER', title: text('افراد تحت تکفل', 'Dependants'), maxLength: 2 },
            { id: 'income', kind: 'AMOUNT', title: text('درآمد ماهانه', 'Monthly income') },
            {
              id: 'sources',
              kind: 'ENUM_MULTI_SELECT',
              title: text('منابع درآمد', 'Sources of income'),
              isRequired: true,
              choices: [
                choice('SALARY', 'حقوق', 'Salary'),
                choice('RENT', 'اجاره', 'Rent'),
                choice('TRADE', 'کسب‌وکار', 'Trade'),
              ],
            },
            {
              id: 'home',
              kind: 'ENUM_SINGLE_SELECT',
              title: text('محل زندگی', 'Home'),
              choices: [choice('OWN', 'ملکی', 'Own'), choice('RENTED', 'اجاره‌ای', 'Rented')],
            },
            { id: 'isMarried', kind: 'BOOLEAN', title: text('متأهل هستم', 'I am married') },
            { id: 'notes', kind: 'DESCRIPTION', title: text('توضیحات', 'Notes'), maxLength: 200 },
          ],
        },
        {
          name: text('حساب‌ها', 'Accounts'),
          fields: [
            {
              id: 'salaryDeposit',
              kind: 'DEPOSIT',
              title: text('سپرده حقوق', 'Deposit for the salary'),
              options: { CONTACT_DEPOSIT: 'false' },
            },
            {
              id: 'card',
              kind: 'CARD',
              title: text('کارت اصلی', 'Main card'),
              minLength: 16,
              maxLength: 16,
              options: { CONTACT_CARD: ['true'] },
            },
            { id: 'loan', kind: 'LOAN', title: text('تسهیلات جاری', 'Current loan'), options: {} },
            {
              id: 'otherAccount',
              kind: 'IBAN',
              title: text('حساب در بانک دیگر', 'Account at another bank'),
              options: { CONTACT_IBAN: true },
            },
            {
              id: 'branch',
              kind: 'BRANCH',
              title: text('شعبه دلخواه', 'Preferred branch'),
              options: { VISITABLE_BRANCH: ['true'] },
            },
            {
              id: 'phonePin',
              kind: 'PASSWORD',
              title: text('رمز تلفن‌بانک', 'Telephone bank PIN'),
              minLength: 4,
              maxLength: 8,
            },
          ],
        },
        {
          name: text('مدارک و دارایی', 'Documents and assets'),
          fields: [
            { id: 'payslip', kind: 'FILE', title: text('فیش حقوقی', 'Payslip') },
            { id: 'photo', kind: 'IMAGE', title: text('تصویر کارت ملی', 'Picture of the national card') },
            { id: 'taxCode', kind: 'BARCODE', title: text('بارکد گواهی مالیاتی', 'Tax certificate') },
            {
              id: 'assets',
              kind: 'TABLE',
              title: text('دارایی‌ها', 'Assets'),
              table: {
                minRows: 0,
                maxRows: 5,
                columns: [
                  { id: 'what', kind: 'STRING', title: text('دارایی', 'Asset'), isRequired: true },
                  { id: 'worth', kind: 'AMOUNT', title: text('ارزش', 'Worth'), isRequired: true },
                  { id: 'bought', kind: 'DATE', title: text('تاریخ خرید', 'Bought on') },
                ],
              },
            },
          ],
        },
      ],
    },
  ],
};

const CONTRACT = makePdf(['Marriage loan', '', 'Amount: 3,000,000,000 rials', 'Instalments: 120']);

const loanContract: Process = {
  id: 'loan-contract',
  title: text('وام ازدواج', 'Marriage loan'),
  continuesIn: [text('شعبه', 'branch'), text('اینترنت‌بانک', 'internet bank')],
  steps: [
    {
      title: text('خواندن قرارداد', 'Reading the contract'),
      groups: [
        {
          name: text('قرارداد', 'Contract'),
          fields: [
            {
              id: 'contract',
              kind: 'FILE',
              title: text('قرارداد', 'Contract'),
              isConstant: true,
              preset: (language) => ({
                fileName: text('قرارداد وام', 'Loan contract')[language],
                fileType: 'pdf',
                values: CONTRACT.toString('base64'),
              }),
            },
            { id: 'hasRead', kind: 'BOOLEAN', title: text('قرارداد را خوانده‌ام', 'I have read it') },
          ],
        },
      ],
    },
  ],
};

const identityRenewal: Process = {
  id: 'identity-renewal',
  title: text('به‌روزرسانی مدارک', 'Renewal of documents'),
  steps: [
    {
      title: text('کارت ملی تازه', 'New national card'),
      groups: [
        {
          name: text('کارت ملی', 'National card'),
          fields: [
            {
              id: 'serial',
              kind: 'STRING',
              title: text('سریال پشت کارت', 'Serial on the back'),
              isRequired: true,
              minLength: 9,
              maxLength: 10,
            },
            { id: 'validUntil', kind: 'DATE', title: text('تاریخ اعتبار', 'Valid until'), isRequired: true },
          ],
        },
      ],
    },
  ],
};

const callBack: Process = {
  id: 'call-back',
  title: text('درخواست تماس', 'Call me back'),
  isPublic: true,
  steps: [
    {
      title: text('درخواست تماس', 'Call me back'),
      groups: [
        {
          name: text('شما', 'You'),
          fields: [
            { id: 'name', kind: 'STRING', title: text('نام و نام خانوادگی', 'Full name'), isRequired: true },
            {
              id: 'mobile',
              kind: 'NUMBER',
              title: text('شماره موبایل', 'Mobile number'),
              isRequired: true,
              pattern: '^09\\d{9}$',
              maxLength: 11,
            },
            {
              id: 'subject',
              kind: 'ENUM_SINGLE_SELECT',
              title: text('موضوع', 'Subject'),
              choices: [
                choice('ACCOUNT', 'افتتاح سپرده', 'Opening an account'),
                choice('LOAN', 'تسهیلات', 'Loans'),
                choice('COMPLAINT', 'شکایت', 'Complaint'),
              ],
            },
          ],
        },
      ],
    },
    {
      title: text('زمان تماس', 'Time of the call'),
      groups: [
        {
          name: text('زمان تماس', 'Time of the call'),
          fields: [{ id: 'day', kind: 'DATE', title: text('روز تماس', 'Day of the call'), isRequired: true }],
        },
      ],
    },
  ],
};

export const PROCESSES: readonly Process[] = [
  addressChange,
  loanRequest,
  creditFile,
  loanContract,
  identityRenewal,
  callBack,
];
