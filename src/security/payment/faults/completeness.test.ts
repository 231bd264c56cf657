import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { Apis } from '#/network/Apis';
import { Command } from '#/network/Command';
import { Networking } from '#/network/Networking';
import { Services } from '#/network/Services';

/** The paths of all operations that the files in `operations/` test. They are only collected here, not tested. */
function readTested(): ReadonlySet<string> {
  const tested = new Set<string>();
  const collect = (operations: object) => Object.keys(operations).forEach((path) => tested.add(path));
  jest.doMock('./testOperations', () => ({ testOperations: collect, testOperationsBeforeLogin: collect }));
  const files = readdirSync(join(__dirname, 'operations')).filter((name) => name.endsWith('.test.ts'));
  for (const file of files) require(`./operations/${file}`);
  return tested;
}

type Operation = (params: object) => unknown;

const findOperations = (tree: object): readonly Operation[] =>
  Object.values(tree).flatMap((entry: object) =>
    typeof entry === 'function' ? [entry as Operation] : findOperations(entry),
  );

test('every operation of the bank that can’t be undone is tested', async () => {
  const commands: string[] = [];
  let latest = '';
  const note = async (path: string) => {
    latest = path;
    throw new Error('Nothing is sent.');
  };
  const spies = [
    jest.spyOn(Networking, 'get').mockImplementation(note),
    jest.spyOn(Networking, 'post').mockImplementation(note),
  ];
  // Some operations choose their path by these parameters.
  const params = {
    action: 'givebackCheque',
    serviceType: 'UNBLOCK_CARD',
    transferType: 'cardToCard',
    billList: [],
    activateSms: {},
    issueCard: {},
  };
  for (const operation of findOperations({ ...Services, ...Apis })) {
    const written = operation(params);
    if (written instanceof Command) {
      await written.carryOut();
      commands.push(latest);
    } else await Promise.resolve(written).catch(() => undefined);
  }
  for (const spy of spies) spy.mockRestore();
  const tested = readTested();
  expect(commands.length).toBeGreaterThan(80);
  expect(commands.filter((path) => !tested.has(path))).toEqual([]);
});
