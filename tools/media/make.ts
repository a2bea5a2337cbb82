/**
 * Draws and plays everything that the demo catalogue shows: `npx tsx tools/media/make.ts`. Names make only what begins
 * with them: `npx tsx tools/media/make.ts brand posters/blue`. Needs ffmpeg, and Chromium on the usual path or in
 * CHROMIUM_PATH.
 */
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import type { Page } from '@playwright/test';
import { makeFilms } from './films';
import { makeSongs } from './songs';
import { makeSplashVideo } from './splashVideo';
import { openStudio } from './studio';

const repository = join(__dirname, '../..');
const files = join(repository, 'demo/media/files');
const blurhashFile = join(repository, 'demo/catalogue/blurhashes.json');

/**
 * Creates missing folders and replaces a file that is already there.
 */
function save(file: string, base64: string): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, Buffer.from(base64, 'base64'));
}

/** These belong to the demo's customer; the others are the app's own. */
const ofTheService = new Set(['logo.png', 'mark.png', 'placeholder-horizontal.webp', 'placeholder-vertical.webp']);

type Studio = Awaited<ReturnType<typeof openStudio>>;

/**
 * Pictures named in `ofTheService` go to the demo's files and the others into the app's own
 * images. The splash video is filmed on the same page afterwards.
 */
async function makeBrand(studio: Studio): Promise<void> {
  const page = await studio.page();
  for (const name of await page.evaluate(() => window.studio.brandNames)) {
    const picture = await page.evaluate((wanted) => window.studio.drawBrand(wanted), name);
    save(join(ofTheService.has(name) ? files : join(repository, 'src/assets/images'), name), picture);
  }
  await makeSplashVideo(page, join(repository, 'src/assets/splash.mp4'));
}

async function makePictures(pages: Page[], isWanted: (name: string) => boolean): Promise<void> {
  const all = await pages[0]!.evaluate(() => window.studio.pictureNames);
  const waiting = all.filter(isWanted);
  console.log(`Drawing ${waiting.length} pictures`);
  // Starts from the hashes of earlier runs, so that a run for a few names keeps those of all other
  // pictures.
  const known: Record<string, string> = existsSync(blurhashFile) ? JSON.parse(readFileSync(blurhashFile, 'utf8')) : {};
  await Promise.all(
    pages.map(async (page) => {
      // The pages empty one list together; each takes its next name as soon as its last picture is
      // saved.
      for (let name = waiting.shift(); name; name = waiting.shift()) {
        const { data, blurhash, smaller = {} } = await page.evaluate((wanted) => window.studio.drawPicture(wanted), name);
        save(join(files, name), data);
        for (const [width, file] of Object.entries(smaller)) save(join(files, name.replace('.webp', `@${width}.webp`)), file);
        known[name] = blurhash;
      }
    }),
  );
  // Drops the hashes of pictures that no longer exist. Sorting makes the file independent of which
  // page finished first.
  const kept = all.filter((name) => name in known).sort().map((name) => [name, known[name]]);
  writeFileSync(blurhashFile, `${JSON.stringify(Object.fromEntries(kept), null, 2)}\n`);
}

async function main(): Promise<void> {
  const wanted = process.argv.slice(2);
  // Without arguments everything is wanted. The brand is asked for as a whole, by the name "brand"
  // alone, so "brand/logo.png" would not make it.
  const isWanted = (name: string) => wanted.length === 0 || wanted.some((beginning) => name.startsWith(beginning));
  const studio = await openStudio();
  if (isWanted('brand')) await makeBrand(studio);
  // At most six pages, and no more than the machine can run side by side.
  const pages = await Promise.all(Array.from({ length: Math.min(6, availableParallelism()) }, () => studio.page()));
  // Pictures and films use the same pages, so the films wait until all pictures are done.
  await makePictures(pages, isWanted);
  makeSongs(join(files, 'songs'), isWanted);
  await makeFilms(pages, files, isWanted);
  await studio.close();
}

void main();
