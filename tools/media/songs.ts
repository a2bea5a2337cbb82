/*
 * Walks the albums, has each wanted track composed as sound, writes it to a scratch wave file and
 * lets ffmpeg turn that into an .m4a in the given folder.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { albums } from '../../demo/catalogue/albums';
import { ffmpeg } from './ffmpeg';
import { writeWave } from './sound/instruments';
import { compose } from './sound/songs';

/** Plays every track of the catalogue's albums. */
export function makeSongs(folder: string, isWanted: (name: string) => boolean): void {
  mkdirSync(folder, { recursive: true });
  const scratch = mkdtempSync(join(tmpdir(), 'songs-'));
  for (const { art, tracks } of albums) {
    tracks.forEach(([, , seconds], index) => {
      const name = `${art}-${index + 1}`;
      if (!isWanted(`songs/${name}`)) return;
      // Every track overwrites the same wave, so ffmpeg has to be done with it before the next
      // one.
      const wave = join(scratch, 'song.wav');
      writeWave(wave, compose(art, index + 1, seconds));
      ffmpeg(['-i', wave, '-ar', '24000', '-c:a', 'aac', '-b:a', '28k', '-movflags', '+faststart', join(folder, `${name}.m4a`)]);
    });
  }
  rmSync(scratch, { recursive: true });
}
