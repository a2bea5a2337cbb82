const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Metro's cache does not see that a variable which is compiled into the code has changed, nor the app's settings.
const builtIn = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_') || name.startsWith('VANTOR_'))
  .sort();
config.cacheVersion = createHash('sha256').update(JSON.stringify(builtIn) + readFileSync(join(__dirname, 'app.config.ts'))).digest('hex').slice(0, 12);

// In a browser a module runs when it is first used, not when a file that may use it does: the first screen needs a
// third of them. Some modules count on others having run before, for what these leave in the global object.
const EARLY = ['react', 'react/jsx-runtime', 'react-native', 'expo', 'expo-modules-core'];
config.transformer.getTransformOptions = async (_entries, { platform }) => ({
  transform: { experimentalImportSupport: false, inlineRequires: platform === 'web', nonInlinedRequires: EARLY },
});

// Parts of libraries that come with their index but that the app never calls. A browser would load them before anything
// shows; take a name off this list to use it.
const UNUSED = {
  '@tanstack/query-core': ['./queriesObserver.js', './hydration.js', './streamedQuery.js'],
  '@tanstack/react-query': ['./useQueries.js', './HydrationBoundary.js'],
  '@react-navigation/core': ['./StaticNavigation.js'],
  '@react-navigation/native': [
    './createStaticNavigation.js',
    './createStandardNavigationFactories.js',
    './Link.js',
    './ServerContainer.js',
    './useLinkBuilder.js',
    './useLinkProps.js',
    './useLinkTo.js',
    './useRoutePath.js',
    './useScrollToTop.js',
  ],
  '@react-navigation/routers': ['./DrawerRouter.js'],
};
config.resolver.resolveRequest = (context, name, platform) => {
  const isUnused = Object.entries(UNUSED).some(
    ([library, files]) => files.includes(name) && context.originModulePath.includes(`node_modules/${library}/`),
  );
  return platform === 'web' && isUnused ? { type: 'empty' } : context.resolveRequest(context, name, platform);
};

// What home shows is asked for ahead of everything else; `scripts/splitShared.mjs` puts it into a file of its own.
const { getModulesRunBeforeMainModule: runFirst } = config.serializer;
config.serializer.getModulesRunBeforeMainModule = (entry) => [...runFirst(entry), join(__dirname, 'src/firstRequests.web.ts')];

module.exports = config;
