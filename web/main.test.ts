import { fork } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';

it('keeps connections for whoever stands in front, and ends when what was asked for has been sent', async () => {
  const build = mkdtempSync(join(tmpdir(), 'vantor-main-'));
  writeFileSync(join(build, 'index.html'), '<head></head><div id="root"></div>');
  const server = fork(join(__dirname, 'main.ts'), ['--port', '0', '--control', '--build', build], {
    execArgv: ['--import', 'tsx'],
    stdio: 'ignore',
  });
  const [{ port }] = (await once(server, 'message')) as [{ port: number }];
  const at = (path: string, init?: RequestInit) => fetch(`http://127.0.0.1:${port}${path}`, init);
  expect((await at('/')).headers.get('keep-alive')).toBe('timeout=65');

  const fault = { path: 'zemblo', delay: 1000 };
  await at('/__demo/faults', { method: 'POST', headers: { 'content-type': 'application/json' }, body: JSON.stringify(fault) });
  const page = at('/content/a/v-1-2');
  await expect.poll(async () => JSON.stringify(await (await at('/__demo/requests')).json())).toContain('zemblo');
  server.kill('SIGTERM');
  expect(await (await page).text()).toContain('__CONFIG__');
  expect(await once(server, 'exit')).toEqual([0, null]);
  rmSync(build, { recursive: true });
}, 30000);
