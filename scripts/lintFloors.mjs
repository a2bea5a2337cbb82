// Holds the structure of the house: no room imports from a floor above it, and only `src/platform` knows
// which device it runs on.
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { root } from './tools.mjs';

/** From the ground up. Rooms that are not named are features: they lie on one floor, above the widgets. */
const FLOORS = [['platform', 'base'], ['services'], ['core'], ['component']];
const TOP = ['App.tsx'];

const src = join(root, 'src');
const roomOf = (file) => relative(src, file).split('/')[0];
const floorOf = (room) => {
  const floor = FLOORS.findIndex((rooms) => rooms.includes(room));
  if (TOP.includes(room)) return FLOORS.length + 1;
  return floor === -1 ? FLOORS.length : floor;
};

const IMPORT = /(?:from|import|require)\s*\(?\s*['"]([^'"]+)['"]/g;
const PLATFORM_WORDS = /\bPlatform\.(OS|select)\b|process\.env\.EXPO_PUBLIC_|from 'expo-(device|secure-store|network|screen|splash|navigation-bar)/;

const files = readdirSync(src, { recursive: true, withFileTypes: true })
  .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name) && !entry.name.includes('.test.'))
  .map((entry) => join(entry.parentPath, entry.name));

const faults = files.flatMap((file) => {
  const room = roomOf(file);
  const text = readFileSync(file, 'utf8');
  const upward = [...text.matchAll(IMPORT)]
    // Record types are words and pictures are paint: neither is a room.
    .filter(([, name]) => name.startsWith('.') && !/\/records(\/|$)|\.(mp4|png)$/.test(name))
    .map(([, name]) => roomOf(resolve(dirname(file), name)))
    .filter((target) => floorOf(target) > floorOf(room))
    .map((target) => `imports from ${target}, which lies above ${room}`);
  const words = room !== 'platform' && PLATFORM_WORDS.test(text) ? ['asks for the device itself; ask src/platform'] : [];
  return [...upward, ...words].map((fault) => `${relative(root, file)} ${fault}`);
});

for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
console.log(`${files.length} files keep to their floors`);
