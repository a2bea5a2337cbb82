const { createHash } = require('node:crypto');
const { existsSync, mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { basename, join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const { mendFont } = require('./web/build/mendFont.cjs');

const ERROR_REPORTS = '@sentry/react-native';
const hasErrorReports = Boolean(process.env.VANTOR_SENTRY_DSN_ANDROID || process.env.VANTOR_SENTRY_DSN_IOS);

// Makes the bundles of real phones; browsers get theirs from Vite. The code of error reports is a sixth of the app: it
// marks the bundle and its source map as a pair where reports have an address, and stays out where they have none.
const config = hasErrorReports ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname) : getDefaultConfig(__dirname);

// A mended font lies where Metro finds it as it starts.
const mendedFonts = join(__dirname, 'node_modules/.cache/vantor-fonts');
mkdirSync(mendedFonts, { recursive: true });
const mended = new Map(
  ['400Regular/PTSans_400Regular.ttf', '700Bold/PTSans_700Bold.ttf'].map((face) => {
    const name = `@expo-google-fonts/pt-sans/${face}`;
    const file = join(mendedFonts, basename(face));
    const font = mendFont(readFileSync(require.resolve(name)));
    // Another bundler may be reading it.
    if (!existsSync(file) || !font.equals(readFileSync(file))) writeFileSync(file, font);
    return [name, { type: 'assetFiles', filePaths: [file] }];
  }),
);

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (mended.has(name)) return mended.get(name);
  if (name === ERROR_REPORTS && !hasErrorReports) return { type: 'empty' };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

// Metro's cache does not see that the app's settings have changed, which are compiled into the code.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('VANTOR_'))
  .sort();
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify(settings) + readFileSync(join(__dirname, 'app.config.ts')))
  .digest('hex')
  .slice(0, 12);

module.exports = config;
