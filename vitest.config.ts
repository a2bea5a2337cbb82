import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';
import { forgetSettings } from './scripts/tidySettings.mjs';

// Where the clocks change twice a year, days of 23 and 25 hours are counted too.
process.env.TZ = 'Europe/Berlin';
forgetSettings(process.env);

// Plain modules run here as they do in a browser; components are tested in a real one.
export default defineConfig({
  resolve: {
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
    alias: [{ find: /^react-native$/, replacement: fileURLToPath(new URL('./tests/unit/reactNative.ts', import.meta.url)) }],
  },
  test: {
    include: ['{src,demo,web,scripts,modules}/**/*.test.ts'],
    setupFiles: ['tests/unit/browser.ts'],
    environment: 'node',
    // Passwords are made slow to guess, and a busy machine is slower still.
    testTimeout: 60000,
    // It names its own files without their endings, which Node doesn't find.
    server: { deps: { inline: [/@react-navigation/] } },
  },
});
