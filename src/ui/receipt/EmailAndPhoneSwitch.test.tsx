import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { i18n } from '#/i18n';
import { readReceiptContact, saveReceiptContact } from '#/utils/bills/receiptContact';
import { editReceiptContact } from './EmailAndPhoneModal';
import { EmailAndPhoneSwitch } from './EmailAndPhoneSwitch';

jest.mock('./EmailAndPhoneModal', () => ({ editReceiptContact: jest.fn() }));

const { sendReceiptText, contactInfo } = i18n.billPaymentScreen;

test('the receipt goes to the corrected address, and isn’t sent once there is no address', async () => {
  const correct = async (contact: object) => {
    jest.mocked(editReceiptContact).mockReturnValue({ answer: saveReceiptContact(contact) } as never);
    await act(async () => fireEvent.press(screen.getByLabelText(contactInfo)));
  };
  const owner = createRef<EmailAndPhoneSwitch>();
  render(<EmailAndPhoneSwitch ref={owner} />);
  await correct({ email: 'wrong@b.ir', phone: '09120000000' });
  expect(owner.current?.isActive()).toBe(false);
  await act(async () => fireEvent(screen.getByLabelText(sendReceiptText), 'valueChange', true));
  await correct({ email: 'right@b.ir' });
  expect(owner.current?.getValues()).toEqual({ email: 'right@b.ir' });
  await correct({});
  expect([owner.current?.isActive(), await readReceiptContact()]).toEqual([false, {}]);
});
