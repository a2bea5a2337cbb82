import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

/** They run in this order. The first is small and asks for what home shows while the app is still on its way. */
export const ENTRIES = { first: 'src/firstRequests.ts', app: 'src/startInBrowser.ts' };

/** The app's page with its scripts, and with the files of code that these will ask for at once. */
export const pageWith = (scripts: string[], preloaded: string[] = []) =>
  readFileSync('web/index.html', 'utf8').replace('</head>', () =>
    [
      ...scripts.map((file) => `<script type="module" src="/${file}"></script>`),
      ...preloaded.map((file) => `<link rel="modulepreload" href="/${file}" />`),
      '</head>',
    ].join('\n    '),
  );

/**
 * Adds the page to a build, which otherwise has scripts alone. `next` names files that the app fetches first of all.
 * With `whole` it has every file from the start, as a phone does: its films play without a connection.
 */
export function page(next: string[], whole: boolean): Plugin {
  return {
    name: 'page',
    generateBundle(_options, bundle) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      const find = (name: string) => {
        const chunk = chunks.find((each) => each.name === name);
        if (!chunk) throw new Error(`The build has no file "${name}".`);
        return chunk;
      };
      const scripts = Object.keys(ENTRIES).map((name) => find(name).fileName);
      const needed = [...Object.keys(ENTRIES), ...next].map(find).flatMap(({ fileName, imports }) => [fileName, ...imports]);
      if (whole) needed.push(...chunks.map(({ fileName }) => fileName));
      const preloaded = [...new Set(needed)].filter((file) => !scripts.includes(file));
      this.emitFile({ type: 'asset', fileName: 'index.html', source: pageWith(scripts, preloaded) });
    },
  };
}
