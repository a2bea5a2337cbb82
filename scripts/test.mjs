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
await run(process.execPath, ['scripts/lint.mjs']);

say('Unit tests');
await run(bin('vitest'), ['run']);

const chromium = ensureChromium();
await buildWeb();
await buildWeb('android');

say('The phone apps, as Metro bundles them');
const phones = join(root, 'dist', 'phones');
await run(bin('expo'), ['export', '--platform', 'android', '--platform', 'ios', '--no-bytecode', '--no-minify', '--output-dir', phones], {
  // A developer's own .env may name a real back end.
  env: { CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' },
  quiet: true,
});
const bundleOf = (platform) => {
  const folder = join(phones, '_expo/static/js', platform);
  return join(
    folder,
    readdirSync(folder).find((name) => name.endsWith('.js')),
  );
};
const HERMES = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const bytecode = join(phones, 'android.hbc');
await Promise.all([
  ...['android', 'ios'].map((platform) => run(bin('tsx'), ['tests/phone/main.ts', platform, bundleOf(platform)])),
  run(join(root, 'node_modules/hermes-compiler/hermesc', HERMES[process.platform], 'hermesc'), [
    '-O',
    '-w',
    '-emit-binary',
    '-out',
    bytecode,
    bundleOf('android'),
  ]),
]);
say(`Android bundle: ${(statSync(bytecode).size / 1e6).toFixed(2)} MB of bytecode`);

say('Browser journeys');
await run(bin('playwright'), ['test'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
say(`All checks passed in ${Math.round((Date.now() - started) / 1000)} s`);
