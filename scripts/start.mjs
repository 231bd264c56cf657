import { prepare, root } from './setup.mjs';
import { spawn } from 'node:child_process';

prepare();
const [script = 'serve'] = process.argv.slice(2);
const server = spawn(process.execPath, ['--import', 'tsx', `scripts/${script}.ts`], {
  cwd: root,
  stdio: 'inherit',
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('exit', (code) => process.exit(code ?? 0));
