import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vitest/config';

const standIn = (name: string) => fileURLToPath(new URL(`./tests/unit/${name}`, import.meta.url));

// Plain modules run here as they do in a browser; components are tested in a real one.
export default defineConfig({
  resolve: {
    extensions: ['.web.ts', '.web.tsx', '.ts', '.tsx', '.mjs', '.js', '.json'],
    alias: [
      { find: /^react-native$/, replacement: standIn('reactNative.ts') },
      { find: /^expo-constants$/, replacement: standIn('expoConstants.ts') },
      { find: /^expo-font$/, replacement: standIn('expoFont.ts') },
    ],
  },
  test: {
    include: ['{src,demo,web,scripts}/**/*.test.ts'],
    setupFiles: ['tests/unit/browser.ts'],
    environment: 'node',
  },
});
