/*
 * Checks the door for tests from two sides: over a real server, that it opens by its setting and
 * not otherwise, and directly, that its logs drop the oldest notes when they are full.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, it } from 'vitest';
import { Control } from './control';
import { createDemo } from './server';
import { tinySeed } from './tinySeed';

// The viewer's request goes first, so that an open door has something to tell.
it.each([true, false])('opens the door for tests by its setting alone: %s', async (control) => {
  const demo = createDemo({ seed: tinySeed, control });
  const server = createServer((request, response) => void demo.handle(request, response)).listen(0, '127.0.0.1');
  await new Promise((resolve) => server.once('listening', resolve));
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
  await fetch(`${address}/api/channels`, { headers: { authorization: 'a viewer' } });
  const reply = await fetch(`${address}/__demo/requests`);
  expect([reply.status, (await reply.text()).includes('a viewer')]).toEqual(control ? [200, true] : [404, false]);
  // Connections that `fetch` keeps alive would hold the server open.
  server.close().closeAllConnections();
});

it('keeps the newest of what visitors let it note, for as long as that has room', () => {
  const control = new Control({} as never, {} as never);
  // Three notes of about 400,000 letters pass the limit of 1,000,000, so the first one goes.
  for (const visitor of ['first', 'second', 'last']) control.refuse(`${visitor} ${'x'.repeat(400_000)}`);
  for (let count = 0; count < 6000; count += 1) control.log({ path: String(count) } as never);
  const told = (door: string) => control.handle('GET', door, undefined).body as string[];
  expect(told('refusals').map((why) => why.split(' ')[0])).toEqual(['second', 'last']);
  expect(told('requests')).toHaveLength(5000);
});
