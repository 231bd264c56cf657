import { spawn } from 'node:child_process';
import { existsSync, readFileSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { findBrowser } from './browser.mjs';
import { fail, prepare, root } from './setup.mjs';

prepare();
try {
  findBrowser();
} catch (error) {
  fail(error.message);
}

const bin = (name) => join(root, 'node_modules', '.bin', name);
const results = join(tmpdir(), `unit-tests-${process.pid}.json`);

/** Runs one command; its output is shown when it has ended, so that steps side by side don't mix. */
function step(title, command, args, count = () => undefined) {
  return new Promise((resolve) => {
    const started = Date.now();
    const child = spawn(command, args, { cwd: root, env: { ...process.env, FORCE_COLOR: '0' } });
    let output = '';
    child.stdout.on('data', (data) => (output += data));
    child.stderr.on('data', (data) => (output += data));
    child.on('error', (error) => (output += error.message));
    child.on('close', (code) => {
      const counted = count(output) ?? { passed: code === 0 ? 1 : 0, failed: 0 };
      // A runner that fails without a failed test of its own has still failed.
      const failed = code !== 0 && counted.failed === 0 ? 1 : counted.failed;
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`\n== ${title}: ${failed ? 'failed' : 'passed'} (${seconds} s)`);
      if (failed) console.log(output.trim());
      resolve({ passed: counted.passed, failed });
    });
  });
}

const unitTests = () => {
  if (!existsSync(results)) return undefined;
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(results, 'utf8'));
  rmSync(results);
  return { passed: numPassedTests, failed: numFailedTests };
};

const journeyFiles = readdirSync(join(root, 'journeys'))
  .filter((name) => name.endsWith('.test.ts'))
  .map((name) => join('journeys', name));

/** Four journeys run side by side; only those named, when names are given, one after the other. */
async function playJourneys(names) {
  let failedNames = [];
  const count = (output) => {
    const number = (word) => Number(new RegExp(`^# ${word} (\\d+)$`, 'm').exec(output)?.[1] ?? 0);
    failedNames = [...output.matchAll(/^not ok \d+ - (.+)$/gm)].map(([, name]) => name.replaceAll('\\', ''));
    return { passed: number('pass'), failed: number('fail') };
  };
  const only = names?.map((name) => `--test-name-pattern=^${name.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&')}$`);
  const outcome = await step(
    names ? 'Failed journeys, alone' : 'Journeys',
    process.execPath,
    [
      ...['--import', 'tsx', '--test', '--test-reporter', 'tap'],
      ...['--test-concurrency', names ? '1' : '4', ...(only ?? []), ...journeyFiles],
    ],
    count,
  );
  return { ...outcome, failedNames };
}

/** A busy machine can make a page too slow for its customer, so the few that failed beside others play again. */
const MOST_REPEATED = 6;
async function playAndRepeat() {
  const first = await playJourneys();
  const { passed, failed, failedNames } = first;
  if (failed === 0 || failed > MOST_REPEATED || failedNames.length !== failed) return first;
  console.log(`\nPlayed again alone: ${failedNames.join('; ')}`);
  const second = await playJourneys(failedNames);
  return { passed: passed + failed - second.failed, failed: second.failed };
}

const outcomes = [
  ...(await Promise.all([
    step('Types', bin('tsc'), ['--noEmit', '-p', '.']),
    step('Lint', bin('eslint'), ['.', '--max-warnings', '0']),
    step('Format', bin('prettier'), ['--check', '--log-level', 'warn', '.']),
    step('Import circles and rooms', bin('tsx'), ['scripts/checkImports.ts']),
    step('Page', bin('tsx'), ['scripts/buildPageNow.ts']),
  ])),
  await step(
    'Unit and component tests',
    bin('jest'),
    ['--json', '--outputFile', results, '--silent'],
    unitTests,
  ),
  await playAndRepeat(),
];
const sum = (key) => outcomes.reduce((total, outcome) => total + outcome[key], 0);
console.log(`\n${sum('passed')} passed, ${sum('failed')} failed`);
process.exitCode = sum('failed') ? 1 : 0;
