import { spawnSync } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { linkShared } from './reference';

/** What phones load of libraries, by the very names that the app imports: some have nothing in their index. */
function listLibraries(root: string): string[] {
  const { dependencies } = JSON.parse(readFileSync(join(root, 'package.json'), 'utf8')) as {
    dependencies: object;
  };
  const names = Object.keys(dependencies);
  const files = readdirSync(join(root, 'src'), { recursive: true, encoding: 'utf8' })
    .filter((name) => /\.(js|tsx?)$/.test(name) && !/\.(web|test|d)\.|__mocks__/.test(name))
    .map((name) => readFileSync(join(root, 'src', name), 'utf8'));
  const imports = files.flatMap((code) => [...code.matchAll(/^import (?!type\b)[^;]*?'([^'.#][^']*)';/gm)]);
  const used = new Set(imports.map(([, name = '']) => name));
  return [...used].filter((path) => names.some((name) => `${path}/`.startsWith(`${name}/`))).sort();
}

/** An app that loads the same libraries, and has one screen with nothing on it. */
function writeEmptyApp(root: string): string {
  const folder = join(root, 'dist', 'empty-phone-app');
  mkdirSync(folder, { recursive: true });
  const files = {
    'package.json': JSON.stringify({ name: 'empty', main: 'index.js', private: true }),
    'app.json': JSON.stringify({ expo: { name: 'Empty', slug: 'empty' } }),
    'index.js': [
      ...listLibraries(root).map((name) => `import '${name}';`),
      `import { AppRegistry, View } from 'react-native';`,
      `AppRegistry.registerComponent('main', () => View);`,
    ].join('\n'),
  };
  for (const [name, content] of Object.entries(files)) writeFileSync(join(folder, name), content);
  linkShared(root, folder);
  return folder;
}

function compile(root: string, folder: string): number {
  const output = join(root, 'dist', 'bytecode');
  rmSync(output, { recursive: true, force: true });
  const { status, stderr } = spawnSync(
    process.execPath,
    [
      join(root, 'node_modules', 'expo', 'bin', 'cli'),
      'export',
      '--platform',
      'android',
      // Without names for debuggers, as releases are.
      '--source-maps',
      '--output-dir',
      output,
    ],
    {
      cwd: folder,
      encoding: 'utf8',
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    },
  );
  if (status !== 0) throw new Error(`The bundle could not be compiled.\n${stderr}`);
  return readdirSync(output, { recursive: true, encoding: 'utf8' })
    .filter((name) => name.endsWith('.hbc'))
    .reduce((sum, name) => sum + statSync(join(output, name)).size, 0);
}

/** Bytes that a phone reads at each start, for the app and for one that does nothing. */
export const measureBytecode = (root: string) => ({
  app: compile(root, root),
  empty: compile(root, writeEmptyApp(root)),
});
