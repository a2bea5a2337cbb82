import { buildWeb } from './buildWeb.mjs';
import { ensureChromium } from './chromium.mjs';
import { installPackages, loadSettings, runTool, say } from './tools.mjs';

loadSettings();
installPackages();
const chromium = await ensureChromium();
await buildWeb();
say('Measuring; whatever else this machine does meanwhile shows in the figures');
await runTool('tsx', ['tests/bench/main.ts'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
