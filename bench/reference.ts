import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, symlinkSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FILES = {
  'package.json': JSON.stringify({ name: 'reference', main: 'index.js', private: true }),
  'app.json': JSON.stringify({ expo: { name: 'Reference', slug: 'reference', web: { bundler: 'metro' } } }),
  'index.js': `import { AppRegistry, Text } from 'react-native';
const Word = () => <Text>Word</Text>;
AppRegistry.registerComponent('main', () => Word);
AppRegistry.runApplication('main', { rootTag: document.getElementById('root') });
`,
};

/**
 * Builds a page with one word on it, made with the same framework as the app, and returns its folder. The app's start
 * is compared with the start of this page.
 */
export function buildReference(root: string): string {
  const folder = join(root, 'dist', 'reference');
  const page = join(folder, 'page');
  if (existsSync(join(page, 'index.html'))) return page;
  mkdirSync(folder, { recursive: true });
  for (const [name, content] of Object.entries(FILES)) writeFileSync(join(folder, name), content);
  for (const shared of ['node_modules', 'babel.config.js']) {
    if (!existsSync(join(folder, shared))) symlinkSync(join(root, shared), join(folder, shared));
  }
  const { status, stderr } = spawnSync(
    process.execPath,
    [join(root, 'node_modules', 'expo', 'bin', 'cli'), 'export', '--platform', 'web', '--output-dir', page],
    {
      cwd: folder,
      encoding: 'utf8',
      env: { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    },
  );
  if (status !== 0) throw new Error(`The reference page could not be built.\n${stderr}`);
  readFileSync(join(page, 'index.html'));
  return page;
}
