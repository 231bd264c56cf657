/*
 * Leads customers through processes of several steps and keeps their progress in memory. Starting
 * a process checks the first answers and creates an instance; each later request finds that
 * instance by its task ID, changes it and returns a description of the next task. An ID joins the
 * reference number to a counter that grows with each move, so a request for an earlier task is
 * recognised and refused. Requests without a login work through a reference number that must be
 * handed out first.
 */
import { DAY, printedTime } from '../calendar';
import { illegalRequest, Refusal } from '../refusal';
import { text, type Language, type Text } from '../texts';
import { type Process, PROCESSES } from './definitions';
import { type Answers, describeField, type Field, readAnswers } from './fields';

interface Instance {
  readonly process: Process;
  readonly reference: string;
  /** Customer number; none when it was started without a login. */
  readonly owner?: string;
  /**
   * In milliseconds; it may lie in the past for processes that the bank has begun.
   */
  readonly started: number;
  /** The answers, in the order of the steps. */
  readonly answers: Answers[];
  /**
   * The index of the step that the customer must do next. The index after that of the last step stands for the
   * confirmation.
   */
  place: number;
  /** Counts the tasks of the process, so that each has an ID of its own, even if a step comes a second time. */
  turn: number;
  /**
   * Set when the process is finished or cancelled. The instance stays in the book, so a late
   * request is told that the step is done instead of that the task is unknown.
   */
  isOver: boolean;
}

/** What an app has sent for a step, as it came. */
interface Submission {
  /**
   * The ID of a process when one is started, and the ID of a task afterwards.
   */
  readonly id: string;
  readonly parameters: readonly unknown[];
  readonly referenceNumber?: string;
}

/** Tells who asks: a customer, or the holder of a reference number. */
interface Asker {
  /**
   * Undefined means that there is no login, and then just public processes can be started.
   */
  readonly cif?: string;
  readonly referenceNumber?: string;
}

const CONFIRM = text('تأیید اطلاعات', 'Check your request');
const DONE = text('درخواست ثبت شد', 'Your request is registered');
const CANCELLED = text('درخواست لغو شد', 'Request cancelled');
/** Processes that the bank has started itself, each with the number of days since then. */
const BEGUN = [
  ['loan-contract', 6],
  ['identity-renewal', 2],
] as const;
const FIRST_REFERENCE = 740_312;

/**
 * Makes an entry that asks for nothing but tells the app which moves are possible, such as going
 * back.
 */
const mark = (id: string, valueType: string) => ({
  id,
  type: 'VARIABLE',
  required: false,
  value: { valueType },
});

/**
 * Gives an empty list for the confirmation, which has no step behind it.
 */
const fieldsOf = (process: Process, place: number): readonly Field[] =>
  process.steps[place]?.groups.flatMap(({ fields }) => fields) ?? [];

/** Writes an answer as text that the customer can read. */
function show({ kind, choices, table }: Field, answer: unknown, language: Language): string {
  if (choices) {
    // An answer may be one name or a list of names; `flat` makes a list of both. The texts then
    // come in the order of the choices, not in that of the answer.
    const names = [answer].flat();
    return choices
      .filter(({ name }) => names.includes(name))
      .map((entry) => entry.text[language])
      .join(' - ');
  }
  // A table is shown as the number of its rows.
  if (table) return String((answer as { values: readonly unknown[] }).values.length);
  switch (kind) {
    case 'AMOUNT':
      return `${Number(answer).toLocaleString('en')} ${text('ریال', 'rials')[language]}`;
    case 'BOOLEAN':
      return (answer === 'true' ? text('بله', 'Yes') : text('خیر', 'No'))[language];
    case 'DATE':
      // Noon in UTC keeps the day the same in time zones less than twelve hours away; at +03:30,
      // for example, it is 15:30 of that day. The part before the space is the date.
      return printedTime(Date.parse(`${String(answer)}T12:00:00Z`), language === 'fa').split(' ')[0] ?? '';
    case 'FILE':
    case 'IMAGE':
      return (answer as { fileName: string }).fileName;
    default:
      return String(answer);
  }
}

/** The bank's processes: which there are, and how far each customer has come. */
export class ProcessBook {
  /**
   * A record of what came in. `start` and `perform` add to it before any check, so refused
   * submissions are in it too.
   */
  readonly submissions: Submission[] = [];
  private readonly instances: Instance[] = [];
  /** Reference numbers for starting a process without a login that the bank has given out and nobody has used yet. */
  private readonly openReferences = new Set<string>();
  private references = 0;

  constructor(private readonly now: () => number) {}

  /** Starts the processes that the bank itself has begun, for the customer `demo`. */
  beginFor(customers: readonly { readonly username: string; readonly cif: string }[]): void {
    const owner = customers.find(({ username }) => username === 'demo')?.cif;
    for (const [processId, daysAgo] of BEGUN) {
      // The start is dated back, so with these two the older loan contract comes first in the list
      // of tasks.
      this.add(this.findProcess(processId, false), owner, this.takeReference(), this.now() - daysAgo * DAY);
    }
  }

  describeStart(processId: string, { cif }: Asker, language: Language) {
    const process = this.findProcess(processId, cif === undefined);
    // A customer with a login gets no number here; his is drawn when he starts. Describing a
    // process creates no instance in either case.
    const referenceNumber = cif === undefined ? this.takeReference() : undefined;
    if (referenceNumber) this.openReferences.add(referenceNumber);
    return {
      type: 'INPUT',
      title: process.title[language],
      referenceNumber,
      processDefinition: { id: process.id, title: process.title[language] },
      groupedParameters: this.describeStep(process, 0, {}, language),
    };
  }

  start(submission: Submission, asker: Asker, language: Language) {
    this.submissions.push(submission);
    const process = this.findProcess(submission.id, asker.cif === undefined);
    const { referenceNumber = '' } = asker;
    // `delete` tells whether the number was there and removes it in one go, so a number can start
    // one process and no more.
    if (asker.cif === undefined && !this.openReferences.delete(referenceNumber)) {
      throw illegalRequest(`The reference number "${referenceNumber}" was not given out, or is used.`);
    }
    // Reads the answers before the instance is added, so that refused ones leave no half-started
    // process in the list of tasks.
    const answers = this.read(process, 0, submission, language);
    const instance = this.add(process, asker.cif, referenceNumber || this.takeReference(), this.now());
    return this.advance(instance, answers, language);
  }

  perform(submission: Submission, asker: Asker, language: Language) {
    this.submissions.push(submission);
    const instance = this.find(submission.id, asker, language);
    const { process, place } = instance;
    // Below the number of steps this is an ordinary step; at that number it is the confirmation,
    // handled below.
    if (place < process.steps.length) {
      return this.advance(instance, this.read(process, place, submission, language), language);
    }
    // A confirmation takes either no parameters, which completes the process, or a single one with
    // the ID `cancel`. Anything else is refused before the instance changes, so the customer can
    // try again.
    const [entry, ...others] = submission.parameters as readonly { readonly id?: string }[];
    if (others.length > 0 || (entry && entry.id !== 'cancel')) {
      throw illegalRequest('There is nothing to enter in a confirmation.');
    }
    instance.isOver = true;
    return entry ? this.end(instance, CANCELLED, 'NOT_EXIST', language) : this.finish(instance, language);
  }

  goBack(id: string, asker: Asker, language: Language) {
    const instance = this.find(id, asker, language);
    if (instance.place === 0) throw illegalRequest('There is no step before the first one.');
    this.submissions.push({ id, parameters: [] });
    // The answers stay, so the earlier step comes back filled in. The turn still goes up: from
    // task 740312-2 the customer gets to 740312-3, and the old ID is refused from then on.
    instance.place -= 1;
    instance.turn += 1;
    return this.answer(instance, language);
  }

  /** The steps that wait for the customer, the oldest first. */
  listTasks(cif: string, language: Language) {
    // `filter` makes a new array, so the sorting leaves the order in the book as it is.
    return this.instances
      .filter(({ owner, isOver }) => owner === cif && !isOver)
      .sort((one, other) => one.started - other.started)
      .map((instance) => ({
        id: this.idOf(instance),
        title: this.titleOf(instance)[language],
        creationDate: new Date(instance.started).toISOString(),
        processDefinition: this.describeProcess(instance, language),
      }));
  }

  describeTask(id: string, asker: Asker, language: Language) {
    const instance = this.find(id, asker, language);
    return {
      ...this.describe(instance, language),
      processDefinition: this.describeProcess(instance, language),
      existenceStatus: 'EXIST_RELATED_TO_CHANNEL',
    };
  }

  private takeReference(): string {
    // The numbers go up in sevens: 740312, 740319, 740326.
    return String(FIRST_REFERENCE + 7 * this.references++);
  }

  private findProcess(id: string, isPublic: boolean): Process {
    // A process without `isPublic` counts as not public. The two kinds are kept apart: a public
    // process is not found with a login, nor another one without it.
    const process = PROCESSES.find((one) => one.id === id && (one.isPublic === true) === isPublic);
    if (!process) throw illegalRequest(`There is no process "${id}" here.`);
    return process;
  }

  private add(process: Process, owner: string | undefined, reference: string, started: number): Instance {
    const instance = { process, owner, reference, started, answers: [], place: 0, turn: 0, isOver: false };
    this.instances.push(instance);
    return instance;
  }

  private idOf = ({ reference, turn }: Instance): string => `${reference}-${turn}`;

  private find(id: string, { cif, referenceNumber }: Asker, language: Language): Instance {
    const [reference] = id.split('-');
    // Without a login both sides are undefined, so such a request finds just instances that have
    // no owner. Another customer's task looks the same as one that does not exist.
    const instance = this.instances.find((one) => one.reference === reference && one.owner === cif);
    if (!instance) throw illegalRequest(`There is no task "${id}".`);
    if (referenceNumber !== undefined && referenceNumber !== reference) {
      throw illegalRequest(`The task "${id}" has another reference number than "${referenceNumber}".`);
    }
    // The reference is right but the turn is old, or the process has ended. This has an error of
    // its own, since the app may have sent the same step twice.
    if (instance.isOver || this.idOf(instance) !== id) {
      const message = text('این مرحله پیش‌تر انجام شده است.', 'This step has already been done.')[language];
      throw new Refusal('process_action_error', { message });
    }
    return instance;
  }

  private read(process: Process, place: number, { parameters }: Submission, language: Language): Answers {
    const answers = readAnswers(fieldsOf(process, place), parameters);
    // The process can refuse answers that are valid field by field; it sees those of this step
    // alone.
    const message = process.refuse?.(answers)?.[language];
    if (message) throw new Refusal('business_process_error', { message });
    return answers;
  }

  private advance(instance: Instance, answers: Answers, language: Language) {
    const { process } = instance;
    // Stored under the step's index before the index moves on, so answers given again after going
    // back replace the earlier ones.
    instance.answers[instance.place] = answers;
    instance.place += 1;
    instance.turn += 1;
    // The last index at which the customer still has something to do. With three steps it is 3 if
    // there is a confirmation and 2 if not, so in the second case the third answer finishes the
    // process.
    const last = process.steps.length - (process.isConfirmed ? 0 : 1);
    if (instance.place <= last) return this.answer(instance, language);
    instance.isOver = true;
    return this.finish(instance, language);
  }

  private answer(instance: Instance, language: Language) {
    return {
      nextTask: this.describe(instance, language),
      processDefinition: this.describeProcess(instance, language),
      existenceStatus: 'EXIST_RELATED_TO_CHANNEL',
    };
  }

  private finish(instance: Instance, language: Language) {
    const { continuesIn } = instance.process;
    // Without a further channel the process ends in a receipt; otherwise the customer is told
    // where to go on. Callers set `isOver` themselves.
    if (!continuesIn) {
      const receipt = {
        id: this.idOf(instance),
        type: 'RECEIPT',
        title: DONE[language],
        groupedParameters: [],
      };
      return { nextTask: receipt, processDefinition: this.describeProcess(instance, language) };
    }
    const channels = continuesIn.map((channel) => ({ title: channel[language] }));
    const { title } = instance.process;
    return {
      ...this.end(instance, title, 'EXIST_NOT_RELATED_TO_CHANNEL', language),
      relatedChannelInfo: { channels },
    };
  }

  private end(instance: Instance, title: Text, existenceStatus: string, language: Language) {
    // The closing message is a task without parameters, so its title carries all that the customer
    // reads.
    return {
      nextTask: { id: this.idOf(instance), type: 'INPUT', title: title[language], groupedParameters: [] },
      processDefinition: this.describeProcess(instance, language),
      existenceStatus,
    };
  }

  private describeProcess({ process, reference }: Instance, language: Language) {
    return { id: process.id, title: process.title[language], referenceNumber: reference };
  }

  private titleOf({ process, place }: Instance): Text {
    return process.steps[place]?.title ?? CONFIRM;
  }

  private describe(instance: Instance, language: Language) {
    const { process, place, answers } = instance;
    const isConfirmation = place >= process.steps.length;
    // The first group is split off because the marks for going back and cancelling are added to
    // it. If there is no group at all, a nameless one is made to hold them.
    const [first, ...others] = isConfirmation
      ? this.describeAnswers(instance, language)
      : this.describeStep(process, place, answers[place] ?? {}, language);
    const marks = place > 0 ? [mark('back', 'BACK')] : [];
    if (isConfirmation) marks.push(mark('cancel', 'CANCEL'));
    return {
      id: this.idOf(instance),
      type: isConfirmation ? 'CONFIRMATION' : 'INPUT',
      title: this.titleOf(instance)[language],
      groupedParameters: first
        ? [{ ...first, parameters: [...first.parameters, ...marks] }, ...others]
        : [{ name: '', parameters: marks }],
    };
  }

  private describeStep(process: Process, place: number, answers: Answers, language: Language) {
    return (process.steps[place]?.groups ?? []).map(({ name, fields }) => ({
      name: name[language],
      parameters: fields.map((field): object => describeField(field, language, answers[field.id])),
    }));
  }

  private describeAnswers({ process, answers }: Instance, language: Language) {
    // Merges the answers of all steps into one object; if two steps use the same field ID, the
    // later answer wins.
    const all = Object.assign({}, ...answers) as Answers;
    return process.steps
      .flatMap(({ groups }) => groups)
      .map(({ name, fields }) => ({
        name: name[language],
        parameters: fields
          .filter(({ id, kind }) => id in all && kind !== 'PASSWORD')
          .map((field): object => {
            // The answer becomes plain text first and is then described as a constant string, so
            // the app can show it whatever kind the field had. Passwords and fields without an
            // answer are already filtered out.
            const shown = show(field, all[field.id], language);
            const { id, title } = field;
            return describeField({ id, title, kind: 'STRING', isConstant: true }, language, shown);
          }),
      }));
  }
}
