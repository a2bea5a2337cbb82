import { resolve } from 'node:path';
import type { Plugin } from 'vite';

const WRAPPER = '\0vite/preload-helper.js';
const OURS = resolve('web/build/importLate.ts');

/** Code that comes later is fetched before it is imported: see `importLate`. */
export function lateCode(): Plugin {
  return {
    name: 'late-code',
    apply: 'build',
    enforce: 'pre',
    config: () => ({
      build: {
        modulePreload: {
          polyfill: false,
          // Left to itself the bundler names no file that needs no other.
          resolveDependencies: (file, needed) => (needed.length ? needed : [file]),
        },
      },
    }),
    resolveId: (id) => (id === WRAPPER ? OURS : undefined),
    generateBundle(_options, bundle) {
      const isThere = Object.values(bundle).some((file) => file.type === 'chunk' && file.moduleIds.some((id) => resolve(id) === OURS));
      if (!isThere) throw new Error('The bundler wraps late code in another way by now.');
    },
  };
}
