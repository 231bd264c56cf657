import { Services, SessionManager } from '#/kit/utils';
import type { Command } from '#/network/Command';
import type { ServerResponse } from '#/network/ServerResponse';
import type { BpmsSubmission, StepAnswer, TaskDescription } from './TaskDescription';

/** Every operation exists for customers and for everybody. */
export const processOperations = {
  describeStart: (flowId: string): Promise<ServerResponse<TaskDescription | undefined>> =>
    SessionManager.isLogin()
      ? Services.processStartTaskParametersAfterLogin(flowId)
      : Services.processStartTaskParametersBeforeLogin(flowId),

  start: (submission: BpmsSubmission) =>
    (SessionManager.isLogin()
      ? Services.startProcessAfterLogin(submission)
      : Services.startProcessBeforeLogin(submission)) as Command<StepAnswer>,

  perform: (submission: BpmsSubmission) =>
    (SessionManager.isLogin()
      ? Services.performTaskAfterLogin(submission)
      : Services.performTaskBeforeLogin(submission)) as Command<StepAnswer>,

  goBack: (id: string) =>
    (SessionManager.isLogin()
      ? Services.backToPreviousTaskAfterLogin({ id })
      : Services.backToPreviousTaskBeforeLogin({ id })) as Command<StepAnswer>,
};
