import { Services, SessionManager } from '#/kit/utils';
import type { StepAnswer, TaskDescription } from '#/network/services/processServices';
import type { Finding } from '#/security/payment/Order';
import type { FormEntry } from '#/ui/fields/readFormField';

export interface BpmsSubmission {
  readonly id: string;
  readonly parameters: readonly FormEntry[];
  readonly referenceNumber?: string;
}

/** The bank has two services for each operation: one for customers who have logged in, one for visitors. */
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

/** How many steps are requested from the bank at most. */
export const ALL_TASKS = 1000;

/**
 * Finds out whether the bank has received a step when its answer got lost. If the step still waits for the customer, it
 * wasn't received and can be sent again: the bank accepts each step only once. If the process has no step in the list,
 * this one was received, but nobody knows whether another will follow. Without a login there is no list to look at.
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
