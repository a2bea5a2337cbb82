// Holds the structure of the house: no room imports from a floor above it, nor from its neighbours on the same one,
// and only `src/platform` knows which device it runs on.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { root } from './tools.mjs';

/** From the ground up; the README's table of rooms tells what each is for. */
const FLOORS = [
  ['platform', 'base'],
  ['routes'],
  ['services'],
  ['core'],
  ['component'],
  ['playback', 'reactions', 'downloads', 'payments'],
  ['rows'],
  ['choices', 'notifications'],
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
  return floorOf(target) === floorOf(room) && !target.includes('.') ? `which lies beside ${room}: what both need belongs below them` : undefined;
}

const IMPORT = /(?:from|import|require)\s*\(?\s*['"]([^'"]+)['"]/g;
const PLATFORM_WORDS = /\bPlatform\.(OS|select)\b|process\.env\.VANTOR_|from 'expo-(device|secure-store|network|screen|splash|navigation-bar)/;

const files = readdirSync(src, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name) && !entry.name.includes('.test.'))
  .map((entry) => join(entry.parentPath, entry.name));

const faults = files.flatMap((file) => {
  const room = roomOf(file);
  if (floorOf(room) < 0) return [`${relative(root, file)} is in a room without a floor: name it in scripts/lintFloors.mjs`];
  const text = readFileSync(file, 'utf8');
  const refused = [...text.matchAll(IMPORT)]
    // Record types are words and pictures are paint: neither is a room.
    .filter(([, name]) => name.startsWith('.') && !/\/records(\/|$)|\.(mp4|png)$/.test(name))
    .map(([, name]) => roomOf(resolve(dirname(file), name)))
    .map((target) => [target, objection(room, target)])
    .filter(([, why]) => why)
    .map(([target, why]) => `imports from ${target}, ${why}`);
  const words = room !== 'platform' && PLATFORM_WORDS.test(text) ? ['asks for the device itself; ask src/platform'] : [];
  return [...refused, ...words].map((fault) => `${relative(root, file)} ${fault}`);
});

for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
console.log(`${files.length} files keep to their floors`);
