import { collect } from '../collect';
import type { Customer } from '../customers';
import { describeMediaGroups, findMediaGroup, joinMediaGroup } from '../mediaGroups';
import { operation } from '../operation';
import { OUTSIDE } from '../past';
import { illegalRequest, Refusal } from '../refusal';
import { activatePackage, describeSmsPackages } from '../smsPackages';
import { text } from '../texts';

const path = <Name extends string>(name: Name) => `notification/mobileBank/${name}` as const;
const CONTACT = { contactType: 'text', contactCode: 'text' } as const;

function checkContact(
  { cif, sms }: Customer,
  contact: { readonly contactType: string; readonly contactCode: string },
): void {
  if (contact.contactType !== 'CUSTOMER') throw illegalRequest('The app asks for customers only.');
  if (contact.contactCode !== cif) throw new Refusal('invalid_customer_error');
  if (sms.isUnknown) throw new Refusal('contact_not_found_exception');
}

/** Operations for the channels that tell customers of their transactions, and for what these cost. */
export const messagingOperations = [
  operation({
    method: 'POST',
    path: path('getMediaGroupsInformation'),
    access: 'customer',
    answer: ({ world, customer, language }) => ({
      currentId: customer.media.groupId,
      mediasInformation: describeMediaGroups(customer, world.now(), language),
    }),
  }),

  operation({
    method: 'POST',
    path: path('registerToMediaGroup'),
    access: 'customer',
    fields: { mediaGroupId: 'text', depositNumber: 'text?' },
    answer({ world, customer, input: { mediaGroupId, depositNumber } }) {
      const group = findMediaGroup(mediaGroupId);
      if (!group || mediaGroupId === customer.media.groupId) throw new Refusal('invalid_group_error');
      if (group.commission) {
        if (!depositNumber) throw new Refusal('invalid_deposit_error');
        collect(
          world,
          customer,
          { from: 'DEPOSIT', number: depositNumber },
          {
            account: OUTSIDE.commissions,
            sum: group.commission,
            text: text('کارمزد دریافت پیام', 'Fee for messages'),
            category: 'expense',
          },
        );
      }
      customer.media = joinMediaGroup(group, world.now());
    },
  }),

  operation({
    method: 'POST',
    path: path('getPacketInformation'),
    access: 'customer',
    fields: CONTACT,
    answer({ world, customer, language, input }) {
      checkContact(customer, input);
      return describeSmsPackages(world, customer, language);
    },
  }),

  operation({
    method: 'POST',
    path: path('activatePacket'),
    access: 'customer',
    fields: { packetId: 'text', autoExtend: 'flag', depositNumber: 'text?', ...CONTACT },
    answer({ world, customer, input }) {
      checkContact(customer, input);
      const { packetId: packageId, autoExtend, depositNumber } = input;
      activatePackage(world, customer, { packageId, autoExtend, depositNumber });
    },
  }),

  operation({
    method: 'POST',
    path: path('deactivateAutoExtend'),
    access: 'customer',
    fields: { customerId: 'text' },
    answer({ customer: { cif, sms }, input }) {
      if (input.customerId !== cif) throw new Refusal('contact_not_found_exception');
      if (!sms.current?.autoExtend) throw new Refusal('Auto_Extend_Already_Disable_Exception');
      sms.current.autoExtend = false;
    },
  }),
];
