import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

const SOURCES = [
  'src',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  'scripts/buildPage.ts',
];
const KEPT_BUILDS = 12;

function fingerprint(root: string): string {
  const hash = createHash('sha1');
  const visit = (path: string): void => {
    const facts = statSync(path);
    if (facts.isDirectory()) {
      for (const name of readdirSync(path).sort()) visit(join(path, name));
    } else if (!/\.test\.tsx?$/.test(path)) {
      hash.update(`${path.slice(root.length)}|${facts.size}|${facts.mtimeMs}\n`);
    }
  };
  for (const source of SOURCES) visit(join(root, source));
  return hash.digest('hex').slice(0, 12);
}

function removeOldBuilds(builds: string): void {
  const byAge = readdirSync(builds)
    .map((name) => ({ path: join(builds, name), time: statSync(join(builds, name)).mtimeMs }))
    .sort((one, other) => other.time - one.time);
  for (const { path } of byAge.slice(KEPT_BUILDS)) rmSync(path, { recursive: true, force: true });
}

/**
 * Postpones what the first screen doesn't need. The page loads the code that its screens share after the first screen
 * is shown, and doesn't wait for the map's styles.
 */
function postpone(file: string): void {
  const html = readFileSync(file, 'utf8');
  const postponed = html
    .replace(
      /<script src="([^"]*__common[^"]*)" defer><\/script>/,
      '<meta name="shared-code" content="$1" />',
    )
    .replace(/<link rel="preload"[^>]*as="style">/, '')
    .replace(
      /<link rel="stylesheet" href="([^"]*maplibre[^"]*)">/,
      '<link rel="stylesheet" href="$1" media="not all">',
    );
  for (const sign of ['name="shared-code"', 'media="not all"']) {
    if (!postponed.includes(sign))
      throw new Error(`The page has nothing that could be postponed as ${sign}.`);
  }
  writeFileSync(file, postponed);
}

/**
 * Chromium compiles a script that begins with this line while it is still loading, and not during the customer's first
 * taps.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/** Marks the scripts that run at each start: the page's own, and the code that its screens share. */
function compileAhead(page: string): void {
  const html = readFileSync(join(page, 'index.html'), 'utf8');
  const scripts = [...html.matchAll(/"(\/_expo\/[^"]*\.js)"/g)].map(([, path = '']) => join(page, path));
  for (const script of scripts) writeFileSync(script, COMPILE_AHEAD + readFileSync(script, 'utf8'));
}

/**
 * Builds the browser page, unless there is a build of the same sources, and returns its folder. Each state of the
 * sources has a folder of its own, so a server can go on serving its page while a newer one is built.
 */
export function buildPage(root: string, log: (text: string) => void = console.log): string {
  const builds = join(root, 'dist', 'page');
  const page = join(builds, fingerprint(root));
  if (existsSync(page)) return page;
  log('Building the page…');
  mkdirSync(builds, { recursive: true });
  const work = join(builds, `unfinished-${process.pid}`);
  const result = spawnSync(
    process.execPath,
    [join(root, 'node_modules', 'expo', 'bin', 'cli'), 'export', '--platform', 'web', '--output-dir', work],
    {
      cwd: root,
      encoding: 'utf8',
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    },
  );
  if (result.status !== 0) {
    rmSync(work, { recursive: true, force: true });
    throw new Error(`The page could not be built.\n${result.stdout}\n${result.stderr}`);
  }
  postpone(join(work, 'index.html'));
  compileAhead(work);
  if (existsSync(page)) rmSync(work, { recursive: true });
  else renameSync(work, page);
  removeOldBuilds(builds);
  return page;
}
