import type { FormEntry } from '#/ui/fields/readFormField';
import type { FormParameter } from '#/ui/fields/FormParameter';

export interface ParameterGroup {
  readonly name?: string;
  readonly parameters?: readonly FormParameter[];
}

/** One step of a process as the bank describes it. */
export interface TaskDescription {
  /** The start of a process has none yet. */
  readonly id?: string;
  readonly type?: string;
  readonly title?: string;
  /** Of a process that is started without a login. */
  readonly referenceNumber?: string;
  readonly processDefinition?: {
    readonly id?: string;
    readonly title?: string;
    readonly referenceNumber?: string;
  };
  readonly existenceStatus?: string;
  /** Where a step can be done that can't be done here. */
  readonly relatedChannelInfo?: { readonly channels?: readonly { readonly title?: string }[] };
  readonly groupedParameters?: readonly ParameterGroup[];
}

/** The answer to a step; all but `nextTask` belong to that task. */
export interface StepAnswer extends Pick<
  TaskDescription,
  'processDefinition' | 'existenceStatus' | 'relatedChannelInfo'
> {
  readonly nextTask?: TaskDescription | null;
}

export interface BpmsSubmission {
  readonly id: string;
  readonly parameters: readonly FormEntry[];
  readonly referenceNumber?: string;
}
