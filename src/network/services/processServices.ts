import type { Fields } from '../fields';
import { binds, get, post } from './request';

/** What the customer has filled in at one step of one of the bank's processes. */
type Step = Fields<'id' | 'parameters' | 'referenceNumber?'>;

const byId = (path: string) => (id: string) => get(path).send<TaskDescription | undefined>({ id });

/** A step of one of the bank's processes, which waits for the customer. */
export interface UserTask {
  readonly id: string;
  readonly title?: string;
  readonly creationDate?: number;
  readonly processDefinition?: { readonly title?: string; readonly referenceNumber?: string };
}

/** One of the values that a select offers. */
export interface EnumEntry {
  /** The value as forms send it. */
  readonly name: string | number;
  /** The value as customers read it. */
  readonly value: string;
  /** Whether the value is selected from the start, in fields that take several values. */
  readonly active?: boolean;
}

/** One field of a form as the bank describes it. */
export interface FormParameter {
  readonly id: string;
  readonly type?: string;
  readonly title?: string;
  readonly required?: boolean;
  readonly minLength?: number;
  readonly maxLength?: number;
  readonly validationPattern?: string;
  readonly value?: {
    /** The kind of value, by which the app chooses the field. */
    readonly valueType?: string;
    readonly values?: unknown;
    /** What the field offers or allows. Each kind of field has values of its own. */
    readonly definitionValues?: Readonly<Record<string, unknown>> | readonly EnumEntry[];
    readonly rowData?: unknown;
  };
}

export interface ParameterGroup {
  readonly name?: string;
  readonly parameters?: readonly FormParameter[];
}

/** One step of one of the bank's processes, as the bank describes it. */
export interface TaskDescription {
  /** The step's ID; missing as long as the customer hasn't started the bank's process. */
  readonly id?: string;
  readonly type?: string;
  readonly title?: string;
  /** Only those of the bank's processes that are started without a login have this number. */
  readonly referenceNumber?: string;
  readonly processDefinition?: {
    readonly id?: string;
    readonly title?: string;
    readonly referenceNumber?: string;
  };
  readonly existenceStatus?: string;
  /** If the step isn't possible in this app, the places where the customer can do it. */
  readonly relatedChannelInfo?: { readonly channels?: readonly { readonly title?: string }[] };
  readonly groupedParameters?: readonly ParameterGroup[];
}

/** The answer to a step. The other fields belong to `nextTask` and are merged into it. */
export interface StepAnswer extends Pick<
  TaskDescription,
  'processDefinition' | 'existenceStatus' | 'relatedChannelInfo'
> {
  readonly nextTask?: TaskDescription;
}

/** The forms of the bank's processes, after and before login. */
export const processServices = {
  searchProcessAfterLogin: post('bpms/private/searchProcess').record(),
  searchProcessBeforeLogin: post('bpms/public/searchProcess').record(),
  processStartTaskParametersAfterLogin: byId('bpms/private/processStartTaskParameters'),
  processStartTaskParametersBeforeLogin: byId('bpms/public/processStartTaskParameters'),
  startProcessAfterLogin: binds('bpms/private/startProcess').mayAnswer<StepAnswer>().record<Step>(),
  startProcessBeforeLogin: binds('bpms/public/startProcess').mayAnswer<StepAnswer>().record<Step>(),
  processTaskParametersAfterLogin: byId('bpms/private/processTaskParameters'),
  processTaskParametersBeforeLogin: byId('bpms/public/processTaskParameters'),
  performTaskAfterLogin: binds('bpms/private/performTask').mayAnswer<StepAnswer>().record<Step>(),
  performTaskBeforeLogin: binds('bpms/public/performTask').mayAnswer<StepAnswer>().record<Step>(),
  backToPreviousTaskAfterLogin: binds('bpms/private/backToPreviousTask').answers<StepAnswer>().fields('id'),
  backToPreviousTaskBeforeLogin: binds('bpms/public/backToPreviousTask').answers<StepAnswer>().fields('id'),
  userTasksAfterLogin: (length: number, offset: number) =>
    get('bpms/private/userTasks').send<{ userTasks?: readonly UserTask[] }>({ length, offset }),
};
