/*
 * Checks the whole project in three stages: types, lint and builds; then unit tests and the phone
 * apps; then browser journeys. Steps within the first two stages run at the same time, and a stage
 * with faults ends the command before the next. The phone bundles of the first stage are what the
 * second one runs and compiles.
 */
import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { buildWeb } from './buildWeb.mjs';
import { ensureChromium } from './chromium.mjs';
import { forgetSettings } from './tidySettings.mjs';
import { installPackages, root, run, runTool, say } from './tools.mjs';

// Comes before anything is started, since child processes inherit this environment.
forgetSettings(process.env);
installPackages();

const started = Date.now();
/** Lint has those of the web app. */
const PLATFORMS = ['standIn', 'android', 'ios'];
const HERMES = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
const phones = join(root, 'dist', 'phones');

/** Whoever mends the faults of one step wants to know those of the others too. */
async function together(...steps) {
  // Waits for all steps even when one fails, where Promise.all would give up at the first fault.
  const faults = (await Promise.allSettled(steps)).filter(({ status }) => status === 'rejected');
  for (const { reason } of faults) console.error(reason.message);
  if (faults.length) process.exit(1);
}

async function buildForBrowsers() {
  await buildWeb();
  await buildWeb('android');
}

/**
 * Being quiet, its output shows only as part of the error when it fails.
 */
const bundlePhones = () =>
  runTool('expo', ['export', '--platform', 'android', '--platform', 'ios', '--no-bytecode', '--no-minify', '--output-dir', phones], {
    // A developer's own .env may name a real back end.
    env: { CI: '1', EXPO_NO_TELEMETRY: '1', EXPO_NO_DOTENV: '1' },
    quiet: true,
  });

/**
 * Call it only after bundlePhones has ended, as it reads the folder written there.
 */
const bundleOf = (platform) => {
  const folder = join(phones, '_expo/static/js', platform);
  return join(
    folder,
    readdirSync(folder).find((name) => name.endsWith('.js')),
  );
};

async function compileForAndroid() {
  const compiler = join(root, 'node_modules/hermes-compiler/hermesc', HERMES[process.platform], 'hermesc');
  // Skipping counts as success: the step resolves and the stage goes on.
  if (process.platform === 'linux' && process.arch !== 'x64') return say('Android bundle: there is no compiler for this computer');
  const bytecode = join(phones, 'android.hbc');
  await run(compiler, ['-O', '-w', '-emit-binary', '-out', bytecode, bundleOf('android')]);
  say(`Android bundle: ${(statSync(bytecode).size / 1e6).toFixed(2)} MB of bytecode`);
}

say('Types for each platform, lint, and the phone apps as Metro bundles them');
await together(
  ...PLATFORMS.map((platform) => runTool('tsc', ['-p', `scripts/types/tsconfig.${platform}.json`])),
  run(process.execPath, ['scripts/lint.mjs']),
  buildForBrowsers(),
  bundlePhones(),
);

say('Unit tests, and both phone apps up to home');
await together(
  runTool('vitest', ['run']),
  ...['android', 'ios'].map((platform) => runTool('tsx', ['tests/phone/main.ts', platform, bundleOf(platform)])),
  compileForAndroid(),
);

// Alone: they hold the app to what people call at once.
say('Browser journeys');
const chromium = await ensureChromium();
await runTool('playwright', ['test'], { env: chromium ? { CHROMIUM_PATH: chromium } : {} });
say(`All checks passed in ${Math.round((Date.now() - started) / 1000)} s`);
