import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { runTool, say } from './tools.mjs';

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(delimiter)
    .map((folder) => join(folder, name))
    .find(existsSync);

/** A Mac has no programs on the path but those that somebody has put there. */
const ON_MAC = '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome';

const find = () =>
  process.env.CHROMIUM_PATH ||
  ['chromium', 'chromium-browser', 'google-chrome', 'chrome'].map(onPath).find(Boolean) ||
  (existsSync(ON_MAC) ? ON_MAC : '');

/** In a container there is nobody whose system it would change, and this one plays films. Playwright's own may not. */
function installForSystem() {
  if (process.getuid?.() !== 0 || !onPath('apt-get')) return undefined;
  const install = 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium';
  spawnSync(install, { shell: true, stdio: ['ignore', 'ignore', 'inherit'] });
  return find();
}

/** A browser for the journeys: the one there is, else one installed now. Empty: Playwright's own. */
export async function ensureChromium() {
  const found = find();
  if (found) return found;
  say('Installing a browser for the tests');
  const installed = installForSystem();
  if (installed) return installed;
  try {
    await runTool('playwright', ['install', 'chromium']);
  } catch {
    console.error('No browser could be installed. Install Chromium or Chrome, and name its file in CHROMIUM_PATH.');
    process.exit(1);
  }
  return '';
}
