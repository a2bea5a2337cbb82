// Holds the structure of the house: no room imports from a floor above it, nor from its neighbours on the same one,
// only `src/platform` knows which device it runs on, and nobody asks for the window's size before drawing.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { parseSync } from 'vite';
import { root } from './tools.mjs';

/** From the ground up; the README's table of rooms tells what each is for. */
const FLOORS = [
  ['platform', 'base'],
  ['routes'],
  ['services'],
  ['core'],
  ['session'],
  ['component'],
  ['playback', 'reactions', 'downloads', 'payments'],
  ['rows'],
  ['choices', 'notifications', 'partner'],
  ['chrome'],
  ['browse', 'search', 'content', 'player', 'auth', 'checkout', 'audio', 'reels', 'media', 'creator', 'profile'],
  ['shell'],
  ['App.tsx', 'startInBrowser.ts', 'firstRequests.ts'],
];
/** These two make up the ground together. */
const GROUND = FLOORS[0];

const src = join(root, 'src');
const roomOf = (file) => relative(src, file).split('/')[0];
const floorOf = (room) => FLOORS.findIndex((rooms) => rooms.includes(room));

/** Why a file of one room may not import from another; nothing when it may. */
function objection(room, target) {
  if (room === target || (GROUND.includes(room) && GROUND.includes(target))) return undefined;
  if (floorOf(target) > floorOf(room)) return `which lies above ${room}`;
  return floorOf(target) === floorOf(room) && !target.includes('.')
    ? `which lies beside ${room}: what both need belongs below them`
    : undefined;
}

const IMPORT = /(?:from|import|require)\s*\(?\s*['"]([^'"]+)['"]/g;
const PLATFORM_WORDS =
  /\bPlatform\.(OS|select)\b|process\.env\.VANTOR_|from 'expo-(device|secure-store|network|screen|splash|navigation-bar)/;

const WINDOW = /^(PlatformUtility\.(isDesktopWeb|isMobileWeb|isMobile|select)|windowWidth|Dimensions\.get)\(/;
/** Its answer is the context's first one, until the provider tells better. */
const MAY_ASK_EARLY = 'src/core/form.ts';

/** Questions about the window that are asked while a module loads: the answer would be wrong once the window has changed. */
function earlyQuestions(file, text) {
  const found = [];
  const look = (node) => {
    if (Array.isArray(node)) return node.forEach(look);
    if (!node || typeof node !== 'object' || /Function/.test(node.type)) return;
    if (node.type === 'CallExpression' && WINDOW.test(text.slice(node.start, node.end))) found.push(text.slice(node.start, node.end));
    Object.values(node).forEach(look);
  };
  look(parseSync(file, text).program.body);
  return found;
}

const files = readdirSync(src, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name) && !entry.name.includes('.test.'))
  .map((entry) => join(entry.parentPath, entry.name));

const faults = files.flatMap((file) => {
  const room = roomOf(file);
  if (floorOf(room) < 0) return [`${relative(root, file)} is in a room without a floor: name it in scripts/lintHouse.mjs`];
  const text = readFileSync(file, 'utf8');
  const refused = [...text.matchAll(IMPORT)]
    // Record types are words and pictures are paint: neither is a room.
    .filter(([, name]) => name.startsWith('.') && !/\/records(\/|$)|\.(mp4|png)$/.test(name))
    .map(([, name]) => roomOf(resolve(dirname(file), name)))
    .map((target) => [target, objection(room, target)])
    .filter(([, why]) => why)
    .map(([target, why]) => `imports from ${target}, ${why}`);
  const words = room !== 'platform' && PLATFORM_WORDS.test(text) ? ['asks for the device itself; ask src/platform'] : [];
  const early =
    relative(root, file) === MAY_ASK_EARLY
      ? []
      : earlyQuestions(file, text).map((question) => `asks ${question} while it loads; ask useIsDesktop when drawing`);
  return [...refused, ...words, ...early].map((fault) => `${relative(root, file)} ${fault}`);
});

for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
console.log(`${files.length} files keep to their floors`);
