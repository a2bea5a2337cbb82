import { existsSync, linkSync, mkdirSync, readdirSync, statSync, utimesSync } from 'node:fs';
import { join } from 'node:path';

const WEEK = 7 * 24 * 3600 * 1000;

/**
 * Pages that are open at a release go on asking for the files that they were made with. These stay for a week after a
 * build has replaced them, in a folder beside the new ones.
 */
export function keepEarlier(replaced, fresh) {
  const now = new Date();
  const kept = join(fresh, 'earlier');
  mkdirSync(kept);
  for (const room of ['assets', 'earlier'].filter((room) => existsSync(join(replaced, room)))) {
    for (const name of readdirSync(join(replaced, room))) {
      const file = join(replaced, room, name);
      if (existsSync(join(fresh, 'assets', name)) || existsSync(join(kept, name))) continue;
      if (room === 'assets') utimesSync(file, now, now);
      if (now - statSync(file).mtime < WEEK) linkSync(file, join(kept, name));
    }
  }
}
