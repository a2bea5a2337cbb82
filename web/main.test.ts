/*
 * Runs main.ts as a process of its own and judges it from outside: by its answers over HTTP, its
 * error output and its exit code. Each server tells its port in a message to the parent, and the
 * tests wait for that before they ask anything. They cover a stop in the middle of a request,
 * taken ports, the domain used on this computer, and who may see the sources.
 */
import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { networkInterfaces, tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { expect, it, vi } from 'vitest';

/**
 * The `tsx` loader lets Node run the TypeScript file directly. Error output is piped so that a
 * test can read it, and the `ipc` channel carries the port.
 */
const start = (...options: string[]) =>
  fork(join(__dirname, 'main.ts'), options, { execArgv: ['--import', 'tsx'], stdio: ['ignore', 'ignore', 'pipe', 'ipc'] });
const portOf = async (server: ReturnType<typeof start>) => ((await once(server, 'message')) as [{ port: number }])[0].port;

it('keeps connections for whoever stands in front, and ends when what was asked for has been sent', async () => {
  const build = mkdtempSync(join(tmpdir(), 'vantor-main-'));
  writeFileSync(join(build, 'index.html'), '<head></head><div id="root"></div>');
  // Port 0 lets the system pick a free one, so tests don't collide.
  const server = start('--port', '0', '--control', '--build', build);
  const port = await portOf(server);
  const at = (path: string, init?: RequestInit) => fetch(`http://127.0.0.1:${port}${path}`, init);
  expect((await at('/')).headers.get('keep-alive')).toBe('timeout=65');

  // The delay of 1000 ms keeps the page's request open long enough for the signal to arrive in the
  // middle of it.
  const fault = { path: 'zemblo', delay: 1000 };
  await at('/__demo/faults', { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(fault) });
  const page = at('/content/a/v-1-2');
  // Waits until the slow request is on record. If the signal went out earlier, the page might not
  // have been asked for yet.
  await expect.poll(async () => JSON.stringify(await (await at('/__demo/requests')).json())).toContain('zemblo');
  server.kill('SIGTERM');
  const stopped = Date.now();
  expect(await (await page).text()).toContain('__CONFIG__');
  // Code 0 and no signal: the process ended by itself after the SIGTERM, and was not killed by it.
  expect(await once(server, 'exit')).toEqual([0, null]);
  // Connections that only wait for more keep nobody's next version from its port.
  expect(Date.now() - stopped).toBeLessThan(8000);
  rmSync(build, { recursive: true });
}, 30000);

it('takes the next port where one is taken, and says so of one that was asked for', async () => {
  // Neither names a port, so both want the same one and one of them has to move on.
  const servers = [start('--build', 'none'), start()];
  const ports = await Promise.all(servers.map(portOf));
  expect(ports[0]).not.toBe(ports[1]);
  // Nothing was built: whoever asks is not kept waiting.
  expect((await fetch(`http://127.0.0.1:${ports[0]}/`)).status).toBe(500);
  const late = start('--port', String(ports[0]));
  // Both waits start together: if the output were read to its end first, the exit could pass
  // before anyone listened for it.
  const [said, [code]] = await Promise.all([text(late.stderr!), once(late, 'exit')]);
  expect([said, code]).toEqual([expect.stringContaining(`Port ${ports[0]} is taken`), 1]);
  // Whoever has started it is gone.
  for (const server of servers) server.disconnect();
  // No signal was sent to these: the closed channel alone makes them end, with code 0.
  expect(await Promise.all(servers.map((server) => once(server, 'exit')))).toEqual([
    [0, null],
    [0, null],
  ]);
}, 30000);

it('has no domain of its own on this computer: it shows the app of the customer’s', async () => {
  const asked: string[] = [];
  // Notes each address asked for and answers with an empty record.
  const backEnd = createServer(({ url }, response) => void (asked.push(url!), response.end('{}')));
  await once(backEnd.listen(0, '127.0.0.1'), 'listening');
  vi.stubEnv('VANTOR_API_URL', `http://127.0.0.1:${(backEnd.address() as AddressInfo).port}/`);
  vi.stubEnv('VANTOR_DEFAULT_DOMAIN', 'lumen.example');
  const server = start('--port', '0', '--build', 'none');
  // The child got its copy of the environment when it was forked, so the stubs can go at once.
  vi.unstubAllEnvs();
  await fetch(`http://localhost:${await portOf(server)}/`, { headers: { accept: 'text/html' } });
  // The page was asked for at localhost, yet the back end hears the default domain, and is asked
  // just once.
  expect(asked).toEqual([expect.stringContaining('domain=lumen.example')]);
  server.kill();
  await once(server, 'exit');
  backEnd.close().closeAllConnections();
}, 30000);

it('shows the sources, while somebody works on them, to their own computer alone', async () => {
  const server = start('--port', '0', '--dev');
  const port = await portOf(server);
  // This computer's own address in its network, or undefined where it has none.
  const outside = Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal);
  const ask = (host: string, path: string) => fetch(`http://${host}:${port}${path}`, { headers: { accept: 'text/html' } });
  const page = await ask('127.0.0.1', '/');
  expect([page.status, await page.text()]).toEqual([200, expect.stringContaining('src="/src/startInBrowser.ts"')]);
  // Without such an address the list is empty and this check falls away. Otherwise the page and a
  // file of the project are both refused.
  for (const path of outside ? ['/', '/package.json'] : []) expect((await ask(outside!.address, path)).status).toBe(403);
  server.kill();
  await once(server, 'exit');
}, 60000);
