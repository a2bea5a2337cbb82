import { chromium, type Browser } from '@playwright/test';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { Demo } from '../app';
import { startServer } from '../startServer';
import { MOST_CODE, visit } from './firstRow';
import { openWithLongHome } from './longHome';
import { openContent } from './openContent';
import { plainPage } from './plainPage';
import { plainRows } from './plainRows';
import { scroll } from './scroll';

const RUNS = 7;
/** How many times slower than this machine the visitor's is. */
const SLOWED = 4;
/** Milliseconds. */
const LATE = 50;
const root = join(__dirname, '../..');

const median = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} kB`;

interface Figure {
  name: string;
  value: string;
  goal?: string;
  met?: boolean;
}

async function firstRow(browser: Browser, origin: string): Promise<Figure[]> {
  const html = plainPage(await (await fetch(origin, { headers: { accept: 'text/html' } })).text());
  const app = [];
  const plain = [];
  // In turns, so that whatever else the machine does meets both.
  for (let run = 0; run < RUNS; run += 1) {
    app.push(await visit(browser, `${origin}/`, { slowed: SLOWED }));
    plain.push(await visit(browser, `${origin}/plain`, { slowed: SLOWED, html }));
  }
  const [own, other] = [app, plain].map((visits) => median(visits.map(({ time }) => time))) as [number, number];
  const code = median(app.map(({ code }) => code));
  return [
    { name: 'Code before the first row', value: `${kilobytes(code)} gzipped`, goal: `at most ${kilobytes(MOST_CODE)}`, met: code <= MOST_CODE },
    {
      name: `Time to the first row, ${SLOWED} times slowed`,
      value: `${own.toFixed(0)} ms, a plain page ${other.toFixed(0)} ms`,
      goal: 'at most twice the plain page',
      met: own <= 2 * other,
    },
  ];
}

/** Three turns of the screen are 50 ms, give or take what the clock rounds. */
const lateOf = (frames: number[]) => frames.filter((frame) => frame > LATE + 1);

async function scrolling(browser: Browser, demo: Demo): Promise<Figure[]> {
  const html = plainRows(await openWithLongHome(demo));
  const { frames, growth } = await scroll(browser, `${demo.origin}/`, { slowed: SLOWED });
  // Without a graphics card the processor draws too, and no page can avoid every late frame.
  const plain = await scroll(browser, `${demo.origin}/plain`, { slowed: SLOWED, html });
  const [late, unavoidable] = [lateOf(frames), lateOf(plain.frames)];
  const tell = (all: number[], some: number[]) => `${some.length} of ${all.length} frames over ${LATE} ms, the longest ${Math.max(...all).toFixed(0)} ms`;
  return [
    {
      name: `Scrolling 35 rows of 25 cards, ${SLOWED} times slowed`,
      value: `${tell(frames, late)}; a plain page ${tell(plain.frames, unavoidable)}`,
      goal: 'no more than the plain page',
      met: late.length <= unavoidable.length,
    },
    { name: 'Memory after the second pass', value: `${(growth * 100).toFixed(1)} % more`, goal: 'at most 5 % more', met: growth <= 0.05 },
  ];
}

async function opening(browser: Browser, demo: Demo): Promise<Figure> {
  const late = 3000;
  await demo.fault({ path: 'zemblo/drives/videos', delay: late });
  const time = await openContent(browser, `${demo.origin}/`, SLOWED);
  return {
    name: `From a card to the title of its page, ${SLOWED} times slowed`,
    value: `${time.toFixed(0)} ms`,
    goal: `before the details, ${late} ms late`,
    met: time < late,
  };
}

/** The size of the bundle that the last test run left, unless the sources are newer. */
function androidBundle(): Figure {
  const name = 'Android bundle';
  const files = (folder: string) =>
    readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile())
      .map((entry) => ({ name: entry.name, ...statSync(join(entry.parentPath, entry.name)) }));
  try {
    const bundles = files('dist/android').filter((file) => file.name.endsWith('.hbc'));
    const changed = Math.max(...files('src').map(({ mtimeMs }) => mtimeMs));
    if (!bundles.length || bundles.some(({ mtimeMs }) => mtimeMs < changed)) throw new Error('None as new as the sources');
    return { name, value: `${(bundles.reduce((sum, { size }) => sum + size, 0) / 1e6).toFixed(2)} MB` };
  } catch {
    return { name, value: 'made by npm test' };
  }
}

async function main() {
  const server = await startServer();
  const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH || undefined, args: ['--no-sandbox'] });
  const demo = new Demo(server.origin);
  try {
    const figures = await firstRow(browser, server.origin);
    figures.push(await opening(browser, demo));
    await demo.reset();
    figures.push(...(await scrolling(browser, demo)), androidBundle());

    const width = Math.max(...figures.map(({ name }) => name.length));
    for (const { name, value, goal, met } of figures) {
      const mark = met === undefined ? ' ' : met ? '\u2713' : '\u2717';
      console.log(`${mark} ${name.padEnd(width)}  ${value}${goal ? `  (goal: ${goal})` : ''}`);
    }
  } finally {
    await browser.close();
    server.stop();
  }
}

void main();
