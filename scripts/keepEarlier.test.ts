/*
 * Tests which files keepEarlier carries from a replaced build into the new one, by their age on
 * disk.
 */
import { mkdirSync, mkdtempSync, readdirSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, it } from 'vitest';

const { keepEarlier } = await import('./keepEarlier.mjs' as string);

it('keeps what a build replaces for a week from then on, however old it was', () => {
  const folder = mkdtempSync(join(tmpdir(), 'vantor-builds-'));
  // Gives the file an age in days. `utimesSync` takes seconds, hence the division by 1000.
  const write = (path: string, days: number) => {
    mkdirSync(join(folder, path, '..'), { recursive: true });
    writeFileSync(join(folder, path), path);
    const time = Date.now() / 1000 - days * 24 * 3600;
    utimesSync(join(folder, path), time, time);
  };
  // Ninety days old, but in use until now: its week begins with this build, so it stays.
  write('old/assets/shown-for-months.js', 90);
  write('old/assets/same.js', 90);
  // Files in `earlier` keep their time, so the week runs on: eight days are too many, six are not.
  write('old/earlier/last-week.js', 8);
  write('old/earlier/this-week.js', 6);
  write('new/assets/same.js', 0);
  keepEarlier(join(folder, 'old'), join(folder, 'new'));
  expect(readdirSync(join(folder, 'new/earlier')).sort()).toEqual(['shown-for-months.js', 'this-week.js']);
  rmSync(folder, { recursive: true });
});
