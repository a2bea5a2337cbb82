import { availableParallelism } from 'node:os';
import { join } from 'node:path';
import { defineConfig } from '@playwright/test';
import { forgetSettings } from './scripts/tidySettings.mjs';

forgetSettings(process.env);
const executablePath = process.env.CHROMIUM_PATH || undefined;

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.spec.ts',
  // A run empties it first, and so would spoil another one beside it.
  outputDir: join(process.env.VANTOR_DIST ?? '.', 'test-results'),
  globalSetup: './tests/buildFirst.ts',
  fullyParallel: true,
  // Each keeps a browser and a server busy: about one and a half cores.
  workers: Math.max(1, Math.floor(availableParallelism() / 1.5)),
  // A busy machine may cut a journey short. One that needs its second try is listed as flaky.
  retries: process.env.CI ? 1 : 0,
  timeout: 90000,
  expect: { timeout: 15000 },
  reporter: [['list']],
  use: {
    // Recording makes a journey half as long again. `--trace on` does it for one that fails.
    trace: 'on-first-retry',
    // Between two programs of one machine, packing takes longer than sending.
    extraHTTPHeaders: { 'Accept-Encoding': 'identity' },
    launchOptions: {
      executablePath,
      args: ['--no-sandbox', '--disable-quic', '--disable-background-networking', '--autoplay-policy=no-user-gesture-required'],
    },
  },
});
