// Holds the structure of the house: no room imports from a floor above it, nor from its neighbours on the same one,
// only `src/platform` knows which device it runs on, nobody asks for the window's form when the answer can grow old, what opens
// over a screen is a Window, browsers move things by styles, a word from outside is looked up in a Map, and every file has
// somebody who needs it.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative, resolve } from 'node:path';
import { forgetfulMemos } from './forgetfulMemos.mjs';
import { root } from './tools.mjs';
import { windowQuestions } from './windowQuestions.mjs';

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
/** From a folder to a file, with the same slashes on every system. */
const pathFrom = (folder, file) => relative(folder, file).replaceAll('\\', '/');
const roomOf = (file) => pathFrom(src, file).split('/')[0];
const floorOf = (room) => FLOORS.findIndex((rooms) => rooms.includes(room));

/** Why a file of one room may not import from another; nothing when it may. */
function objection(room, target) {
  if (room === target || (GROUND.includes(room) && GROUND.includes(target))) return undefined;
  if (target === '..') return 'outside of the app: viewers would load it, too';
  if (floorOf(target) > floorOf(room)) return `which lies above ${room}`;
  return floorOf(target) === floorOf(room) && !target.includes('.')
    ? `which lies beside ${room}: what both need belongs below them`
    : undefined;
}

const IMPORT = /(?:from|import|require)\s*\(?\s*['"]([^'"]+)['"]/g;
const PLATFORM_WORDS =
  /\bPlatform\.(OS|select)\b|process\.env\.VANTOR_|from 'expo-(constants|device|secure-store|network|screen|splash|navigation-bar)/;

const MODAL = /import \{[^}]*\bModal\b[^}]*\} from 'react-native'/;

/** With it a browser fetches a tenth of the first download more. */
const ANIMATED = /import \{[^}]*\bAnimated\b[^}]*\} from 'react-native'/;
const LAZY = /import \{[^}]*\blazy\b[^}]*\} from 'react'/;

/** A plain object answers to "constructor" too. `memberOf` looks up what is no table of the file's own. */
const TABLE = /\bconst (\w+): (?:\w+<)?Record<string,.*? = \{(?!\})/g;
const openTables = (text) =>
  [...text.matchAll(TABLE)].map(([, name]) => name).filter((name) => new RegExp(`\\b${name}\\[(?!['"\\d])`).test(text));

const isForPhones = (file) => /\.tsx?$/.test(file) && existsSync(file.replace(/\.tsx?$/, '.web$&'));

/** Its answer is the context's first one, until the provider tells better. */
const MAY_ASK_EARLY = 'src/core/form.ts';

/** What the builds begin with. */
const BEGINNINGS = ['App.tsx', 'startInBrowser.ts', 'firstRequests.ts'];
/** The kit's bar for a screen on which something can be selected: it stands ready for the first one. */
const STANDS_READY = ['component/UI/header/ActionHeader.tsx'];

const filesIn = (...folders) =>
  folders.flatMap((folder) =>
    readdirSync(join(root, folder), { recursive: true, withFileTypes: true })
      .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name) && !entry.name.includes('.test.'))
      .map((entry) => join(entry.parentPath, entry.name)),
  );
const importsOf = (file) => [...readFileSync(file, 'utf8').matchAll(IMPORT)].map(([, name]) => name).filter((name) => name.startsWith('.'));

/** What a file is imported by: each build picks its own of a pair by the ending. */
const importedAs = (path) => path.replace(/(\.(web|standIn|android|ios|native))?\.tsx?$/, '').replace(/\/index$/, '');

/** A file that only its own test imports is as idle as one that nobody does. */
const imported = new Set(
  filesIn('src', 'web', 'demo').flatMap((file) => importsOf(file).map((name) => importedAs(resolve(dirname(file), name)))),
);
const isIdle = (file) => ![...BEGINNINGS, ...STANDS_READY].includes(pathFrom(src, file)) && !imported.has(importedAs(file));

const files = filesIn('src');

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
    pathFrom(root, file) === MAY_ASK_EARLY
      ? []
      : windowQuestions(file, text).map(({ question, when }) => `asks ${question} while ${when}; ask src/core/form.ts when drawing`);
  const modal = room !== 'component' && MODAL.test(text) ? ['opens a Modal of react-native; a Window goes with its screen'] : [];
  const animated = ANIMATED.test(text) && !isForPhones(file) ? ['brings Animated to browsers; Moving needs none there'] : [];
  const lazy = LAZY.test(text) ? ['keeps a file that failed to load for good by lazy(); take loadedPart'] : [];
  const idle = isIdle(file) ? ['is imported by nobody'] : [];
  return [...refused, ...words, ...early, ...modal, ...animated, ...lazy, ...idle].map((fault) => `${relative(root, file)} ${fault}`);
});

for (const file of [...files, ...filesIn('web', 'demo/http', 'demo/hosted', 'demo/routes', 'demo/shop')]) {
  for (const name of openTables(readFileSync(file, 'utf8')))
    faults.push(`${relative(root, file)} looks words up in ${name}, a plain object; use a Map`);
}

for (const { name, hook } of forgetfulMemos(files.map((file) => readFileSync(file, 'utf8'))))
  faults.push(`${name} is in memo(), where ${hook} would go on calling the first handler; take useNewest`);

for (const fault of faults) console.error(fault);
if (faults.length) process.exit(1);
console.log(`${files.length} files keep to their floors`);
