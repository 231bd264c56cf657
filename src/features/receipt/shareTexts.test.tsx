import { render, screen } from '@testing-library/react-native';
import { Bank } from '#/app/Bank';
import { System } from '#/app/System';
import { IntegratedReceiptTypes } from '#/models/IntegratedReceiptTypes';
import type { IntegratedReceiptProps } from '#/models/ReceiptInfo';
import { sampleReceipts } from '#/ui/gallery/sampleReceipts';
import { ReceiptBodyView } from './ReceiptBodyView';
import { getReceiptStatus } from './receiptFields';
import { getShareText } from './shareTexts';

const { localeSetting } = System.getInstance().themeConfig;
const PAYERS_CARD = '9900010000048217';
const MARKS = /\u200e/g;

beforeEach(() => {
  Bank.getInstance().bankId = 'zarvin';
  Object.assign(localeSetting, { currentLocale: 'en_us', currentCalendarType: 'gregorian' });
});

/** The text that the app shares for a receipt on the screen, with its invisible direction marks. */
function shareWithMarks(receipt: IntegratedReceiptProps): string {
  let text = '';
  render(<ReceiptBodyView {...receipt} holdBody={(body) => (text ||= getShareText(body, receipt))} />);
  return text || getShareText(null, receipt);
}
const share = (receipt: IntegratedReceiptProps): string => shareWithMarks(receipt).replace(MARKS, '');

const samples = Object.entries<IntegratedReceiptProps>(sampleReceipts);

test('a shared text names payer, receiver, amount, time and reference number', () => {
  expect(share(sampleReceipts['Deposit to IBAN'])).toBe(`Bank Zarvin
ACH receipt
48,500,000 Rial
2 March 2026 - 18:26
Status: Submitted
From: 120-800-4530217-1
سید محمدرضا حسینی‌نژاد
To: IR120570000000100324200001
شرکت بازرگانی و خدمات مهندسی نگین آبی خلیج فارس
Estimated transfer date: 2 March 2026 - 20:26
Payment ID: 12004530217
Ref num: 140412111826`);
  expect(share(sampleReceipts.Bill)).toContain(
    'Pay Water bill receipt\n1,250,000 Rial\n2 March 2026 - 18:26\nFrom: 120-800-4530217-1\n\nBill ID: 8110237104212\nPayment ID: 10012501\nRef num: 140412110044',
  );
  expect(share(sampleReceipts.Bills)).toContain(
    'Total bills: 4\nSuccessful Transactions: 2\nFailed Transactions: 1\nResult unknown: 1',
  );
  expect(share(sampleReceipts['Deposit closed'])).toContain(
    'Settlement amount: 73,200,400 Rial\nSettlement deposit number: 120-810-4530217-1\n',
  );
});

test('a bill of unknown kind is called just a bill', () => {
  const { receiptInfo } = sampleReceipts.Bill;
  const allBills = receiptInfo.allBills.map((bill) => ({ ...bill, type: 'UNKNOWN' }));
  const receipt = { receiptType: IntegratedReceiptTypes.BILL, receiptInfo: { ...receiptInfo, allBills } };
  expect(share(receipt)).toContain('\nBill payment receipt\n');
});

test('in Persian, shared texts have only Persian digits, and deposit numbers keep their direction', () => {
  localeSetting.currentLocale = 'fa_ir';
  for (const [, receipt] of samples) {
    const text = shareWithMarks(receipt);
    expect(text).not.toMatch(/\d/);
    expect(text).not.toMatch(/ [۰-۹]+-[۰-۹]+-/);
  }
});

test('shared texts and pictures hide the payer’s card number', () => {
  const draw = (receipt: IntegratedReceiptProps, isShare: boolean): string => {
    render(<ReceiptBodyView {...receipt} isShare={isShare} />);
    return JSON.stringify(screen.toJSON()).replace(/\s/g, '');
  };
  for (const [, receipt] of samples) {
    expect(share(receipt).replace(/\s/g, '')).not.toContain(PAYERS_CARD);
    expect(draw(receipt, true)).not.toContain(PAYERS_CARD);
  }
  expect(draw(sampleReceipts['Top-up'], false)).toContain(PAYERS_CARD);
});

test.each([
  ['Card to card', 'Done'],
  ['Deposit to IBAN', 'Submitted'],
  ['Scheduled', 'Submitted'],
  ['Cardless cash', 'Submitted'],
  ['Loan', 'Done'],
  ['Loan by IBAN', 'Submitted'],
  ['Bill', 'Done'],
  ['Bills', undefined],
] as const)('the receipt "%s" has the status %s', (name, status) => {
  expect(getReceiptStatus(sampleReceipts[name] as IntegratedReceiptProps)).toBe(status);
});

test.each([
  ['CASHED', 'Done', 'Cashed'],
  ['IS_LOCKED', 'Submitted', 'Locked'],
  ['RETURNED', undefined, 'Returned'],
  // The bank hasn't sent a status, or no longer shows the cheque to the person who has handed it in.
  [undefined, 'Submitted', 'Not known yet'],
] as const)(
  'the receipt of a cheque that was handed in and has the status %s doesn’t claim more than that',
  (chequeStatus, status, said) => {
    const receipt = {
      receiptType: IntegratedReceiptTypes.CHEQUE,
      receiptInfo: {
        sayadId: '4302177002200003',
        amount: 900_000_000,
        currency: 'IRR',
        isCashed: true,
        isReceived: true,
        chequeStatus,
      },
    } as const;
    expect(getReceiptStatus(receipt)).toBe(status);
    expect(share(receipt)).toContain(`Cheque status: ${said}\n`);
  },
);

test('the receipt of a cheque that waits for another holder says “Submitted”', () => {
  const receiptInfo = { sayadId: '4302177002200006', chequeStatus: 'ISSUED', isWaiting: true };
  expect(getReceiptStatus({ receiptType: IntegratedReceiptTypes.CHEQUE, receiptInfo })).toBe('Submitted');
});
