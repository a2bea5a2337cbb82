// What every command needs before the project's own packages are there: Node's own modules only.
import { spawn, spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import util from 'node:util';
import { suitsNode } from './suitsNode.mjs';
import { takeTurn } from './takeTurn.mjs';
import { tidySettings } from './tidySettings.mjs';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

const readJson = (path) => JSON.parse(readFileSync(join(root, path), 'utf8'));

const { node } = readJson('package.json').engines;
if (!suitsNode(node, process.versions.node)) {
  console.error(`Vantor needs a newer Node than ${process.version}: ${node}`);
  process.exit(1);
}

if (/[#?]/.test(root)) {
  console.error(`The app can't be built in a folder with "#" or "?" in its path: ${root}`);
  process.exit(1);
}

// Hosts set it for what they serve. Here it would keep away what builds and tests the app.
delete process.env.NODE_ENV;

export const say = (text) => console.log(`\u2022 ${text}`);

/** What a command has run did not succeed. */
class Failure extends Error {}

// It has said why. Whoever reads that needs no place in this file, which would stand above and below it.
process.on('uncaughtException', (error) => {
  console.error(error instanceof Failure ? error.message : error);
  process.exit(1);
});

/** Runs a command to its end; its failure ends this one. */
export function run(command, args, { env, quiet = false } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: quiet ? ['ignore', 'pipe', 'pipe'] : 'inherit',
    });
    const output = [];
    child.stdout?.on('data', (data) => output.push(data));
    child.stderr?.on('data', (data) => output.push(data));
    child.on('error', reject);
    child.on('close', (code) => {
      const text = Buffer.concat(output).toString();
      if (code === 0) resolve(text);
      else reject(new Failure(`${[command, ...args].join(' ')} ended with ${code}\n${text}`));
    });
  });
}

const listFiles = (path) => {
  const full = join(root, path);
  if (!existsSync(full)) return [];
  const entry = readdirSync(full, { withFileTypes: true, recursive: true });
  return entry
    .filter((file) => file.isFile() && !file.name.includes('.test.'))
    .map((file) => relative(root, join(file.parentPath, file.name)));
};

/** One text for the content of files and folders and the settings that a build takes in. */
export function fingerprint(paths, extra = '') {
  const hash = createHash('sha256').update(extra);
  for (const path of paths.flatMap((path) => (/\.\w+$/.test(path) ? [path] : listFiles(path))).sort()) {
    if (existsSync(join(root, path))) hash.update(path).update(readFileSync(join(root, path)));
  }
  return hash.digest('hex');
}

/**
 * Whether npm has installed what the lock file names. What is only for other computers may be missing, and on a server all
 * that builds and tests need.
 */
function isInstalled() {
  const list = 'node_modules/.package-lock.json';
  if (!existsSync(join(root, list))) return false;
  const found = readJson(list).packages;
  const { '': _project, ...packages } = readJson('package-lock.json').packages;
  const wanted = Object.entries(packages);
  const hasTools = wanted.some(([path, { dev }]) => dev && found[path]);
  return wanted.every(([path, { version, dev, optional, devOptional }]) =>
    found[path] ? found[path].version === version : optional || devOptional || (dev && !hasTools),
  );
}

/** Installs the packages when they are not as the lock file has them, or the one that is `needed` is missing. */
export function installPackages(needed = '') {
  const isDone = () => existsSync(join(root, 'node_modules', needed)) && isInstalled();
  if (isDone()) return;
  const endTurn = takeTurn(join(root, 'node_modules'));
  if (!isDone()) {
    say('Installing packages');
    // No package needs its own script here, and a newer npm would print a warning for each.
    const { status } = npm('ci --ignore-scripts --no-audit --no-fund');
    if (status !== 0) process.exit(status ?? 1);
  }
  endTurn();
}

/** By a shell, since on Windows npm is a script for one. What builds the app is wanted whatever the host leaves out. */
const npm = (command) => spawnSync(`npm ${command} --include=dev`, { cwd: root, stdio: 'inherit', shell: true });

/** Packages whose command has another name. */
const PACKAGES = new Map(Object.entries({ tsc: 'typescript', playwright: '@playwright/test' }));

/** Runs the command of a package to its end: the file behind it, since what npm puts beside that doesn't start on Windows. */
export function runTool(command, args, options) {
  const name = PACKAGES.get(command) ?? command;
  // A server may have been left without it, until there is a release to build.
  installPackages(name);
  const { bin } = readJson(`node_modules/${name}/package.json`);
  return run(process.execPath, [join(root, 'node_modules', name, bin[command] ?? bin), ...args], options);
}

/** Takes in the settings of `.env`. One that can't be meant so ends the command with a word, before any work. */
export function loadSettings() {
  const file = join(root, '.env');
  const bytes = existsSync(file) ? readFileSync(file) : Buffer.alloc(0);
  // Windows may put a mark before the text, and write two bytes for each letter.
  const typed = util.parseEnv(new TextDecoder(bytes[0] === 0xff ? 'utf-16le' : 'utf-8').decode(bytes));
  for (const [name, value] of Object.entries(typed)) process.env[name] ??= value;
  const faults = tidySettings(process.env);
  if (!faults.length) return;
  console.error(faults.join('\n'));
  process.exit(1);
}
