import { operation } from '../operation';

const submission = { id: 'text', parameters: 'list' } as const;

/** Operations for people who haven't logged in. Each request names its process by a reference number. */
const publicOperations = [
  operation({
    method: 'GET',
    path: 'bpms/public/processStartTaskParameters',
    access: 'session',
    fields: { id: 'text' },
    answer: ({ world, input, language }) => world.processes.describeStart(input.id, {}, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/public/startProcess',
    access: 'session',
    fields: { ...submission, referenceNumber: 'text' },
    answer: ({ world, input, language }) =>
      world.processes.start(input, { referenceNumber: input.referenceNumber }, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/public/performTask',
    access: 'session',
    fields: { ...submission, referenceNumber: 'text' },
    answer: ({ world, input, language }) =>
      world.processes.perform(input, { referenceNumber: input.referenceNumber }, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/public/backToPreviousTask',
    access: 'session',
    fields: { id: 'text' },
    answer: ({ world, input, language }) => world.processes.goBack(input.id, {}, language),
  }),
];

export const processOperations = [
  ...publicOperations,

  operation({
    method: 'GET',
    path: 'bpms/private/processStartTaskParameters',
    access: 'customer',
    fields: { id: 'text' },
    answer: ({ world, customer, input, language }) =>
      world.processes.describeStart(input.id, customer, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/private/startProcess',
    access: 'customer',
    fields: submission,
    answer: ({ world, customer: { cif }, input, language }) =>
      world.processes.start(input, { cif }, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/private/performTask',
    access: 'customer',
    fields: submission,
    answer: ({ world, customer: { cif }, input, language }) =>
      world.processes.perform(input, { cif }, language),
  }),

  operation({
    method: 'POST',
    path: 'bpms/private/backToPreviousTask',
    access: 'customer',
    fields: { id: 'text' },
    answer: ({ world, customer: { cif }, input, language }) =>
      world.processes.goBack(input.id, { cif }, language),
  }),

  operation({
    method: 'GET',
    path: 'bpms/private/userTasks',
    access: 'customer',
    fields: { length: 'number', offset: 'number' },
    answer({ world, customer, input: { length, offset }, language }) {
      const tasks = world.processes.listTasks(customer.cif, language);
      return { userTasks: tasks.slice(offset, offset + length) };
    },
  }),

  operation({
    method: 'GET',
    path: 'bpms/private/processTaskParameters',
    access: 'customer',
    fields: { id: 'text' },
    answer: ({ world, customer: { cif }, input, language }) =>
      world.processes.describeTask(input.id, { cif }, language),
  }),
];
