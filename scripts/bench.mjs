import { buildWeb } from './buildWeb.mjs';
import { ensureChromium } from './chromium.mjs';
import { bin, installPackages, loadSettings, run, say } from './tools.mjs';

loadSettings();
installPackages();
const chromium = ensureChromium();
await buildWeb();
say('Measuring; whatever else this machine does meanwhile shows in the figures');
await run(bin('tsx'), ['tests/bench/main.ts'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
