const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Metro's cache does not see that a variable which is compiled into the code has changed.
const builtIn = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_') || name.startsWith('VANTOR_'))
  .sort();
config.cacheVersion = createHash('sha256').update(JSON.stringify(builtIn)).digest('hex').slice(0, 12);

// A module runs when it is first used, not when the file that may use it does: the first screen needs a third of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
