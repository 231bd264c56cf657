import { Services, SessionManager } from '#/kit/utils';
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
