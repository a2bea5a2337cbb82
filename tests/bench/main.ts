import { chromium, type Browser } from '@playwright/test';
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { Demo, signInAs } from '../app';
import { startServer } from '../startServer';
import { comeBack } from './comeBack';
import { MOST_CODE, visit } from './firstRow';
import { openWithLongHome } from './longHome';
import { openContent } from './openContent';
import { openTitles } from './openTitles';
import { plainPage } from './plainPage';
import { plainRows } from './plainRows';
import { scroll } from './scroll';
import { watchReels } from './watchReels';

const RUNS = 7;
const SCROLLS = 5;
/** How many times slower than this machine the visitor's is. */
const SLOWED = 4;
/** Milliseconds. */
const LATE = 50;
const root = join(__dirname, '../..');

const median = (numbers: number[]) => [...numbers].sort((a, b) => a - b)[Math.floor(numbers.length / 2)]!;

const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} kB`;
const percent = (share: number) => `${(share * 100).toFixed(0)} %`;

interface Figure {
  name: string;
  value: string;
  goal?: string;
  met?: boolean;
}

async function firstSight(browser: Browser, origin: string): Promise<Figure[]> {
  const [title] = /(?<=<loc>)[^<]+\/content\/[^<]+/.exec(await (await fetch(`${origin}/sitemap.xml`)).text())!;
  const html = plainPage(await (await fetch(origin, { headers: { accept: 'text/html' } })).text());
  const app = [];
  const shared = [];
  const plain = [];
  // In turns, so that whatever else the machine does meets both.
  for (let run = 0; run < RUNS; run += 1) {
    app.push(await visit(browser, `${origin}/`, { slowed: SLOWED, slow4G: true }));
    shared.push(await visit(browser, title, { slowed: SLOWED, slow4G: true, wanted: 'h1' }));
    plain.push(await visit(browser, `${origin}/plain`, { slowed: SLOWED, slow4G: true, html }));
  }
  const [own, link, other] = [app, shared, plain].map((visits) => median(visits.map(({ time }) => time))) as [number, number, number];
  const code = median(app.map(({ code }) => code));
  return [
    {
      name: 'Code before the first row',
      value: `${kilobytes(code)} gzipped`,
      goal: `at most ${kilobytes(MOST_CODE)}`,
      met: code <= MOST_CODE,
    },
    {
      name: `First row on slow 4G, ${SLOWED} times slowed`,
      value: `${own.toFixed(0)} ms, a plain page ${other.toFixed(0)} ms`,
      goal: 'at most 3 times the plain page',
      met: own <= 3 * other,
    },
    { name: 'The same for the name of a title whose link was shared', value: `${link.toFixed(0)} ms`, goal: 'no later', met: link <= own },
  ];
}

/** Three turns of the screen are 50 ms, give or take what the clock rounds. */
const lateOf = (frames: number[]) => frames.filter((frame) => frame > LATE + 1).length;

async function scrolling(browser: Browser, demo: Demo): Promise<Figure[]> {
  const html = plainRows(await openWithLongHome(demo));
  const app = [];
  const plain = [];
  // One scroll is no figure: the same build gives many late frames or few.
  for (let run = 0; run < SCROLLS; run += 1) {
    app.push(await scroll(browser, `${demo.origin}/`, { slowed: SLOWED }));
    plain.push(await scroll(browser, `${demo.origin}/plain`, { slowed: SLOWED, html }));
  }
  const [own, other] = [app, plain].map((runs) => ({
    work: median(runs.map(({ work }) => work)),
    late: median(runs.map(({ frames }) => lateOf(frames))),
  })) as [{ work: number; late: number }, { work: number; late: number }];
  const name = `Scrolling 35 rows of 25 cards, ${SLOWED} times slowed`;
  return [
    {
      name,
      value: `${own.work.toFixed(1)} s of work, a plain page ${other.work.toFixed(1)} s`,
      goal: 'at most 1.4 times the plain page',
      met: own.work <= 1.4 * other.work,
    },
    // Without a graphics card the processor draws too, and no page can avoid every late frame.
    {
      name: `Frames over ${LATE} ms meanwhile`,
      value: `${own.late}, a plain page ${other.late}`,
      goal: 'none more',
      met: own.late <= other.late,
    },
  ];
}

async function thirtyTitles(origin: string): Promise<Figure> {
  const browser = await launch(COMPILE_NOTHING);
  const { elements, memory } = await openTitles(browser, `${origin}/`, 30).finally(() => browser.close());
  return {
    name: 'After thirty titles and back',
    value: `${percent(elements)} more elements, ${percent(memory)} more memory`,
    goal: 'at most 5 %',
    met: elements <= 0.05 && memory <= 0.05,
  };
}

async function opening(browser: Browser, demo: Demo): Promise<Figure> {
  // The page shows what the card knows, whenever the details come.
  await demo.fault({ path: 'zemblo/drives/videos', delay: 3000 });
  const time = await openContent(browser, `${demo.origin}/`, 1);
  return { name: 'From a card to the title of its page', value: `${time.toFixed(0)} ms`, goal: 'at most 100 ms', met: time <= 100 };
}

async function fiftyReels(browser: Browser, origin: string): Promise<Figure[]> {
  const { waits, memory, elements } = await watchReels(browser, `${origin}/reels`, 50);
  const wait = median(waits);
  return [
    { name: 'From the end of a swipe to moving pictures', value: `${wait.toFixed(0)} ms`, goal: 'at most 250 ms', met: wait <= 250 },
    {
      name: 'Fifty reels against ten',
      value: `${percent(elements)} more elements, ${percent(memory)} more memory`,
      goal: 'at most 10 %',
      met: elements <= 0.1 && memory <= 0.1,
    },
  ];
}

async function signedIn(browser: Browser, demo: Demo) {
  const context = await browser.newContext({ baseURL: demo.origin });
  await signInAs(await context.newPage(), demo);
  const visitor = await context.storageState();
  await context.close();
  return visitor;
}

const CARD = '[aria-label^="Video tile"]';

/** The same viewer with the customer of every day, and with one whose catalogue has no end. */
async function largeCustomer(browser: Browser, usual: Demo): Promise<Figure[]> {
  const server = await startServer('', '--large');
  const large = new Demo(server.origin);
  const conditions = { slowed: SLOWED, slow4G: true };
  try {
    const visitors = [await signedIn(browser, usual), await signedIn(browser, large)] as const;
    const homes: [number[], number[]] = [[], []];
    const lists: [number[], number[]] = [[], []];
    for (let run = 0; run < RUNS; run += 1) {
      for (const [place, { origin }] of [usual, large].entries()) {
        const visitor = visitors[place];
        homes[place]!.push((await visit(browser, `${origin}/`, { ...conditions, visitor })).time);
        lists[place]!.push((await visit(browser, `${origin}/my-list`, { ...conditions, visitor, wanted: CARD })).time);
      }
    }
    const compared = (name: string, times: [number[], number[]], most: number): Figure => {
      const [few, many] = times.map(median) as [number, number];
      return {
        name,
        value: `${many.toFixed(0)} ms, with few titles ${few.toFixed(0)} ms`,
        goal: `at most ${percent(most)} more`,
        met: many <= (1 + most) * few,
      };
    };
    const back = await comeBack(browser, large.origin, visitors[1]);
    return [
      compared('First row of a large customer', homes, 0.2),
      // The few leave most of the window empty.
      compared('My List of 1,500 titles', lists, 0.5),
      {
        name: 'Back to a list of which fifty pages were read',
        value: `${back.time} ms, ${back.requests} requests`,
        goal: 'at most 5 requests',
        met: back.requests <= 5,
      },
    ];
  } finally {
    server.stop();
  }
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

/** All of them take some minutes, so each is told when it is there. */
function tell(figures: Figure[]) {
  for (const { name, value, goal, met } of figures) {
    const mark = met === undefined ? ' ' : met ? '\u2713' : '\u2717';
    console.log(`${mark} ${name.padEnd(55)}  ${value}${goal ? `  (goal: ${goal})` : ''}`);
  }
}

/**
 * A browser that is steered from outside notes where each error is made, and parses the whole file anew for it unless it has
 * kept the lines: React makes some while it loads, which cost a visitor nothing, and here up to a fifth of a second.
 */
const KEEP_LINES = '--no-enable-lazy-source-positions';

/** What runs often an engine compiles, into a tenth of all memory. That says nothing of what the app holds on to. */
const COMPILE_NOTHING = '--no-sparkplug --no-maglev --no-opt';

const launch = (...flags: string[]) =>
  chromium.launch({
    executablePath: process.env.CHROMIUM_PATH || undefined,
    args: ['--no-sandbox', `--js-flags=${[KEEP_LINES, ...flags].join(' ')}`],
  });

async function main() {
  const server = await startServer();
  const browser = await launch();
  const demo = new Demo(server.origin);
  try {
    tell(await firstSight(browser, server.origin));
    tell(await largeCustomer(browser, demo));
    tell([await opening(browser, demo)]);
    await demo.heal();
    tell([await thirtyTitles(server.origin)]);
    tell(await fiftyReels(browser, server.origin));
    tell(await scrolling(browser, demo));
    tell([androidBundle()]);
  } finally {
    await browser.close();
    server.stop();
  }
}

void main();
