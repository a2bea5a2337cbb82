const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// Makes the bundles of real phones; browsers get theirs from Vite.
const config = getDefaultConfig(__dirname);

// Metro's cache does not see that the app's settings have changed, which are compiled into the code.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('VANTOR_')).sort();
config.cacheVersion = createHash('sha256').update(JSON.stringify(settings) + readFileSync(join(__dirname, 'app.config.ts'))).digest('hex').slice(0, 12);

module.exports = config;
