import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildWeb } from './buildWeb.mjs';
import { ensureChromium } from './chromium.mjs';
import { bin, installPackages, root, run, say } from './tools.mjs';

installPackages();

const started = Date.now();
const PLATFORMS = ['web', 'standIn', 'android', 'ios'];

say('Types, for each platform');
await Promise.all(PLATFORMS.map((platform) => run(bin('tsc'), ['-p', `scripts/types/tsconfig.${platform}.json`])));

say('Lint');
await run(bin('oxlint'), []);
await run(process.execPath, ['scripts/lintHouse.mjs']);

say('Unit tests');
await run(bin('vitest'), ['run']);

const chromium = ensureChromium();
await buildWeb();
await buildWeb('android');

say('The Android bundle');
const bundle = join(root, 'dist', 'android');
await run(bin('expo'), ['export', '--platform', 'android', '--output-dir', bundle], {
  env: { CI: '1', EXPO_NO_TELEMETRY: '1' },
  quiet: true,
});
const size = readdirSync(bundle, { recursive: true })
  .filter((name) => name.endsWith('.hbc'))
  .reduce((sum, name) => sum + statSync(join(bundle, name)).size, 0);
say(`Android bundle: ${(size / 1e6).toFixed(2)} MB of bytecode`);

say('Browser journeys');
await run(bin('playwright'), ['test'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
say(`All checks passed in ${Math.round((Date.now() - started) / 1000)} s`);
