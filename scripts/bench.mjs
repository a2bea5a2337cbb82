/*
 * Measures a fresh web build in a browser. Packages, browser and build have to be ready, in this
 * order, before the measuring begins.
 */
import { buildWeb } from './buildWeb.mjs';
import { ensureChromium } from './chromium.mjs';
import { forgetSettings } from './tidySettings.mjs';
import { installPackages, runTool, say } from './tools.mjs';

forgetSettings(process.env);
installPackages();
const chromium = await ensureChromium();
await buildWeb();
say('Measuring; whatever else this machine does meanwhile shows in the figures');
await runTool('tsx', ['tests/bench/main.ts'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
