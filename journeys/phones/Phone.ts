import { randomUUID } from 'node:crypto';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { readEdition } from '../../editions/readEditions';
import { readPhoneBuild } from '../../editions/readPhoneBuild';

export type Facility = 'camera' | 'clipboard' | 'contacts' | 'location' | 'notifications';

interface Answer {
  readonly granted: boolean;
  readonly canAskAgain: boolean;
  readonly status: 'granted' | 'denied' | 'undetermined';
}

/** What a notification says. */
interface Words {
  readonly title: string;
  readonly body?: string;
}

const ADDRESS = 'https://bank.example/bank/';
const PINS = ['AAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAAA=', 'BBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBBB='];

/** What a phone keeps while the app is not running, and how its owner answers. */
export class Phone {
  readonly os = process.env.EXPO_OS === 'ios' ? 'ios' : 'android';
  readonly storage = new Map<string, string>();
  readonly secrets = new Map<string, string>();
  /** As `modules/bank-phone` sets it before the first start. */
  isRtl = false;
  /** How its own keyboard and dialogs look. */
  display = 'dark';
  readonly refused = new Set<Facility>();
  hasSensor = false;
  /** The owner takes his time to touch the sensor. */
  finger?: Promise<void>;
  /** How often he was asked for it. */
  fingerQuestions = 0;
  /** What only the owner's finger gives out, by name. */
  readonly locked = new Map<string, unknown>();
  /** Names of what nobody can unlock any more. */
  readonly lost = new Set<string>();
  /** How often the owner was asked for each facility. */
  readonly questions: Facility[] = [];
  /** Hosts whose keys are compared. */
  pinnedHosts: readonly string[] = [];
  /** By which the pages inside the app know their visitor. */
  readonly cookies = new Set<string>();
  /** Names of the files that the customer has kept. */
  readonly downloads: string[] = [];
  /** What another app has copied. */
  copied = '';
  /** Nobody can take a picture of the screen. */
  isHidden = false;
  /** What went to another app. */
  readonly shared: { readonly file: string; readonly text?: string }[] = [];
  /** By which the push service knows the app; each install has another. */
  pushToken = '';
  /** Nothing reaches it from when the app has taken leave of the push service until it asks for its name again. */
  isReachable = false;
  /** How often the app has asked for it. */
  tokenQuestions = 0;
  /** Tells it to the app. */
  tellToken?: () => void;
  /** What its stores refuse: "get", "set" or "remove", and the name of what is kept. Or its "push service". */
  readonly broken = new Set<string>();
  /** What stands at the edge of the screen, by name. */
  readonly notifications = new Map<string, object>();
  /** Authorities by whose certificates the owner can sign. */
  readonly certificates = new Set<string>();
  /** Hands over what comes while the app isn't in front. */
  runTask?: (event: object) => Promise<void>;
  /** Another app draws over this one while its owner touches it. */
  touchThroughCover?: () => void;
  /** A page inside the app offers it. */
  offerFile?: (file: object) => void;
  /** The notification that has started the app, as the phone tells of it. */
  tapped?: object;
  private firstTap?: { readonly id: string; readonly response: object };
  /** Names of those that the customer has read: the app has told so. */
  readonly read = new Set<string>();
  /** Names of those that another app has made up. */
  readonly forged = new Set<string>();
  /** "ended" by the app itself, "restarted" where the phone lets no app end. */
  lastEnd?: 'ended' | 'restarted';
  manifest: object = {};
  private port = 0;

  /** Builds the app for this bank, as a build machine does. */
  install(edition: string, bank: Server, publicKey: string): void {
    this.port = (bank.address() as AddressInfo).port;
    const { build } = readEdition(edition, `${__dirname}/../..`);
    const buildConfig = readPhoneBuild(build, {
      SERVER_URL: ADDRESS,
      SERVER_KEY_PINS: JSON.stringify(PINS),
      SERVER_PUBLIC_KEY: publicKey,
    });
    this.isRtl = build.DEFAULT_IS_RTL === 'true';
    this.manifest = { name: 'Zarvin', slug: edition, extra: { buildConfig } };
  }

  /** As it came from the shop. */
  erase(): void {
    const { secrets, refused, locked, lost, broken } = this;
    for (const kept of [secrets, refused, locked, lost, broken]) kept.clear();
    this.reinstall();
    this.certificates.clear();
    this.tokenQuestions = 0;
    this.hasSensor = false;
    this.finger = undefined;
    this.fingerQuestions = 0;
    this.copied = '';
  }

  /** The app is deleted and comes anew from the shop. iPhones keep what its secure stores hold. */
  reinstall(): void {
    this.storage.clear();
    this.questions.length = 0;
    this.notifications.clear();
    this.firstTap = undefined;
    this.read.clear();
    this.pushToken = randomUUID();
    this.isReachable = false;
    if (this.os === 'ios') return;
    for (const kept of [this.secrets, this.locked, this.certificates]) kept.clear();
  }

  /** The push service has another name for it. */
  rename(): void {
    this.pushToken = randomUUID();
    this.tellToken?.();
  }

  /** Fails when the store is broken. */
  open(action: 'get' | 'set' | 'remove', name: string): void {
    if (this.broken.has(`${action} ${name}`)) throw new Error(`The phone refuses to ${action} "${name}".`);
  }

  /** The owner taps a notification while the app isn't running. */
  tap({ title, body }: Words, data: Readonly<Record<string, string>> = {}, date = Date.now()): void {
    const id = randomUUID();
    // iPhones keep what the bank adds beside the content. Android hands over nothing else, not even the words.
    const content =
      this.os === 'ios' ? { title, body, data: null } : { title: data.title ?? null, data: { ...data } };
    const trigger = { type: 'push', ...(this.os === 'ios' && { payload: { aps: {}, ...data } }) };
    this.firstTap = {
      id,
      response: { notification: { date, request: { identifier: id, content, trigger } } },
    };
  }

  /** Another app opens this one with the same. */
  forge(title: string, data?: Readonly<Record<string, string>>): void {
    this.tap({ title }, { title, ...data });
    this.forged.add(this.firstTap!.id);
  }

  /** The app starts, by a tap or by its icon. */
  start(): void {
    delete this.lastEnd;
    this.pinnedHosts = [];
    const { firstTap } = this;
    this.tapped = firstTap && !this.read.has(firstTap.id) ? firstTap.response : undefined;
    // Android starts an app that it has ended as it was started first.
    if (this.os === 'ios') this.firstTap = undefined;
  }

  enrolFinger(): void {
    for (const name of this.locked.keys()) this.lost.add(name);
  }

  /** Where the demo bank answers for an address; it speaks no TLS, which is the phone's own matter. */
  route(url: string): URL {
    const { protocol, hostname, pathname, search } = new URL(url);
    if (protocol !== 'https:' || !this.pinnedHosts.includes(hostname)) {
      throw new Error(`Nobody has compared the keys of ${hostname}.`);
    }
    return new URL(pathname + search, `http://127.0.0.1:${this.port}`);
  }

  /** Asks the owner. */
  ask(facility: Facility): Answer {
    this.questions.push(facility);
    return this.recall(facility);
  }

  /** What he has answered so far. Android asks twice before it takes a no for good, iPhones once. */
  recall(facility: Facility): Answer {
    const times = this.questions.filter((one) => one === facility).length;
    const granted = times > 0 && !this.refused.has(facility);
    const canAskAgain = granted || times < (this.os === 'android' ? 2 : 1);
    return { granted, canAskAgain, status: granted ? 'granted' : times ? 'denied' : 'undetermined' };
  }
}

declare global {
  // The app's modules are loaded anew at each start; the phone stays.
  var phone: Phone;
}
