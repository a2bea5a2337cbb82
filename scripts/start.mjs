import { spawn } from 'node:child_process';
import { parseArgs } from 'node:util';
import { buildWeb } from './buildWeb.mjs';
import { bin, installPackages, loadSettings, realBackEnd, root, say } from './tools.mjs';

const { values } = parseArgs({
  options: { port: { type: 'string' }, device: { type: 'string' }, api: { type: 'string' } },
});
if (values.device && !['android', 'ios'].includes(values.device)) {
  console.error('--device takes "android" or "ios".');
  process.exit(2);
}

loadSettings();
installPackages();
const build = await buildWeb(values.device);
say('Starting');
const given = Object.entries({ api: realBackEnd(), ...values }).flatMap(([name, value]) => (value ? [`--${name}`, value] : []));
const server = spawn(bin('tsx'), ['web/main.ts', '--build', build, ...given], { cwd: root, stdio: 'inherit' });
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => server.kill(signal));
server.on('close', (code) => process.exit(code ?? 0));
