import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { bin, root, say } from './tools.mjs';

const onPath = (name) => {
  const { status, stdout } = spawnSync('sh', ['-c', `command -v ${name}`]);
  return status === 0 ? stdout.toString().trim() : '';
};

const find = () => process.env.CHROMIUM_PATH || ['chromium', 'chromium-browser', 'google-chrome', 'chrome'].map(onPath).find(Boolean);

/** A browser for the journeys: the one there is, else one installed now. Empty: Playwright's own. */
export function ensureChromium() {
  const found = find();
  if (found) return found;
  say('Installing a browser for the tests');
  if (onPath('apt-get')) {
    const install = 'apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq chromium';
    const sudo = process.getuid?.() === 0 || !onPath('sudo') ? '' : 'sudo ';
    spawnSync('sh', ['-c', `${sudo}sh -c '${install}'`], { stdio: ['ignore', 'ignore', 'inherit'] });
    const installed = find();
    if (installed && existsSync(installed)) return installed;
  }
  const { status } = spawnSync(bin('playwright'), ['install', 'chromium'], { cwd: root, stdio: 'inherit' });
  if (status !== 0) {
    console.error('No browser could be installed. Install Chromium and name it in CHROMIUM_PATH.');
    process.exit(1);
  }
  return '';
}
