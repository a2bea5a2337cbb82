import { readFileSync } from 'node:fs';
import type { Plugin } from 'vite';
import { RouteNames } from '../../src/routes/RouteNames';
import { ROUTES } from '../../src/routes/routes';
import { pageFor } from '../pageFor';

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

const TABLE = /\[RouteNames\.(\w+)\]: \(\) => import\('\.\.\/(.+?)'\)/g;

/** The first word of a screen's address, and the module that draws it: as the shell's table has them. */
function screens(): [word: string, module: string][] {
  const found = [...readFileSync('src/shell/screens.ts', 'utf8').matchAll(TABLE)];
  if (!found.length) throw new Error('The table of screens has another form by now.');
  return found.flatMap(([, name, module]) => {
    const word = ROUTES[RouteNames[name as keyof typeof RouteNames] as keyof typeof ROUTES].path?.split('/')[0];
    return word && /^\w/.test(word) ? [[word, `/src/${module}.`]] : [];
  });
}

/**
 * Adds the page to a build, which otherwise has scripts alone. Most people come by the link of a title: for each address
 * there is a page that has the files of its screen fetched at once, and not home's. With `whole` it has every file from the
 * start, as a phone does: its films play without a connection.
 */
export function page(whole: boolean): Plugin {
  return {
    name: 'page',
    generateBundle(_options, bundle) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk');
      const scripts = Object.keys(ENTRIES).map((name) => chunks.find((chunk) => chunk.name === name)!.fileName);
      /** The files that have to be there before any of these can run, themselves among them. */
      const withImports = (files: string[], all = new Set<string>()) => {
        for (const file of files) {
          const chunk = bundle[file];
          if (!all.has(file) && chunk?.type === 'chunk') withImports(chunk.imports, all.add(file));
        }
        return all;
      };
      const emit = (fileName: string, module: string) => {
        const screen = chunks.find(({ moduleIds }) => moduleIds.some((id) => id.includes(module)));
        if (!screen) throw new Error(`The build has no file with "${module}".`);
        const needed = whole ? chunks.map((chunk) => chunk.fileName) : [...withImports([...scripts, screen.fileName])];
        this.emitFile({
          type: 'asset',
          fileName,
          source: pageWith(
            scripts,
            needed.filter((file) => !scripts.includes(file)),
          ),
        });
      };
      emit('index.html', '/src/browse/HomeScreen.');
      if (!whole) for (const [word, module] of screens()) emit(pageFor(word), module);
    },
  };
}
