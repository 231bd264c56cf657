import type { Fields } from '../fields';
import { binds, get, post } from './request';

interface NextTask {
  readonly nextTask?: unknown;
}

/** What the customer has filled in. */
type Step = Fields<'id' | 'parameters' | 'referenceNumber?'>;

const byId =
  (path: string) =>
  <Answer = unknown>(id: string) =>
    get(path).send<Answer>({ id });

/** The bank's own process forms, after and before login. */
export const processServices = {
  searchProcessAfterLogin: post('bpms/private/searchProcess').record(),
  searchProcessBeforeLogin: post('bpms/public/searchProcess').record(),
  processStartTaskParametersAfterLogin: byId('bpms/private/processStartTaskParameters'),
  processStartTaskParametersBeforeLogin: byId('bpms/public/processStartTaskParameters'),
  startProcessAfterLogin: binds<NextTask>('bpms/private/startProcess').record<Step>(),
  startProcessBeforeLogin: binds<NextTask>('bpms/public/startProcess').record<Step>(),
  processTaskParametersAfterLogin: byId('bpms/private/processTaskParameters'),
  processTaskParametersBeforeLogin: byId('bpms/public/processTaskParameters'),
  performTaskAfterLogin: binds<NextTask>('bpms/private/performTask').record<Step>(),
  performTaskBeforeLogin: binds<NextTask>('bpms/public/performTask').record<Step>(),
  backToPreviousTaskAfterLogin: binds<NextTask>('bpms/private/backToPreviousTask').fields('id'),
  backToPreviousTaskBeforeLogin: binds<NextTask>('bpms/public/backToPreviousTask').fields('id'),
  userTasksAfterLogin: <Answer = { userTasks: unknown[] }>(length: number, offset: number) =>
    get('bpms/private/userTasks').send<Answer>({ length, offset }),
};
