/*
 * Films the demo's videos and writes the HLS playlists that play them. Jobs are first collected
 * for moods, openings and upright films, and the playlists are written during that step, whether
 * or not their films are wanted; then several browser pages work through the jobs. Each job lets a
 * page draw frames and pipes them into ffmpeg together with composed music. A long film is only a
 * playlist: its own opening, followed by the shared parts of a mood as often as its length asks
 * for.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { seed } from '../../demo/catalogue';
import { clips } from '../../demo/catalogue/clips';
import { shortSeasons } from '../../demo/catalogue/episodes';
import type { Air, Shot } from './draw/shots';
import { ffmpeg } from './ffmpeg';
import { writeWave } from './sound/instruments';
import { compose } from './sound/songs';

const rate = 24;
const openingSeconds = 5;

/** What plays on after the title of a film: eight slow shots that all films of one mood share. */
const moods: Record<string, { music: string; shots: [scene: string, air: Air][] }> = {
  dusk: {
    music: 'slow-tide',
    shots: [['blue-hour', 'stars'], ['monsoon-letters', 'rain'], ['the-last-dhow-captain', 'dust'], ['lanterns-for-later', 'sparks'], ['the-salt-road', 'dust'], ['aakhri-panna', 'sparks'], ['city-of-steps', 'dust'], ['crane-country', 'none']],
  },
  night: {
    music: 'cold-monsoon',
    shots: [['the-ninth-platform', 'dust'], ['black-water', 'stars'], ['the-glass-forest', 'snow'], ['saturn-return', 'stars'], ['the-ocean-at-night', 'stars'], ['the-keeper-of-pamban', 'dust'], ['quiet-orbit', 'stars'], ['the-night-ferry', 'stars']],
  },
  bright: {
    music: 'courtyard-sessions',
    shots: [['kite-season', 'dust'], ['paper-boats', 'dust'], ['redline-ladakh', 'dust'], ['the-whale-next-door', 'none'], ['the-beekeeper-of-coorg', 'dust'], ['small-green-worlds', 'sparks'], ['tuk-tuk-to-the-moon', 'stars'], ['the-elephant-who-forgot', 'snow']],
  },
};
const shotSeconds = 5;
/**
 * Counts on eight shots in each mood, and must be a multiple of the length of a part: 40 seconds
 * give two parts of 20.
 */
const moodSeconds = shotSeconds * 8;
const partSeconds = 20;

/** Told as seldom as players allow: by default the clock takes as much room as the pictures. */
const asStream = ['-f', 'mpegts', '-pcr_period', '100', '-pat_period', '2', '-sdt_period', '10'];

interface Film {
  shots: Shot[];
  music: string;
  number: number;
  /** Higher is smaller and coarser. */
  crf?: number;
  /**
   * The last arguments for ffmpeg: options for the format, then the path of the file.
   */
  target: string[];
}

/** Films the shots one after the other and hands the pictures to ffmpeg as they come. */
async function film(page: Page, { shots, music, number, crf = 31, target }: Film): Promise<void> {
  const scratch = mkdtempSync(join(tmpdir(), 'film-'));
  const seconds = shots.reduce((sum, shot) => sum + shot.seconds, 0);
  // Two seconds more are composed than needed and then cut off: a film of 5 seconds asks for 7 and
  // keeps 220500 samples.
  writeWave(join(scratch, 'music.wav'), compose(music, number, seconds + 2).slice(0, Math.floor(seconds * 44100)));
  // The pictures arrive on standard input and the music from a file. A key picture comes every
  // five seconds and scene changes add none, which lets `moodJobs` cut at 20 seconds without
  // encoding again.
  const encoder = spawn(
    'ffmpeg',
    [
      '-loglevel', 'error', '-y', '-f', 'image2pipe', '-c:v', 'mjpeg', '-framerate', String(rate), '-i', '-', '-i', join(scratch, 'music.wav'),
      '-c:v', 'libx264', '-preset', 'slow', '-tune', 'animation', '-crf', String(crf), '-maxrate', '170k', '-bufsize', '340k', '-pix_fmt', 'yuv420p', '-g', String(rate * 5), '-sc_threshold', '0',
      '-c:a', 'aac', '-ar', '32000', '-ac', '1', '-b:a', '32k', '-t', String(seconds), '-map_metadata', '-1', '-fflags', '+bitexact', ...target,
    ],
    { stdio: ['pipe', 'inherit', 'inherit'] },
  );
  // Listens before the first picture is sent, so that the end of ffmpeg cannot pass unnoticed.
  const done = new Promise<void>((resolve, reject) => {
    encoder.on('close', (code) => (code === 0 ? resolve() : reject(new Error(`ffmpeg ended with ${code}`))));
  });
  for (const shot of shots) {
    // Asks for one second of frames at a time, which keeps each answer from the page small.
    // Lengths must be whole seconds: 2.5 would film three.
    for (let second = 0; second < shot.seconds; second += 1) {
      // The function runs in the browser and sees nothing of this module, so the shot and the rate
      // are handed over as arguments.
      const frames = await page.evaluate(([wanted, from, frameRate]) => window.studio.shoot(wanted, from, frameRate, frameRate), [shot, second, rate] as const);
      for (const frame of frames) {
        // A false result means that the pipe is full. Waiting until it drains stops frames from
        // piling up in memory while ffmpeg encodes.
        if (!encoder.stdin.write(Buffer.from(frame, 'base64'))) await new Promise((resolve) => encoder.stdin.once('drain', resolve));
      }
    }
  }
  // Tells ffmpeg that no more pictures follow; without it the wait below would not end. The music
  // file must stay until that wait is over.
  encoder.stdin.end();
  await done;
  rmSync(scratch, { recursive: true });
}

/**
 * No part may last longer than the target duration given here; the parts in use last 5, 12 and 20
 * seconds.
 */
const head = ['#EXTM3U', '#EXT-X-VERSION:3', `#EXT-X-TARGETDURATION:${partSeconds}`, '#EXT-X-PLAYLIST-TYPE:VOD'];

function write(file: string, lines: string[]): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, `${lines.join('\n')}\n`);
}

/** Both names of the list of renditions: with and without the protection that the demo does not have. */
function writeMaster(folder: string, height: number, resolution: string): void {
  const lines = ['#EXTM3U', `#EXT-X-STREAM-INF:BANDWIDTH=350000,RESOLUTION=${resolution},CODECS="avc1.64001e,mp4a.40.2"`, `${height}p/${height}p-plain.m3u8`];
  write(join(folder, 'playlist.m3u8'), lines);
  write(join(folder, 'playlist-plain.m3u8'), lines);
}

interface Stream {
  name: string;
  seconds: number;
}

/**
 * Takes the name out of each address: "/streams/the-orangery-47/hls/" gives "the-orangery-47".
 * Upright streams are left to `uprightJobs`, and a stream without a duration counts as three
 * hours.
 */
function streams(): Stream[] {
  return seed().content.flatMap(({ webhookResponse }) => {
    const name = /\/streams\/(.+)\/hls\//.exec(webhookResponse?.accessUrl ?? '')?.[1];
    return name && !name.startsWith('upright-') ? [{ name, seconds: webhookResponse?.duration ?? 3 * 3600 }] : [];
  });
}

/** A film of two hours is five seconds of its own and then the same forty seconds again and again. */
function writeStream(files: string, { name, seconds }: Stream, opening: string, mood: string): void {
  const folder = join(files, 'streams', name, 'hls');
  writeMaster(folder, 360, '640x360');
  // Leads from the folder 360p up through hls, the name and streams to the files. A name with a
  // slash in it would need more steps.
  const parts = '../../../../films';
  const lines = [...head, `#EXTINF:${openingSeconds},`, `${parts}/opening/${opening}.mpegts`];
  // Adds a round only while more than half of it is still needed, which brings the total within 20
  // seconds of the wanted length. Two hours, 7200 seconds, become 180 rounds and 7205 seconds.
  for (let at = openingSeconds; at + moodSeconds / 2 < seconds; at += moodSeconds) {
    // Each round plays the same files again, so their timestamps jump back; the tag tells the
    // player to expect that.
    lines.push('#EXT-X-DISCONTINUITY');
    for (let part = 0; part < moodSeconds / partSeconds; part += 1) lines.push(`#EXTINF:${partSeconds},`, `${parts}/${mood}${part}.mpegts`);
  }
  write(join(folder, '360p/360p-plain.m3u8'), [...lines, '#EXT-X-ENDLIST']);
}

/**
 * The length goes into a single entry, so it must not exceed the target duration in `head`. Only
 * the folder 480p holds a film, and the playlists of the other heights point across to it.
 */
function writeUpright(folder: string, seconds: number): void {
  writeMaster(folder, 480, '360x640');
  // One rendition stands for all that a viewer can choose.
  for (const height of [1080, 720, 480, 360]) {
    const part = height === 480 ? '480p.mpegts' : '../480p/480p.mpegts';
    write(join(folder, `${height}p/${height}p-plain.m3u8`), [...head, `#EXTINF:${seconds},`, part, '#EXT-X-ENDLIST']);
  }
}

/** Which mood a title goes on in, told by its trailer. */
function moodsByArt(): Map<string, string> {
  const { content, series } = seed();
  return new Map(
    [...content, ...series].flatMap(({ horizontalThumbnail, trailerUrl }) => {
      // A thumbnail "posters/blue-hour-h.webp" with a trailer "films/dusk.mp4" gives blue-hour the
      // mood dusk. Titles that lack either are left out, and a series replaces a content entry of
      // the same art.
      const art = /posters\/(.+)-h\.webp/.exec(horizontalThumbnail ?? '')?.[1];
      const mood = /films\/(.+)\.mp4/.exec(trailerUrl ?? '')?.[1];
      return art && mood ? [[art, mood] as const] : [];
    }),
  );
}

type Job = (page: Page) => Promise<void>;

/**
 * `isWanted` gets names relative to the folder of files, such as "films/dusk", and decides only
 * what is filmed.
 */
interface Order {
  files: string;
  isWanted: (name: string) => boolean;
}

function moodJobs({ files, isWanted }: Order): Job[] {
  return Object.entries(moods)
    .filter(([mood]) => isWanted(`films/${mood}`))
    .map(([mood, { music, shots }]) => async (page) => {
      // The whole film must be finished first, as the parts are cut from it.
      const whole = join(files, 'films', `${mood}.mp4`);
      await film(page, {
        shots: shots.map(([scene, air], index) => ({ scene, air, seconds: shotSeconds, back: index % 2 === 1 })),
        music,
        number: 5,
        target: ['-movflags', '+faststart', whole],
      });
      for (let part = 0; part < moodSeconds / partSeconds; part += 1) {
        const target = join(files, 'films', `${mood}${part}.mpegts`);
        // Copying can start only at a key picture, so the start of each part has to fall on one.
        ffmpeg(['-ss', String(part * partSeconds), '-i', whole, '-t', String(partSeconds), '-c', 'copy', ...asStream, target]);
      }
    });
}

/** Writes the playlist of each film and episode, and films the titles that they open with. */
function openingJobs({ files, isWanted }: Order): Job[] {
  const byArt = moodsByArt();
  // A set, because many episodes share one opening that is filmed once.
  const openings = new Set<string>();
  for (const stream of streams()) {
    // Episodes open with the title of their series: "the-orangery-47" is one of 47 minutes.
    const opening = byArt.has(stream.name) ? stream.name : stream.name.replace(/-\d+$/, '');
    openings.add(opening);
    // An opening without a known mood goes on in dusk.
    writeStream(files, stream, opening, byArt.get(opening) ?? 'dusk');
  }
  // ffmpeg does not create folders. This also makes the folder that the mood jobs write to, which
  // works because all lists of jobs are built before the first job runs.
  mkdirSync(join(files, 'films/opening'), { recursive: true });
  return [...openings]
    .filter((opening) => isWanted(`films/opening/${opening}`))
    .map((opening) => (page) =>
      film(page, {
        shots: [{ scene: opening, air: 'dust', seconds: openingSeconds, titled: true }],
        music: 'slow-tide',
        number: (opening.length % 4) + 1,
        crf: 34,
        target: [...asStream, join(files, 'films/opening', `${opening}.mpegts`)],
      }),
    );
}

/** Reels and the episodes of short series. */
function uprightJobs({ files, isWanted }: Order): Job[] {
  const episodes = Object.entries(shortSeasons).flatMap(([art, season]) =>
    season.map(([, , , scene], index) => ({ slug: `${art}-${index + 1}`, scene, air: 'dust' as const })),
  );
  // The index counts unwanted films too, so each film keeps its music when only some are made:
  // index 5 gets "courtyard-sessions" with number 1.
  return [...clips, ...episodes].flatMap(({ slug, scene, air }, index) => {
    const folder = join(files, 'streams', `upright-${slug}`, 'hls');
    // Also creates the folder 480p that the film is written to later.
    writeUpright(folder, 12);
    if (!isWanted(`streams/upright-${slug}`)) return [];
    return (page: Page) =>
      film(page, {
        shots: [{ scene, air, seconds: 12, tall: true }],
        music: ['lanterns-for-later', 'courtyard-sessions', 'slow-tide', 'neon-raga'][index % 4]!,
        number: (index % 5) + 1,
        target: [...asStream, join(folder, '480p/480p.mpegts')],
      });
  });
}

export async function makeFilms(pages: Page[], files: string, isWanted: (name: string) => boolean): Promise<void> {
  const order = { files, isWanted };
  const jobs = [...moodJobs(order), ...openingJobs(order), ...uprightJobs(order)];
  console.log(`Filming ${jobs.length} films`);
  await Promise.all(
    pages.map(async (page) => {
      // The pages share one queue. Taking a job happens without a pause in between, so no two
      // pages get the same one, and a page that finishes early simply takes the next.
      for (let job = jobs.shift(); job; job = jobs.shift()) await job(page);
    }),
  );
}
