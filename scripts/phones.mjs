// Compiles the bundles of both phones and generates both native projects, as far as that goes without SDKs.
import { mkdtempSync, rmSync, cpSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fail, prepare, root, run } from './setup.mjs';

prepare();
const work = mkdtempSync(join(tmpdir(), 'phones-'));
const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_GIT_STATUS: '1' };
const expo = join(root, 'node_modules', 'expo', 'bin', 'cli');
const generated = new Set(['node_modules', 'android', 'ios', 'dist', '.git', '.expo']);
try {
  const bundles = [
    'export',
    '--platform',
    'android',
    '--platform',
    'ios',
    '--output-dir',
    join(work, 'bundles'),
  ];
  if (run(process.execPath, [expo, ...bundles], { env }) !== 0) fail('The phone bundles could not be made.');
  const project = join(work, 'project');
  cpSync(root, project, { recursive: true, filter: (path) => !generated.has(path.slice(root.length + 1)) });
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'));
  for (const platform of ['android', 'ios']) {
    const prebuild = ['prebuild', '--no-install', '--platform', platform];
    if (run(process.execPath, [expo, ...prebuild], { env, cwd: project }) !== 0) {
      fail(`The ${platform} project could not be generated.`);
    }
  }
} finally {
  rmSync(work, { recursive: true, force: true });
}
