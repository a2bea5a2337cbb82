/*
 * Tests how buildWeb puts a new build in the place of the old one, without running the bundler.
 * `state` says what the sources are and which file the bundler makes of them, and the mocked tools
 * read it at each call. The folders are real ones in a temporary `dist`, so renaming and keeping
 * earlier files happen as in a release.
 */
import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, it, vi } from 'vitest';

/** What the sources are, and what the bundler makes of them; nothing when it fails. */
const state = vi.hoisted(() => ({ sources: 'one', makes: 'one.js' as string | undefined }));
const runTool = vi.hoisted(() => vi.fn());
// The rest of the module stays real. The device is part of the fingerprint, as in the real call,
// so a phone's build has a stamp of its own.
vi.mock('./tools.mjs', async (load) => ({
  ...(await load<object>()),
  say: () => undefined,
  fingerprint: (_paths: string[], device: string) => state.sources + device,
  runTool,
}));
const { buildWeb } = await import('./buildWeb.mjs' as string);

const dist = mkdtempSync(join(tmpdir(), 'vantor-dist-'));
afterEach(() => rmSync(dist, { recursive: true }));

it('a release takes the place of the one before once it is whole, and keeps what open pages still ask for', async () => {
  vi.stubEnv('VANTOR_DIST', dist);
  runTool.mockImplementation(async (_command: string, args: string[]) => {
    const folder = args[args.indexOf('--outDir') + 1]!;
    // The folder is made before the failure, so that a failed build leaves something half made to
    // clear away.
    mkdirSync(join(folder, 'assets'), { recursive: true });
    if (!state.makes) throw new Error('A mistake in the sources');
    writeFileSync(join(folder, 'assets', state.makes), state.makes);
  });
  const folder = join(dist, 'web');
  const files = () => ['assets', 'earlier'].map((room) => readdirSync(join(folder, room)));
  expect(await buildWeb()).toBe(folder);
  await buildWeb();
  // The second call finds the same fingerprint, `one`, in the stamp and returns before it reaches
  // the bundler.
  expect(runTool).toHaveBeenCalledTimes(1);

  Object.assign(state, { sources: 'two', makes: undefined });
  await expect(buildWeb()).rejects.toThrow('A mistake');
  // The failed build has not touched the one in place. `earlier` is empty because the first build
  // had none to replace.
  expect(files()).toEqual([['one.js'], []]);

  state.makes = 'two.js';
  await buildWeb();
  // `one.js` is not among the new assets, so it moves to `earlier`, where an open page can still
  // get it.
  expect(files()).toEqual([['two.js'], ['one.js']]);
  expect(readFileSync(join(folder, 'earlier/one.js'), 'utf8')).toBe('one.js');
  expect(await buildWeb('android')).toBe(join(dist, 'phone-android'));
  expect(runTool.mock.lastCall?.[1]).toEqual(expect.arrayContaining(['--mode', 'android']));
  // Nothing half made is left beside them.
  expect(readdirSync(dist).sort()).toEqual(['phone-android', 'web']);
});
