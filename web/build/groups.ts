import { resolve } from 'node:path';
import type { Rolldown } from 'vite';

type Context = Parameters<Exclude<Rolldown.CodeSplittingGroup['name'], string>>[1];

/** The toolkit's list of all its parts: whoever imports one of them needs no other. */
const TOOLKIT = /react-native-web\/dist\/index\.js$/;

/** Whether a module comes with these files: all that they import, and what these import, but nothing that is fetched on demand. */
function comesWith(files: string[]) {
  let modules: Set<string> | undefined;
  return (id: string, context: Context) => {
    if (!modules) {
      modules = new Set();
      const wait = files.map((file) => resolve(file));
      while (wait.length) {
        const next = wait.pop()!;
        if (modules.has(next) || TOOLKIT.test(next)) continue;
        modules.add(next);
        wait.push(...(context.getModuleInfo(next)?.importedIds ?? []));
      }
    }
    return modules.has(id);
  };
}

const groupWith = (name: string, ...files: string[]) => {
  const belongs = comesWith(files);
  return { name: (id: string, context: Context) => (belongs(id, context) ? name : null) };
};

/**
 * Left to itself the bundler makes a file of whatever two screens share: hundreds of them, and home waits for thirty.
 * These are one file each. A module that several could have goes to the first.
 */
export function groups(): Rolldown.CodeSplittingGroup[] {
  const ordered = [
    groupWith('first', 'src/firstRequests.ts'),
    { name: 'app', tags: ['$initial' as const], includeDependenciesRecursively: false },
    // With what every look of its header has.
    groupWith('home', 'src/browse/HomeScreen.tsx', 'src/chrome/header/DefaultHeader.tsx', 'src/chrome/header/HeaderFrame.tsx'),
    { name: 'shared', minShareCount: 4 },
  ];
  return ordered.map((group, index) => ({ ...group, priority: ordered.length - index }));
}
