import { fork } from 'node:child_process';
import { join, resolve } from 'node:path';

const root = join(__dirname, '..');

/** Serves a build with a demo back end of its own, on a free port. */
export async function startServer(device = '', ...options: string[]) {
  const build = resolve(root, process.env.VANTOR_DIST ?? 'dist', device ? `phone-${device}` : 'web');
  const given = ['--port', '0', '--control', '--build', build, ...(device ? ['--device', device] : []), ...options];
  const child = fork(join(root, 'web/main.ts'), given, {
    execArgv: ['--import', 'tsx'],
    // The demo takes whoever shares its clock for a visitor from home.
    env: { ...process.env, TZ: 'UTC' },
    stdio: ['ignore', 'ignore', 'inherit', 'ipc'],
  });
  const port = await new Promise<number>((resolve, reject) => {
    child.once('message', (message: { port: number }) => resolve(message.port));
    child.once('exit', (code) => reject(new Error(`The server ended with ${code}.`)));
  });
  return { origin: `http://localhost:${port}`, stop: () => child.kill() };
}
