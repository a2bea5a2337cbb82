import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { splitShared } from './splitShared.mjs';
import { bin, fingerprint, root, run, say } from './tools.mjs';

const SOURCES = ['src', 'public', 'index.ts', 'app.config.ts', 'metro.config.js', 'babel.config.js', 'package-lock.json', '.env', 'scripts/splitShared.mjs'];

/** Settings that are compiled into the app. */
const settings = () =>
  JSON.stringify(Object.entries(process.env).filter(([name]) => /^(VANTOR|EXPO_PUBLIC)_/.test(name)).sort());

/**
 * Makes the web build, or the one that behaves as a phone, unless its sources are the same as last time.
 * Returns its folder.
 */
export async function buildWeb(device = '') {
  const folder = resolve(root, process.env.VANTOR_DIST ?? 'dist', device ? `phone-${device}` : 'web');
  const stamp = join(folder, '.sources');
  const sources = fingerprint(SOURCES, device + settings());
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === sources) return folder;

  say(device ? `Building the app as an ${device} phone for the browser` : 'Building the web app');
  const fresh = `${folder}-${process.pid}`;
  try {
    await run(bin('expo'), ['export', '--platform', 'web', '--output-dir', fresh], {
      env: { CI: '1', EXPO_NO_TELEMETRY: '1', ...(device && { EXPO_PUBLIC_DEVICE: device }) },
      quiet: true,
    });
    splitShared(fresh);
    writeFileSync(join(fresh, '.sources'), sources);
    rmSync(folder, { recursive: true, force: true });
    renameSync(fresh, folder);
  } finally {
    rmSync(fresh, { recursive: true, force: true });
  }
  return folder;
}
