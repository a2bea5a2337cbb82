import { spawn } from 'node:child_process';
import { createServer } from 'node:net';
import { parseArgs } from 'node:util';
import { bin, installPackages, loadSettings, realBackEnd, root, say } from './tools.mjs';

const { values } = parseArgs({ options: { port: { type: 'string' }, device: { type: 'string' }, api: { type: 'string' } } });

const freePort = () =>
  new Promise((resolve) => {
    const probe = createServer().listen(0, () => {
      const { port } = probe.address();
      probe.close(() => resolve(port));
    });
  });

loadSettings();
installPackages();
const bundler = String(await freePort());
const env = { ...process.env, EXPO_NO_TELEMETRY: '1', ...(values.device && { EXPO_PUBLIC_DEVICE: values.device }) };
const children = [spawn(bin('expo'), ['start', '--port', bundler], { cwd: root, env, stdio: ['ignore', 'inherit', 'inherit'] })];

say('Waiting for the bundler');
while (!(await fetch(`http://127.0.0.1:${bundler}/status`).then((reply) => reply.ok, () => false))) {
  await new Promise((resolve) => setTimeout(resolve, 300));
}
const given = Object.entries({ api: realBackEnd(), ...values }).flatMap(([name, value]) => (value ? [`--${name}`, value] : []));
children.push(spawn(bin('tsx'), ['web/main.ts', '--bundler', bundler, ...given], { cwd: root, stdio: 'inherit' }));

const stop = () => children.forEach((child) => child.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of children) child.on('close', stop);
