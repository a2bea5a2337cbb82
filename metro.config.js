const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const ERROR_REPORTS = '@sentry/react-native';
const hasErrorReports = Boolean(process.env.VANTOR_SENTRY_DSN_ANDROID || process.env.VANTOR_SENTRY_DSN_IOS);

// Makes the bundles of real phones; browsers get theirs from Vite. The code of error reports is a sixth of the app: it
// marks the bundle and its source map as a pair where reports have an address, and stays out where they have none.
const config = hasErrorReports ? require('@sentry/react-native/metro').getSentryExpoConfig(__dirname) : getDefaultConfig(__dirname);
if (!hasErrorReports) {
  config.resolver.resolveRequest = (context, name, platform) =>
    name === ERROR_REPORTS ? { type: 'empty' } : context.resolveRequest(context, name, platform);
}

// Metro's cache does not see that the app's settings have changed, which are compiled into the code.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('VANTOR_'))
  .sort();
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify(settings) + readFileSync(join(__dirname, 'app.config.ts')))
  .digest('hex')
  .slice(0, 12);

module.exports = config;
