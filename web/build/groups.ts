import { resolve } from 'node:path';
import { dirname, join } from 'node:path/posix';
import type { Rolldown } from 'vite';

type Context = Parameters<Exclude<Rolldown.CodeSplittingGroup['name'], string>>[1];

/** The toolkit's list of all its parts: whoever imports one of them needs no other. */
const TOOLKIT = /react-native-web\/dist\/index\.js$/;

/** The parts that a module names: each has a folder of its own. */
const partsOf = (toolkit: string, code: string) =>
  [...code.matchAll(/import\s*\{([^}]*)\}\s*from\s*["']react-native["']/g)]
    .flatMap(([, names]) => names!.split(','))
    .map((name) => join(dirname(toolkit), 'exports', name.trim().split(/\s/)[0]!, 'index.js'));

/** Whether a module comes with these files: all that they import, and what these import, but nothing that is fetched on demand. */
function comesWith(files: string[]) {
  let modules: Set<string> | undefined;
  return (id: string, context: Context) => {
    if (!modules) {
      modules = new Set();
      const wait = files.map((file) => resolve(file).replaceAll('\\', '/'));
      while (wait.length) {
        const next = wait.pop()!;
        if (modules.has(next)) continue;
        modules.add(next);
        const { importedIds = [], code = '' } = context.getModuleInfo(next) ?? {};
        wait.push(...importedIds.flatMap((imported) => (TOOLKIT.test(imported) ? partsOf(imported, code ?? '') : imported)));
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
    groupWith(
      'home',
      'src/browse/HomeScreen.tsx',
      'src/chrome/header/CityButton.tsx',
      'src/chrome/header/DefaultHeader.tsx',
      'src/chrome/header/HeaderFrame.tsx',
      'src/chrome/header/HeaderLogo.tsx',
      'src/chrome/header/NotificationIcon.tsx',
      'src/chrome/header/ProfileButton.tsx',
      'src/chrome/header/useLogos.ts',
    ),
    groupWith('shapes', 'src/shell/ScreenShapes.tsx'),
    // Most people come by the link of a title: what its page shares with others doesn't bring what only these need.
    { ...groupWith('title', 'src/content/ContentScreen.tsx'), minShareCount: 2 },
    // What else screens share, by what it is for.
    groupWith(
      'pages',
      'src/component/UI/Column.tsx',
      'src/component/UI/header/ScreenHeader.tsx',
      'src/component/UI/input/FieldError.tsx',
      'src/component/UI/page/FormScroll.tsx',
      'src/component/UI/page/NotFound.tsx',
      'src/component/UI/shape/ListShapes.tsx',
      // It weighs next to nothing, and is left to no group that weighs more.
      'src/platform/analytics/index.web.ts',
    ),
    groupWith('lists', 'src/reactions/comments/CommentList.tsx'),
    groupWith('playing', 'src/media/player/PlayerPage.tsx', 'src/playback/hosted/usePlayerAddress.ts', 'src/platform/video/index.web.tsx'),
    groupWith(
      'paying',
      'src/payments/barrierTo.ts',
      'src/payments/earlierPayments.ts',
      'src/checkout/history/queries.ts',
      'src/checkout/packages/offers.ts',
    ),
    groupWith('signingIn', 'src/session/resumeSignIn.ts', 'src/auth/form/useNavigator.ts'),
    { name: 'shared', minShareCount: 4 },
  ];
  return ordered.map((group, index) => ({ ...group, priority: ordered.length - index }));
}
