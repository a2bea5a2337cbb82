import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join, relative } from 'node:path';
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

it('packages are installed when there are none, for another lock, and when one that a command needs was taken away', () => {
  const project = mkdtempSync(join(tmpdir(), 'vantor-project-'));
  const write = (name: string, text: string) => writeFileSync(join(project, name), text, { mode: 0o755 });
  cpSync(join(root, 'scripts'), join(project, 'scripts'), { recursive: true });
  mkdirSync(join(project, 'node_modules'));
  write('package.json', JSON.stringify({ engines: { node: '>=20.0.0' } }));
  write('package-lock.json', '{}');
  // In npm's place: it notes what it was asked for, and brings a tool.
  write(
    'npm',
    `#!/bin/sh
echo "$1" >> asked
[ "$1" = ci ] && mkdir -p node_modules/tool && echo '{"bin":"tool.js"}' > node_modules/tool/package.json && touch node_modules/tool/tool.js`,
  );
  const command = (call: string) => {
    const script = `import * as tools from './scripts/tools.mjs'; await tools.${call};`;
    const env = { ...process.env, PATH: `${project}${delimiter}${process.env.PATH}` };
    expect(spawnSync(process.execPath, ['--input-type=module', '--eval', script], { cwd: project, env }).status).toBe(0);
    return readFileSync(join(project, 'asked'), 'utf8').split('\n').filter(Boolean).length;
  };
  expect([command('installPackages()'), command('installPackages()'), command("runTool('tool', [])")]).toEqual([1, 1, 1]);
  write('package-lock.json', '{"version":2}');
  expect(command('installPackages()')).toBe(2);
  rmSync(join(project, 'node_modules/tool'), { recursive: true });
  expect([command('installPackages()'), command("runTool('tool', [])")]).toEqual([2, 3]);
  rmSync(project, { recursive: true });
});
