import { randomUUID } from 'node:crypto';
import { DAY } from './calendar';
import type { Customer } from './customers';
import { makePdf } from './pdf';
import { Refusal } from './refusal';
import { isSignedBy } from './signatures';
import { text, type Text } from './texts';

interface Signer {
  readonly customer: Customer;
  readonly role: 'REGISTRAR' | 'SIGNER' | 'APPROVER';
  status?: 'UNSIGNED' | 'ACCEPTED' | 'REJECTED' | 'EXPIRED' | 'CANCELED';
  time?: number;
  note?: string;
}

interface Attachment {
  readonly attachmentId: string;
  readonly fileName: string;
  /** Base64. */
  readonly contentFile: string;
}

export interface SignableDocument {
  readonly requestId: string;
  readonly createdTime: number;
  readonly title: Text;
  readonly description: Text;
  readonly group: Text;
  readonly expires: number;
  readonly versionId: number;
  /** The text to sign, if the document has no files. */
  readonly dataToBeSigned?: string;
  readonly files: readonly Attachment[];
  readonly signers: readonly Signer[];
  status: string;
}

interface Answer {
  readonly requestId: string;
  readonly createdTime: string | number;
  readonly versionId?: unknown;
  readonly signedData?: string;
  readonly signedAttachmentList?: readonly unknown[];
  readonly signatureStatus: string;
  readonly note?: string;
}

const isOpen = ({ status }: SignableDocument): boolean => ['REGISTERED', 'SIGNING'].includes(status);

/** Documents that need the signatures of several people. */
export class SignableDocuments {
  private readonly documents: SignableDocument[];
  /** What customers have answered since the bank opened. */
  readonly answers: { readonly requestId: string; readonly status: string; readonly customer: string }[] = [];

  constructor(
    customers: readonly Customer[],
    private readonly now: () => number,
  ) {
    this.documents = writeDocuments(customers, now());
  }

  /** The customer's documents, the newest first. */
  listFor(customer: Customer): readonly SignableDocument[] {
    for (const document of this.documents) {
      if (!isOpen(document) || document.expires > this.now()) continue;
      document.status = 'EXPIRED';
      for (const signer of document.signers) if (signer.status === 'UNSIGNED') signer.status = 'EXPIRED';
    }
    return this.documents
      .filter(({ signers }) => signers.some((signer) => signer.customer === customer))
      .sort((one, other) => other.createdTime - one.createdTime);
  }

  find(customer: Customer, requestId: string, createdTime: string | number): SignableDocument {
    const found = this.listFor(customer).find(
      (document) => document.requestId === requestId && document.createdTime === Number(createdTime),
    );
    if (!found) throw new Refusal('entity_not_found_error');
    return found;
  }

  /** Adds a document with this text, for the same signers as the first one without files. */
  add(dataToBeSigned: string): void {
    const model = this.documents.find(({ files }) => files.length === 0);
    if (!model) throw new Error('There is nothing like it.');
    const createdTime = this.now();
    this.documents.push({
      ...model,
      requestId: String(51_200 + this.documents.length),
      createdTime,
      expires: createdTime + 14 * DAY,
      status: 'REGISTERED',
      dataToBeSigned,
      signers: model.signers.map(({ customer, role }) => ({ customer, role, status: 'UNSIGNED' })),
    });
  }

  answer(customer: Customer, answer: Answer): void {
    const document = this.find(customer, answer.requestId, answer.createdTime);
    const own = document.signers.find(
      (signer) => signer.customer === customer && signer.status === 'UNSIGNED',
    );
    // An answer to an earlier version of the document doesn't count for the present one.
    if (!isOpen(document) || !own || document.versionId !== answer.versionId) {
      throw new Refusal('signable_kartabl_out_of_date_error');
    }
    const isAccepted = answer.signatureStatus === 'ACCEPTED';
    if (isAccepted) this.checkSignatures(document, customer, answer);
    own.status = isAccepted ? 'ACCEPTED' : 'REJECTED';
    own.time = this.now();
    own.note = answer.note;
    const isWaiting = document.signers.some(({ status }) => status === 'UNSIGNED');
    if (!isAccepted) document.status = 'DECLINED';
    else document.status = isWaiting ? 'SIGNING' : 'SIGNED';
    this.answers.push({ requestId: document.requestId, status: own.status, customer: customer.username });
  }

  private checkSignatures(
    { files, dataToBeSigned = '' }: SignableDocument,
    customer: Customer,
    answer: Answer,
  ) {
    const { signedData, signedAttachmentList = [] } = answer;
    const signed = new Map(
      (signedAttachmentList as readonly { attachmentId: string; signedContent: string }[]).map((file) => [
        file.attachmentId,
        file.signedContent,
      ]),
    );
    if (files.some(({ attachmentId }) => !signed.has(attachmentId))) {
      throw new Refusal('incomplete_signed_attachment_error');
    }
    const isGood =
      files.length > 0
        ? files.every(({ attachmentId, contentFile }) =>
            isSignedBy(customer, contentFile, signed.get(attachmentId)),
          )
        : isSignedBy(customer, dataToBeSigned, signedData);
    if (!isGood) throw new Refusal('digital_signature_is_not_valid');
  }
}

const pdf = (fileName: string, ...lines: readonly string[]): Attachment => ({
  attachmentId: `${fileName.replace(/\W.*/, '')}-1`,
  fileName,
  contentFile: makePdf(lines).toString('base64'),
});

const LEASE = text('قراردادها', 'Contracts');
const BANK = text('پرونده بانکی', 'Bank file');

function writeDocuments(customers: readonly Customer[], now: number): SignableDocument[] {
  const [demo, maryam] = ['demo', 'ticket'].map((name) =>
    customers.find(({ username }) => username === name),
  );
  if (!demo || !maryam) throw new Error('Those who sign are missing.');
  let number = 51_200;
  const write = (
    document: Pick<SignableDocument, 'title' | 'description' | 'group' | 'status'> & {
      readonly age: number;
      readonly files?: readonly Attachment[];
      readonly own: Signer['status'];
      readonly hers: Signer['status'];
    },
  ): SignableDocument => {
    const { age, files = [], own, hers, ...rest } = document;
    const createdTime = now - age * DAY;
    const timeOf = (status: Signer['status']) =>
      status === 'ACCEPTED' || status === 'REJECTED' ? createdTime + DAY / 50 : undefined;
    return {
      ...rest,
      requestId: String(number++),
      createdTime,
      expires: createdTime + 14 * DAY,
      versionId: 3,
      files,
      dataToBeSigned: files.length > 0 ? undefined : randomUUID(),
      signers: [
        { customer: maryam, role: 'REGISTRAR', status: hers, time: timeOf(hers) },
        { customer: demo, role: 'SIGNER', status: own, time: timeOf(own) },
      ],
    };
  };
  return [
    write({
      title: text('اجاره‌نامه آپارتمان', 'Lease of the flat'),
      description: text(
        'اجاره یک‌ساله، همراه با صورت‌جلسه تحویل',
        'For one year, with the list of what is in it',
      ),
      group: LEASE,
      status: 'SIGNING',
      age: 0.1,
      own: 'UNSIGNED',
      hers: 'ACCEPTED',
      files: [
        pdf('lease.pdf', 'Lease', '', 'The flat is let for one year, for 234,000,000 rials a month.'),
        pdf('inventory.pdf', 'Inventory', '', '1 stove', '1 heating', '3 keys'),
      ],
    }),
    write({
      title: text('برداشت مشترک از سپرده', 'Two signatures for the joint deposit'),
      description: text('برداشت‌ها به تأیید هر دو نیاز دارد', 'Whatever leaves it needs both owners'),
      group: BANK,
      status: 'REGISTERED',
      age: 1.2,
      own: 'UNSIGNED',
      hers: 'UNSIGNED',
    }),
    write({
      title: text('بیمه‌نامه خانه', 'Household insurance'),
      description: text('آتش‌سوزی و زلزله', 'Fire and earthquakes'),
      group: LEASE,
      status: 'SIGNED',
      age: 9,
      own: 'ACCEPTED',
      hers: 'ACCEPTED',
      files: [pdf('insurance.pdf', 'Insurance', '', 'The household is insured for 9,000,000,000 rials.')],
    }),
    write({
      title: text('ضمانت وام', 'Surety for a loan'),
      description: text('ضمانت وام یک دوست', "For a friend's loan"),
      group: BANK,
      status: 'DECLINED',
      age: 12,
      own: 'REJECTED',
      hers: 'ACCEPTED',
    }),
    write({
      title: text('به‌روزرسانی اطلاعات', 'Update of personal data'),
      description: text('نشانی و شغل', 'Address and profession'),
      group: BANK,
      status: 'REGISTERED',
      age: 20,
      own: 'UNSIGNED',
      hers: 'UNSIGNED',
    }),
  ];
}
