import { spawnSync } from 'node:child_process';
import { cpSync, mkdirSync, mkdtempSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { afterEach, beforeEach, expect, it } from 'vitest';

const { root } = await import('./tools.mjs' as string);

let project = '';
/**
 * Makes the folders on the way, so a test can name a file in a room that isn't there yet.
 */
const write = (name: string, text = '') => {
  mkdirSync(dirname(join(project, name)), { recursive: true });
  writeFileSync(join(project, name), text);
};
/**
 * The working directory is the temporary project, so the copied script runs and not the
 * repository's. `env` goes last and wins over what this process has.
 */
const command = (script: string, env = {}) =>
  spawnSync(process.execPath, [`scripts/${script}.mjs`], { cwd: project, env: { ...process.env, ...env }, encoding: 'utf8' });

beforeEach(() => {
  project = mkdtempSync(join(tmpdir(), 'vantor-checks-'));
  cpSync(join(root, 'scripts'), join(project, 'scripts'), { recursive: true });
  write('package.json', JSON.stringify({ engines: { node: '>=20.0.0' } }));
});
afterEach(() => rmSync(project, { recursive: true }));

it('a check that fails ends the command, after those beside it and before the next ones', () => {
  // Each step says that it was taken, and fails when it is told to.
  write(
    'scripts/tools.mjs',
    `export const root = process.cwd();
    export const [say, installPackages] = [() => undefined, () => undefined];
    export const runTool = async (name) => {
      console.log(name);
      if (process.env.FAILS === name) throw new Error(name + ' has found something');
    };
    export const run = async (_command, [script]) => runTool(script.split('/').at(-1));`,
  );
  write('scripts/buildWeb.mjs', `export const buildWeb = async () => undefined;`);
  write('scripts/chromium.mjs', `export const ensureChromium = async () => undefined;`);
  for (const platform of ['android', 'ios']) write(`dist/phones/_expo/static/js/${platform}/index.js`);
  write('dist/phones/android.hbc');
  // `FAILS` names the one step that is to fail; empty, it matches none. The steps come from the
  // printed lines.
  const check = (script: string, FAILS = '') => {
    const { status, stdout, stderr } = command(script, { FAILS });
    return { status, steps: stdout.split('\n'), said: stderr };
  };
  expect(check('test')).toMatchObject({
    status: 0,
    steps: expect.arrayContaining(['tsc', 'lint.mjs', 'expo', 'vitest', 'tsx', 'playwright']),
  });
  // In each row the first step fails, the second runs beside it and must still be taken, and the
  // third belongs to the next group and must not. With `lint.mjs` failing, `expo` is printed and
  // `vitest` is not.
  for (const [step, beside, next] of [
    ['lint.mjs', 'expo', 'vitest'],
    ['vitest', 'tsx', 'playwright'],
  ] as const) {
    const { status, steps, said } = check('test', step);
    expect([status, steps.includes(beside), steps.includes(next), said]).toEqual([
      1,
      true,
      false,
      expect.stringContaining(`${step} has found`),
    ]);
  }
  expect(check('test', 'playwright').status).not.toBe(0);
  // The first 0 is a run in which nothing fails. Then each of the four checks fails alone, and
  // each has to be enough for a 1.
  expect([check('lint').status, ...['oxlint', 'oxfmt', 'tsc', 'lintHouse.mjs'].map((step) => check('lint', step).status)]).toEqual([
    0, 1, 1, 1, 1,
  ]);
});

it('a room that reaches for what it may not have is refused', () => {
  // The temporary project has no packages of its own, and the copied scripts resolve theirs from
  // here. Removing the project takes away the link, not the folder behind it.
  symlinkSync(join(root, 'node_modules'), join(project, 'node_modules'), 'dir');
  // lintHouse reads these folders besides `src`, and reading one that doesn't exist would throw.
  for (const folder of ['web', 'demo/http', 'demo/hosted', 'demo/routes', 'demo/shop'])
    mkdirSync(join(project, folder), { recursive: true });
  const uses = (...names: string[]) => names.map((name) => `import '${name}';`).join('\n');
  // Each import here goes down, stays in its room, or joins `platform` and `base`, which may use
  // each other. Every file but `App.tsx`, a beginning, is imported by another, so none is idle.
  write('src/App.tsx', uses('./search/Screen', './rows/Row', './core/data'));
  write('src/search/Screen.ts', uses('../rows/Row', '../base/text', '../platform/device'));
  write('src/rows/Row.ts', uses('../core/data', './Card'));
  write('src/rows/Card.ts');
  write('src/core/data.ts');
  write('src/base/text.ts', uses('../platform/device'));
  write('src/platform/device.ts', uses('../base/text'));
  expect(command('lintHouse')).toMatchObject({ status: 0, stdout: '7 files keep to their floors\n' });

  // `rows` lies above `core`. The other path leaves `src`, so its room comes out as `..`.
  write('src/core/data.ts', uses('../rows/Card', '../../demo/server'));
  write('src/rows/Card.ts', `import { Modal } from 'react-native'; const isPhone = Platform.OS === 'ios';`);
  write('src/browse/Home.ts', `${uses('../search/Screen')} import { lazy } from 'react';`);
  // A room without a floor ends the check of its file, so this one is not also reported as
  // imported by nobody.
  write('src/cellar/wine.ts');
  write('web/words.ts', 'const WORDS: Record<string, string> = { a: "b" }; export const find = (word: string) => WORDS[word];');
  const { status, stderr } = command('lintHouse');
  // Sorted, because the faults come in the order in which the folders are read, with those about
  // tables after the rest.
  expect([status, stderr.trim().split('\n').sort()]).toEqual([
    1,
    [
      'src/browse/Home.ts imports from search, which lies beside browse: what both need belongs below them',
      'src/browse/Home.ts is imported by nobody',
      'src/browse/Home.ts keeps a file that failed to load for good by lazy(); take loadedPart',
      'src/cellar/wine.ts is in a room without a floor: name it in scripts/lintHouse.mjs',
      'src/core/data.ts imports from .., outside of the app: viewers would load it, too',
      'src/core/data.ts imports from rows, which lies above core',
      'src/rows/Card.ts asks for the device itself; ask src/platform',
      'src/rows/Card.ts opens a Modal of react-native; a Window goes with its screen',
      'web/words.ts looks words up in WORDS, a plain object; use a Map',
    ],
  ]);
});
