/*
 * Runs takeTurn in Node processes of their own, since it blocks its thread while it waits. TMPDIR
 * gives each test a fresh folder for the file that marks a turn.
 */
import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, readdirSync, readFileSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';

// The second name holds an id that is running, this test's own, with a start that isn't its own,
// so the id alone would make the command wait.
it.each([
  ['a command that found the disk full', ''],
  ['the same container before it was started again', `${process.pid} 1`],
])('nobody waits for what %s has left behind', (_who, name) => {
  const folder = mkdtempSync(join(tmpdir(), 'vantor-turn-'));
  const command = `import { takeTurn } from ${JSON.stringify(join(__dirname, 'takeTurn.mjs'))}; takeTurn('build');`;
  const take = () =>
    spawnSync(process.execPath, ['--input-type=module', '--eval', command], { env: { ...process.env, TMPDIR: folder }, timeout: 5000 })
      .status;
  // The command never calls what takeTurn returns, so its file stays behind to be overwritten
  // below.
  expect(take()).toBe(0);
  const [left] = readdirSync(folder);
  writeFileSync(join(folder, left!), name);
  // An empty file counts as left behind only after a second.
  utimesSync(join(folder, left!), 0, 0);
  expect(take()).toBe(0);
  rmSync(folder, { recursive: true });
});

it('of two commands that make the same the second waits for the first', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantor-turn-'));
  const log = join(folder, 'log');
  const command = `import { takeTurn } from ${JSON.stringify(join(__dirname, 'takeTurn.mjs'))};
    import { appendFileSync } from 'node:fs';
    const end = takeTurn('build');
    appendFileSync(${JSON.stringify(log)}, 'begins ');
    setTimeout(() => { appendFileSync(${JSON.stringify(log)}, 'ends '); end(); }, 500);`;
  const start = () => spawn(process.execPath, ['--input-type=module', '--eval', command], { env: { ...process.env, TMPDIR: folder } });
  // Either may come first; overlapping turns would log "begins begins".
  await Promise.all([start(), start()].map((made) => once(made, 'exit')));
  expect(readFileSync(log, 'utf8')).toBe('begins ends begins ends ');
  rmSync(folder, { recursive: true });
});
