/*
 * Runs the real page server through serve twice, first at a port that is taken, then at the same
 * port once it is free. The port reaches it by PORT and the device by the command line. Replacing
 * process.exit keeps the test runner alive and records the codes that the command would end with.
 */
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';

// The packages are there, or there would be no test.
vi.mock('./tools.mjs', async (load) => ({ ...(await load<object>()), installPackages: () => undefined }));
/**
 * The cast to string keeps TypeScript from looking for types of the module.
 */
const { serve } = await import('./serve.mjs' as string);

it('serves at the port that its host names, as what was asked for, and ends when its host says so', async () => {
  const build = mkdtempSync(join(tmpdir(), 'vantor-serve-'));
  writeFileSync(join(build, 'index.html'), '<head></head><div id="root"></div>');
  const other = createServer().listen(0);
  await once(other, 'listening');
  const { port } = other.address() as AddressInfo;
  vi.stubEnv('PORT', String(port));
  vi.spyOn(process, 'argv', 'get').mockReturnValue(['node', 'start.mjs', '--device', 'ios']);
  const exit = vi.spyOn(process, 'exit').mockImplementation((() => undefined) as never);

  const prepare = vi.fn(async () => ['--build', build]);
  await serve(prepare);
  // Whoever watches over it learns that the port was taken.
  await vi.waitFor(() => expect(exit.mock.calls).toEqual([[1]]), 20000);
  other.close();
  await serve(prepare);
  expect(prepare).toHaveBeenCalledWith('ios');
  const page = () => fetch(`http://127.0.0.1:${port}/`).then((reply) => reply.text());
  await vi.waitFor(async () => expect(await page()).toContain('__SETTINGS__'), { timeout: 20000, interval: 200 });
  expect(await page()).not.toContain('__CONFIG__');
  // Calls the handlers in this process without a real signal; they pass it to the server, whose
  // end gives exit code 0.
  process.emit('SIGHUP');
  await vi.waitFor(() => expect(exit.mock.calls).toEqual([[1], [0]]), 20000);
  await expect(page()).rejects.toThrow();
  vi.restoreAllMocks();
  rmSync(build, { recursive: true });
}, 90000);
