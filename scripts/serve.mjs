import { spawn } from 'node:child_process';
import { parseArgs } from 'node:util';
import { bin, installPackages, loadSettings, realBackEnd, root, say } from './tools.mjs';

/** Starts the page server with what the command was given and `prepare` adds, until it is told to end. */
export async function serve(prepare) {
  const { values } = parseArgs({ options: { port: { type: 'string' }, device: { type: 'string' }, api: { type: 'string' } } });
  if (values.device && !['android', 'ios'].includes(values.device)) {
    console.error('--device takes "android" or "ios".');
    process.exit(2);
  }
  loadSettings();
  installPackages();
  const prepared = await prepare(values.device);
  say('Starting');
  const given = Object.entries({ api: realBackEnd(), ...values }).flatMap(([name, value]) => (value ? [`--${name}`, value] : []));
  const server = spawn(bin('tsx'), ['web/main.ts', '--control', ...prepared, ...given], { cwd: root, stdio: 'inherit' });
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
  server.on('close', (code) => process.exit(code ?? 0));
}
