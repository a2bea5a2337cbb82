import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { keepEarlier } from './keepEarlier.mjs';
import { takeTurn } from './takeTurn.mjs';
import { fingerprint, root, runTool, say } from './tools.mjs';

/** The settings are not among them: they come with each page. */
const SOURCES = ['src', 'public', 'web/index.html', 'web/build', 'vite.config.ts', 'package-lock.json'];

/** A folder that came with a container's image can't be renamed, only removed. */
function moveAway(folder, to) {
  try {
    renameSync(folder, to);
  } catch (error) {
    if (error.code !== 'EXDEV') throw error;
    rmSync(folder, { recursive: true });
  }
}

/**
 * Makes the web build, or the one that behaves as a phone, unless its sources are the same as last time.
 * Returns its folder.
 */
export async function buildWeb(device = '') {
  const folder = resolve(root, process.env.VANTOR_DIST ?? 'dist', device ? `phone-${device}` : 'web');
  const stamp = join(folder, '.sources');
  const sources = fingerprint(SOURCES, device);
  const isDone = () => existsSync(stamp) && readFileSync(stamp, 'utf8') === sources;
  // Where nothing is to be built, nothing may be written either: a container can be locked all over.
  if (isDone()) return folder;
  const endTurn = takeTurn(folder);
  const fresh = `${folder}-${process.pid}`;
  const replaced = `${fresh}-replaced`;
  try {
    if (isDone()) return folder;

    say(device ? `Building the app as an ${device} phone for the browser` : 'Building the web app');
    // Its own lock is one for all folders. It has hints for each build, which would hide why one has failed.
    const options = ['--bypass-lock', '--logLevel', 'error', '--outDir', fresh, '--mode', device || 'production'];
    await runTool('vite', ['build', ...options], { env: { VITE_CONFIG_NATIVE_IGNORE_WARNING: 'true' }, quiet: true });
    writeFileSync(join(fresh, '.sources'), sources);
    if (!device) keepEarlier(folder, fresh);
    // A server may be running on it.
    if (existsSync(folder)) moveAway(folder, replaced);
    renameSync(fresh, folder);
    return folder;
  } finally {
    rmSync(fresh, { recursive: true, force: true });
    rmSync(replaced, { recursive: true, force: true });
    endTurn();
  }
}
