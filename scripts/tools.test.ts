import { spawnSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, it } from 'vitest';

const { fingerprint, root, run } = await import('./tools.mjs' as string);

it('a build is made anew whenever something that it is made of has changed, and only then', () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantor-sources-'));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  const paths = [relative(root, folder), relative(root, join(folder, 'lock.json'))];
  const seen = new Set<string>();
  const isNew = (device = '') => seen.size < seen.add(fingerprint(paths, device)).size;
  mkdirSync(join(folder, 'screens'));
  write('screens/home.ts', 'one');
  write('lock.json', '{}');
  expect([isNew(), isNew(), isNew('android')]).toEqual([true, false, true]);
  write('screens/home.ts', 'two');
  expect(isNew()).toBe(true);
  renameSync(join(folder, 'screens/home.ts'), join(folder, 'screens/start.ts'));
  expect(isNew()).toBe(true);
  write('screens/start.test.ts', 'a test');
  expect(isNew()).toBe(false);
  rmSync(folder, { recursive: true });
});

it.each([
  ['fails', 'console.error("why"); process.exit(3)', 'why'],
  ['is cut off', 'process.kill(process.pid, "SIGKILL")', 'ended with null'],
])('a step of a check that %s fails the check, and says why', async (_how, script, why) => {
  await expect(run(process.execPath, ['--eval', script], { quiet: true })).rejects.toThrow(why);
  expect(await run(process.execPath, ['--eval', 'console.log("fine")'], { quiet: true })).toBe('fine\n');
});

it('a command ends with what its step has said, and not with where that was started', () => {
  const tools = pathToFileURL(join(root, 'scripts/tools.mjs')).href;
  const command = `const { run } = await import('${tools}'); await run(process.execPath, ['--eval', 'fail()'], { quiet: true });`;
  const { status, stderr } = spawnSync(process.execPath, ['--input-type=module', '--eval', command], { encoding: 'utf8' });
  expect(status).toBe(1);
  expect(stderr).toContain('fail is not defined');
  expect(stderr).not.toContain('tools.mjs');
});
