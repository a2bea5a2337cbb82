/*
 * Exercises the helpers of `tools.mjs` against real files and real processes instead of mocks.
 * `fingerprint` and `run` are called directly, while calls that work on a whole project, or that
 * end their process by failing, run in a second Node through `--eval`. The project tests copy
 * `scripts` into a temporary folder and start the child there, so the relative import loads the
 * copy. What a child did is read from its exit status, its output or a file that it leaves behind.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { delimiter, join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { expect, it } from 'vitest';

/**
 * The cast makes the specifier a plain `string`, so TypeScript doesn't look for types of the
 * `.mjs` module and the three names are `any`.
 */
const { fingerprint, root, run } = await import('./tools.mjs' as string);

it('a build is made anew whenever something that it is made of has changed, and only then', () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantor-sources-'));
  const write = (name: string, text: string) => writeFileSync(join(folder, name), text);
  const paths = [relative(root, folder), relative(root, join(folder, 'lock.json'))];
  const seen = new Set<string>();
  // The left size is read before `add` runs, so the answer is true just when the fingerprint was
  // not in the set: 0 < 1 at the first call, 1 < 1 at the same one again. Each call also remembers
  // its fingerprint, so the order of the calls matters.
  const isNew = (device = '') => seen.size < seen.add(fingerprint(paths, device)).size;
  mkdirSync(join(folder, 'screens'));
  write('screens/home.ts', 'one');
  write('lock.json', '{}');
  expect([isNew(), isNew(), isNew('android')]).toEqual([true, false, true]);
  write('screens/home.ts', 'two');
  expect(isNew()).toBe(true);
  // The text stays "two"; a fingerprint made of contents alone would miss this.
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
  // A process that a signal ends has no exit code, which is where the `null` in the second message
  // comes from.
  await expect(run(process.execPath, ['--eval', script], { quiet: true })).rejects.toThrow(why);
  expect(await run(process.execPath, ['--eval', 'console.log("fine")'], { quiet: true })).toBe('fine\n');
});

it('a command ends with what its step has said, and not with where that was started', () => {
  const tools = JSON.stringify(pathToFileURL(join(root, 'scripts/tools.mjs')).href);
  // Two processes deep: the inner one fails with a ReferenceError, and the outer one has no
  // `catch`, so the rejection of `run` ends it with status 1. The address is put in as JSON to
  // become a quoted literal.
  const command = `const { run } = await import(${tools}); await run(process.execPath, ['--eval', 'fail()'], { quiet: true });`;
  const { status, stderr } = spawnSync(process.execPath, ['--input-type=module', '--eval', command], { encoding: 'utf8' });
  expect(status).toBe(1);
  expect(stderr).toContain('fail is not defined');
  expect(stderr).not.toContain('tools.mjs');
});

it('packages are installed when there are none, for another lock, and when one that a command needs was taken away', () => {
  const project = mkdtempSync(join(tmpdir(), 'vantor-project-'));
  // The mode is for the `npm` script below, which has to be executable; for the other files it
  // makes no difference.
  const write = (name: string, text: string) => writeFileSync(join(project, name), text, { mode: 0o755 });
  const lock = (packages: object) => JSON.stringify({ packages: { '': {}, ...packages } });
  const app = { 'node_modules/app': { version: '1.0.0' }, 'node_modules/only-on-macs': { version: '1.0.0', optional: true } };
  const tool = (version: string) => ({ 'node_modules/tool': { version, dev: true } });
  cpSync(join(root, 'scripts'), join(project, 'scripts'), { recursive: true });
  write('package.json', JSON.stringify({ engines: { node: '>=20.0.0' } }));
  write('package-lock.json', lock({ ...app, ...tool('1.0.0') }));
  // In npm's place: it notes that it was told to install, and brings the tool.
  write(
    'npm',
    `#!/bin/sh
[ "$1" = ci ] || exit 0
echo "$1" >> asked
mkdir -p node_modules/tool
echo '{"bin":"tool.js"}' > node_modules/tool/package.json
touch node_modules/tool/tool.js
cp package-lock.json node_modules/.package-lock.json`,
  );
  /** How often that was by then. */
  const after = (call: string) => {
    const script = `import * as tools from './scripts/tools.mjs'; await tools.${call};`;
    // The project's folder comes first in the path, so its `npm` is found before the real one.
    const env = { ...process.env, PATH: `${project}${delimiter}${process.env.PATH}` };
    expect(spawnSync(process.execPath, ['--input-type=module', '--eval', script], { cwd: project, env }).status).toBe(0);
    // One line is added to `asked` for each `ci`, and the file is not emptied between calls, so
    // the numbers are running totals.
    return readFileSync(join(project, 'asked'), 'utf8').trim().split('\n').length;
  };
  // The first call installs; the second finds the lock that the script copied into `node_modules`,
  // and the third finds the tool in place.
  expect([after('installPackages()'), after('installPackages()'), after("runTool('tool', [])")]).toEqual([1, 1, 1]);
  write('package-lock.json', lock({ ...app, ...tool('1.0.1') }));
  expect(after('installPackages()')).toBe(2);
  // As a server has them that only serves.
  rmSync(join(project, 'node_modules/tool'), { recursive: true });
  // This installed lock lacks both the `dev` tool and the optional package. `installPackages` is
  // content with that and the total stays 2, but `runTool` needs the tool itself and brings it to
  // 3.
  write('node_modules/.package-lock.json', lock({ 'node_modules/app': { version: '1.0.0' } }));
  expect([after('installPackages()'), after("runTool('tool', [])")]).toEqual([2, 3]);
  rmSync(project, { recursive: true });
});

it.each(['utf8', 'utf16le'] as const)('a file of settings counts from its first line on, as Windows saves it in %s', (encoding) => {
  const project = mkdtempSync(join(tmpdir(), 'vantor-settings-'));
  cpSync(join(root, 'scripts'), join(project, 'scripts'), { recursive: true });
  writeFileSync(join(project, 'package.json'), JSON.stringify({ engines: { node: '>=20.0.0' } }));
  // The byte order mark stands right before the first name. If it were read as part of it,
  // `VANTOR_PLAYER_HOST` would stay unset.
  writeFileSync(join(project, '.env'), Buffer.from('\uFEFFVANTOR_PLAYER_HOST=player.example\r\nVANTOR_OTHER=file\r\n', encoding));
  const script = `import { loadSettings } from './scripts/tools.mjs'; loadSettings(); console.log(process.env.VANTOR_PLAYER_HOST, process.env.VANTOR_OTHER);`;
  const env = { ...process.env, VANTOR_OTHER: 'terminal' };
  const { stdout, stderr } = spawnSync(process.execPath, ['--input-type=module', '--eval', script], {
    cwd: project,
    env,
    encoding: 'utf8',
  });
  expect([stdout, stderr]).toEqual(['https://player.example terminal\n', '']);
  rmSync(project, { recursive: true });
});
