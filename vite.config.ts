import react from '@vitejs/plugin-react';
import { defineConfig, type UserConfig } from 'vite';
import { groups } from './web/build/groups';
import { iconFonts } from './web/build/iconFonts';
import { lateCode } from './web/build/lateCode';
import { lateStyles } from './web/build/lateStyles';
import { ENTRIES, page } from './web/build/page';
import { textFonts } from './web/build/textFonts';

/**
 * Makes the app for browsers: the web app, or with the mode "android" or "ios" the app as that phone, in which stand-ins
 * take the place of what only a phone has. Real phones get their bundle from Metro.
 */
export default defineConfig(({ mode, command }): UserConfig => {
  const device = mode === 'android' || mode === 'ios' ? mode : '';
  const extensions = [
    ...(device ? ['.standIn.tsx', '.standIn.ts'] : []),
    '.web.tsx',
    '.web.ts',
    '.web.js',
    '.tsx',
    '.ts',
    '.mjs',
    '.js',
    '.json',
  ];
  const define = {
    __DEV__: String(command === 'serve'),
    'process.env.NODE_ENV': JSON.stringify(command === 'serve' ? 'development' : 'production'),
    'process.env.EXPO_OS': '"web"',
    'process.env.EXPO_BASE_URL': '""',
    'process.env.VANTOR_DEVICE': JSON.stringify(device),
    global: 'globalThis',
  };
  // Toolkit packages write components in plain `.js`, and import types that are gone once they are compiled.
  const bundler = { moduleTypes: { '.js': 'jsx' as const }, shimMissingExports: true };
  return {
    plugins: [react(), lateCode(), lateStyles(), iconFonts('src'), textFonts(), page(Boolean(device))],
    define,
    resolve: { alias: { 'react-native': 'react-native-web' }, extensions, mainFields: ['browser', 'module', 'main'] },
    optimizeDeps: { entries: Object.values(ENTRIES), rolldownOptions: { ...bundler, resolve: { extensions }, transform: { define } } },
    build: {
      target: 'baseline-widely-available',
      assetsInlineLimit: 0,
      chunkSizeWarningLimit: 1000,
      rolldownOptions: {
        ...bundler,
        input: ENTRIES,
        output: { entryFileNames: 'assets/[name]-[hash].js', codeSplitting: { groups: groups() } },
      },
    },
  };
});
