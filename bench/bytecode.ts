import { spawnSync } from 'node:child_process';
import { readdirSync, rmSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';

const COMPILERS: Readonly<Partial<Record<NodeJS.Platform, string>>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
};

function run(root: string, command: string, args: readonly string[]): void {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
  const { status, stderr } = spawnSync(command, args, { cwd: root, encoding: 'utf8', env });
  if (status !== 0) throw new Error(`The bundle could not be compiled.\n${stderr}`);
}

/** Size in bytes of the code that a phone reads at each start. Like Gradle's builds it isn't minified. */
export function measureBytecode(root: string): number {
  const output = join(root, 'dist', 'bytecode');
  rmSync(output, { recursive: true, force: true });
  const expo = join(root, 'node_modules', 'expo', 'bin', 'cli');
  const plain = ['--no-bytecode', '--no-minify'];
  run(root, process.execPath, [expo, 'export', '--platform', 'android', ...plain, '--output-dir', output]);
  const scripts = join(output, '_expo', 'static', 'js', 'android');
  const [script = ''] = readdirSync(scripts);
  const compiler = join(
    dirname(require.resolve('hermes-compiler/package.json')),
    'hermesc',
    COMPILERS[process.platform] ?? '',
  );
  const bytecode = join(output, 'app.hbc');
  const source = join(scripts, script);
  run(root, compiler, ['-w', '-emit-binary', '-O', '-output-source-map', '-out', bytecode, source]);
  return statSync(bytecode).size;
}
