import { Apis } from '#/network/Apis';
import type { Command } from '#/network/Command';
import { Services } from '#/network/Services';
import type { StepAnswer } from '#/network/services/processServices';
import { testOperations } from '../testOperations';

const NEW_ADDRESS = {
  id: 'address-change',
  parameters: [
    { id: 'province', type: 'input', value: ['THR'] },
    { id: 'address', type: 'input', value: ['Valiasr Street, number 12'], isSecure: false },
    { id: 'postalCode', type: 'input', value: ['1234567890'], isSecure: false },
    { id: 'since', type: 'input', value: ['2026-03-20'] },
  ],
};
const CALLER = [
  { id: 'name', type: 'input', value: ['Pouya Rahimi'], isSecure: false },
  { id: 'mobile', type: 'input', value: ['09121234567'], isSecure: false },
];
const DAY_OF_CALL = [{ id: 'day', type: 'input', value: ['2026-03-20'] }];

/** Starts a process, and returns the id of its second step. */
async function begin(start: Command<StepAnswer>): Promise<string> {
  const outcome = await start.carryOut();
  return (outcome.is === 'done' && outcome.answer.nextTask?.id) || '';
}

const beginChange = async () => ({ id: await begin(Services.startProcessAfterLogin(NEW_ADDRESS)) });

/** The first step of a process that needs no login. Each of its steps names the process by a number. */
async function askForCall() {
  const { data } = await Services.processStartTaskParametersBeforeLogin('call-back');
  return { id: 'call-back', referenceNumber: data?.referenceNumber };
}

async function beginCall() {
  const first = await askForCall();
  return { ...first, id: await begin(Services.startProcessBeforeLogin({ ...first, parameters: CALLER })) };
}

/** A document that waits for the customer's signature. */
async function findDocument() {
  const { data } = await Apis.kartabl.getSignableKartablList({ offset: 1, length: 1 });
  return data.kartablList![0]!;
}

testOperations({
  'bpms/private/startProcess': () => Services.startProcessAfterLogin(NEW_ADDRESS),
  'bpms/private/performTask': async () =>
    Services.performTaskAfterLogin({ ...(await beginChange()), parameters: [] }),
  'bpms/private/backToPreviousTask': async () => Services.backToPreviousTaskAfterLogin(await beginChange()),
  'bpms/public/startProcess': async () =>
    Services.startProcessBeforeLogin({ ...(await askForCall()), parameters: CALLER }),
  'bpms/public/performTask': async () =>
    Services.performTaskBeforeLogin({ ...(await beginCall()), parameters: DAY_OF_CALL }),
  'bpms/public/backToPreviousTask': async () => Services.backToPreviousTaskBeforeLogin(await beginCall()),
  'kartabl/approve/do': () => Services.approveKartabl({ kartablId: '840202' }),
  'kartabl/execute/do': () =>
    Services.executeKartabl({ kartablId: '840200', constraints: { secondPassword: '87654321' } }),
  'kartabl/cancel': () => Services.cancelKartabl({ kartablId: '840201' }),
  'kartabl/signatureSignableKartabl': async () =>
    Services.signatureSignableKartabl({
      ...(await findDocument()),
      versionId: 3,
      signatureStatus: 'REJECTED',
    }),
});
