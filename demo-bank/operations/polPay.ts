import type { Customer } from '../customers';
import { ibanOf } from '../numbers';
import { operation } from '../operation';
import { Refusal } from '../refusal';
import { text } from '../texts';

function checkCustomer({ cif }: Customer, given: string): void {
  if (given !== cif) throw new Refusal('Customer_not_found_error');
}

/** PolPay needs a deposit in rials from which its owner can take money without anybody else. */
const depositsOf = ({ deposits }: Customer) =>
  deposits.filter(
    ({ currency, status, canBeSource, isJoint }) =>
      currency === 'IRR' && status === 'OPEN' && canBeSource && !isJoint,
  );

const word = { on: text('فعال‌سازی', 'activate'), off: text('غیرفعال‌سازی', 'deactivate') };

export const polPayOperations = [
  operation({
    method: 'POST',
    path: 'polPay/getIbanList',
    access: 'customer',
    fields: { cif: 'text' },
    answer({ customer, input }) {
      checkCustomer(customer, input.cif);
      const ibanList = depositsOf(customer).map(({ number }) => ({
        depositNumber: number,
        ibanNumber: ibanOf(number),
      }));
      return { ibanList };
    },
  }),

  operation({
    method: 'POST',
    path: 'polPay/activeOrDeactivatePolPay',
    access: 'customer',
    fields: { customerCif: 'text', iban: 'text', activationStatus: 'flag', trackId: 'text' },
    answer({ world, customer, input: { customerCif, iban, activationStatus, trackId }, language }) {
      checkCustomer(customer, customerCif);
      const { ibans, trackIds } = world.polPay;
      if (trackIds.has(trackId)) throw new Refusal('duplicate_track_id_error');
      trackIds.add(trackId);
      if (!depositsOf(customer).some(({ number }) => ibanOf(number) === iban)) {
        throw new Refusal('Iban_not_linked_to_customer_error');
      }
      if (activationStatus === ibans.has(iban)) {
        throw new Refusal(activationStatus ? 'Duplicate_Iban_error' : 'unregistered_iban_error');
      }
      if (activationStatus) ibans.add(iban);
      else ibans.delete(iban);
      const wanted = activationStatus ? word.on : word.off;
      const message = text(
        `برای تأیید ${wanted.fa} پرداخت با ${iban} به این پیامک پاسخ دهید.`,
        `Answer this message to ${wanted.en} payments by ${iban}.`,
      );
      world.send(customer.mobileNumber, message[language]);
    },
  }),
];
