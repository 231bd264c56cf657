import { readFileSync } from 'node:fs';
import type { ServerResponse } from 'node:http';
import { join } from 'node:path';
import { DAY, printedMonth } from './calendar';
import { joinChanges } from './configuration';
import type { Customer } from './customers';
import { isGeneratorType } from './generators';
import { inviteGenerator } from './inviteGenerator';
import { toMajor } from './ledger';
import { notify } from './phones';
import { askForSignature } from './SignatureRequests';
import type { World } from './world';

interface Order {
  readonly method: string;
  readonly name: string;
  readonly body: Buffer;
}

type Body = Record<string, unknown>;

const texts = (value: unknown): string[] => {
  if (value === undefined) return [];
  if (Array.isArray(value) && value.every((entry) => typeof entry === 'string')) return value;
  throw new TypeError('"grant" and "revoke" are lists of names.');
};

function readTexts(record: unknown = {}): Record<string, string> {
  const wrong = Object.entries(record as Body).find(([, words]) => typeof words !== 'string');
  if (wrong) throw new TypeError(`"${wrong[0]}" is no text.`);
  return record as Record<string, string>;
}

function findCustomer({ customers }: World, name: unknown): Customer {
  const customer = customers.find(({ username }) => username === name);
  if (!customer) throw new TypeError(`There is no customer "${String(name)}".`);
  return customer;
}

const controls: Readonly<Record<string, (world: World, body: Body) => unknown>> = {
  'GET messages': ({ messages }) => messages,
  'GET log': ({ log }) => log,
  'GET people': ({ customers, reception }) => [
    ...customers.map(({ firstName, lastName, username, cif, nationalCode, cards }) => ({
      name: `${firstName.en} ${lastName.en}`,
      username,
      cif,
      nationalCode,
      cards: cards.map(({ pan, status, expires }) => ({ pan, status, expires: printedMonth(expires) })),
    })),
    ...reception.applicants,
  ],
  'GET phones': ({ customers }) =>
    Object.fromEntries(customers.map(({ username, phones }) => [username, phones.map(({ token }) => token)])),
  'GET ledger': ({ ledger, customers }) => {
    const owners = new Map(
      customers.flatMap(({ username, deposits }) =>
        deposits.map(({ number }) => [number, username] as const),
      ),
    );
    const sum: Record<string, number> = {};
    const balances = ledger.balances().map(({ account, currency, balance }) => {
      sum[currency] = (sum[currency] ?? 0) + balance;
      return { account, owner: owners.get(account), currency, balance: toMajor(balance, currency) };
    });
    return { balances, sum };
  },
  'GET moves': ({ ledger, opened }) => ledger.movesSince(opened),
  'GET cards': ({ customers, opened }) =>
    customers.flatMap(({ username, cardRequests }) =>
      cardRequests
        .filter(({ created }) => created >= opened)
        .map(({ created: _, ...request }) => ({ customer: username, ...request })),
    ),
  'GET cheques': ({ cheques }) => cheques.changes(),
  'GET transfers': ({ transfers: { made, orders }, opened }) => ({
    made: made.filter(({ time }) => time >= opened),
    standing: orders
      .filter(({ isScheduled, registered }) => isScheduled && registered >= opened)
      .map(({ customer, referenceNumber, transfers }) => {
        const { kind, ...order } = transfers[0].order;
        return {
          referenceNumber,
          ...order,
          type: kind.type,
          customer: customer.username,
          transfers: transfers.map(({ issueDate, state }) => ({ issueDate, state })),
        };
      }),
  }),
  'GET approvals': ({ kartabls, documents }) => [...kartabls.decisions, ...documents.answers],
  'GET gifts': ({ gifts }) => gifts.given,
  'GET ibans': ({ polPay }) => [...polPay.ibans],
  'GET processes': ({ processes: { submissions } }) => submissions,
  'POST card/block': ({ customers }, { pan }) => {
    const card = customers.flatMap(({ cards }) => cards).find((one) => one.pan === pan);
    if (!card) throw new TypeError(`There is no card "${String(pan)}".`);
    card.status = 'BLOCKED';
  },
  'POST cash': ({ cash }, { password }) => cash.withdraw(password),
  'POST clock': (world, { days }) => {
    if (typeof days !== 'number' || !(days > 0)) throw new TypeError('"days" is a number above 0.');
    world.moveClock(days * DAY);
    return { now: new Date(world.now()).toISOString() };
  },
  'GET sessions': ({ sessions }) =>
    sessions.open().map(({ stage, customer }) => ({ stage, customer: customer?.username })),
  'POST session/expire': ({ sessions }) => sessions.endAll(),
  'POST fault': ({ faults }, body) => faults.add(body),
  'POST fault/clear': ({ faults }) => faults.clear(),
  'POST configuration': (world, body) => {
    world.configuration = joinChanges(world.configuration, body);
  },
  'POST update': (world, body) => {
    world.update = Object.keys(body).length > 0 ? body : undefined;
  },
  'POST note': (world, { note }) => {
    if (note !== undefined && typeof note !== 'string') throw new TypeError('"note" is a text.');
    world.note = note;
  },
  'POST texts': (world, body) => {
    world.texts = readTexts(body);
  },
  'POST choices': (world, { customer: cif }) => {
    const customer = world.customers.find((one) => one.cif === cif);
    if (!customer) throw new TypeError(`There is no customer with the number "${String(cif)}".`);
    const { username, password, secondPassword, mobileNumber, phones, certificateRevoked } = customer;
    return {
      login: [username, password, secondPassword],
      otherLogins: [...customer.otherLogins],
      mobileNumber,
      renewsMessages: customer.sms.current?.autoExtend,
      certificateRevoked,
      cards: customer.cards.map(({ status, firstPin, secondPin, secondPins }) => [
        status,
        firstPin,
        secondPin,
        secondPins,
      ]),
      phones: phones.map(({ platformId }) => platformId),
      loanPayers: customer.loans().map(({ payer }) => payer),
      giftCodes: world.gifts.search(customer, { from: 0, to: world.now() }).map(({ token }) => token),
      scheduled: world.transfers.orders
        .filter((order) => order.customer === customer)
        .map((order) => order.transfers.map(({ state }) => state)),
    };
  },
  'POST code': (world, { customer }) => ({
    code: world.generators.read(findCustomer(world, customer).cif, 'MODERN_FIRST_PASSWORD'),
  }),
  'POST invitation': (world, { customer, type }) => {
    if (type !== undefined && !(typeof type === 'string' && isGeneratorType(type))) {
      throw new TypeError(`There is no generator of type "${String(type)}".`);
    }
    return inviteGenerator(world, findCustomer(world, customer), type);
  },
  'POST push': (world, { customer, title, body, data }) => {
    if (typeof title !== 'string' || typeof body !== 'string') {
      throw new TypeError('"title" and "body" are texts.');
    }
    notify(world, findCustomer(world, customer), () => ({ title, body, data: readTexts(data) }));
  },
  'POST signature': (world, { customer, amount = 0 }) => {
    if (typeof amount !== 'number' || !Number.isSafeInteger(amount) || amount < 0) {
      throw new TypeError('"amount" is a whole number of rials.');
    }
    return askForSignature(world, findCustomer(world, customer), amount);
  },
  'POST document': ({ documents }, { text }) => {
    if (typeof text !== 'string') throw new TypeError('"text" is a text.');
    documents.add(text);
  },
  'POST permissions': (world, { customer: name, grant, revoke }) => {
    const customer = findCustomer(world, name);
    const revoked = new Set(texts(revoke));
    const names = new Set([...customer.permissions, ...texts(grant)]);
    customer.permissions = [...names].filter((permission) => !revoked.has(permission));
    return customer.permissions;
  },
};

/** Controls of the demo bank for people and journey tests. The app doesn't use them. */
export function control(world: World, reset: () => void, order: Order, response: ServerResponse): void {
  const { method, name, body } = order;
  if (method === 'GET' && name === 'panel.js') {
    response.writeHead(200, { 'Content-Type': 'text/javascript; charset=utf-8' });
    response.end(readFileSync(join(__dirname, 'panel.js')));
    return;
  }
  const send = (status: number, answer: unknown) => {
    response.writeHead(status, { 'Content-Type': 'application/json' });
    response.end(JSON.stringify(answer ?? {}));
  };
  if (method === 'POST' && name === 'reset') {
    reset();
    return send(200, {});
  }
  const act = controls[`${method} ${name}`];
  if (!act) return send(404, { message: `There is no control ${method} ${name}.` });
  try {
    send(200, act(world, body.length ? (JSON.parse(body.toString('utf8')) as Body) : {}));
  } catch (error) {
    if (!(error instanceof TypeError || error instanceof SyntaxError)) throw error;
    send(400, { message: error.message });
  }
}
