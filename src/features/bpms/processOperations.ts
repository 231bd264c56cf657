import { Services, SessionManager } from '#/kit/utils';
import type { StepAnswer, TaskDescription } from '#/network/services/processServices';
import type { Finding } from '#/security/payment/Order';
import type { FormEntry } from '#/ui/fields/readFormField';

export interface BpmsSubmission {
  readonly id: string;
  readonly parameters: readonly FormEntry[];
  readonly referenceNumber?: string;
}

/** Every operation exists for customers and for everybody. */
export const processOperations = {
  describeStart: (flowId: string) =>
    SessionManager.isLogin()
      ? Services.processStartTaskParametersAfterLogin(flowId)
      : Services.processStartTaskParametersBeforeLogin(flowId),

  start: (submission: BpmsSubmission) =>
    SessionManager.isLogin()
      ? Services.startProcessAfterLogin(submission)
      : Services.startProcessBeforeLogin(submission),

  perform: (submission: BpmsSubmission) =>
    SessionManager.isLogin()
      ? Services.performTaskAfterLogin(submission)
      : Services.performTaskBeforeLogin(submission),

  goBack: (id: string) =>
    SessionManager.isLogin()
      ? Services.backToPreviousTaskAfterLogin({ id })
      : Services.backToPreviousTaskBeforeLogin({ id }),
};

/** The bank is never asked for more. */
export const ALL_TASKS = 1000;

/**
 * What became of a step whose answer got lost: one that still waits wasn't taken, and the bank takes none twice. Where
 * none waits it has arrived, but whether and where the process goes on only the lost answer has told. Before a login
 * nobody has a list of steps.
 */
export async function findNextStep({ id, processDefinition }: TaskDescription = {}): Promise<
  Finding<StepAnswer | undefined> | undefined
> {
  const reference = processDefinition?.referenceNumber;
  if (!SessionManager.isLogin() || !reference) return undefined;
  const { data } = await Services.userTasksAfterLogin(ALL_TASKS, 0);
  const waiting = (data.userTasks ?? []).filter(
    (task) => task.processDefinition?.referenceNumber === reference,
  );
  if (waiting.some((task) => task.id === id)) return { is: 'notDone' };
  const [next] = waiting;
  if (!next) return { is: 'done', answer: undefined };
  const { data: description } = await Services.processTaskParametersAfterLogin(next.id);
  const nextTask = { ...description, id: next.id };
  return { is: 'done', answer: { ...description, nextTask } };
}
