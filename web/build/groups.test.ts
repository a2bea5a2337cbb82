/*
 * Checks how `groups` shares out modules, over a small import graph held in a map. Each id is
 * offered to the groups from the highest priority down, and the first that answers with a name has
 * it.
 */
import { resolve } from 'node:path';
import { expect, it } from 'vitest';
import { groups } from './groups';

const at = (file: string) => resolve(file).replaceAll('\\', '/');
const TOOLKIT = '/node_modules/react-native-web/dist/index.js';
const view = '/node_modules/react-native-web/dist/exports/View/index.js';
const modules = new Map(
  Object.entries({
    [at('src/firstRequests.ts')]: { importedIds: [at('src/base/text.ts')] },
    [at('src/browse/HomeScreen.tsx')]: { importedIds: [at('src/base/text.ts'), at('src/rows/Row.tsx')] },
    [at('src/rows/Row.tsx')]: { importedIds: [TOOLKIT], code: "import { View as Box, Text } from 'react-native';" },
  }),
);
/**
 * An id that the map doesn't hold counts as a module without imports, so the walk ends there.
 */
const context = { getModuleInfo: (id: string) => modules.get(id) ?? { importedIds: [] } } as never;

it('what comes with a screen is one file, and of what several need the first one has it', () => {
  const inOrder = groups().toSorted((one, other) => other.priority! - one.priority!);
  // Groups whose name is a plain string are passed over: they choose by tags or share count, not
  // by id.
  const groupOf = (id: string) =>
    inOrder.map(({ name }) => (typeof name === 'function' ? name(id, context) : undefined)).find((name) => typeof name === 'string');
  // Both `first` and `home` reach text.ts, and `first` ranks higher. `View as Box` in Row's code
  // leads to the folder View.
  expect([at('src/base/text.ts'), at('src/rows/Row.tsx'), view].map(groupOf)).toEqual(['first', 'home', 'home']);
  // Of the toolkit comes what is named, and not its list of all parts.
  expect([TOOLKIT, view.replace('View', 'Modal'), at('src/search/SearchScreen.tsx')].map(groupOf)).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});
