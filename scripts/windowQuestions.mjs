// Finds who asks for the window's form while a module loads or a component draws: nobody would ask again when a phone is
// turned or a window narrowed. At a press and in an effect it is the right question.
import { parseSync } from 'vite';

const ASKS = /^(PlatformUtility\.(isDesktopWeb|isMobileWeb|isMobile|select)|windowWidth|Dimensions\.get)$/;
const SIZE = /^window\.inner(Width|Height)$/;
/** Functions given to these run at once. */
const AT_ONCE = /^(useMemo|useState|useDataContext|usePicked|formStyles)$|\.(map|flatMap|filter|find|some|every|forEach|reduce)$/;
const WRAPS = /^(memo|forwardRef|React\.memo)$/;
const DRAWS = /^([A-Z]|use[A-Z])/;

/** Each question as it is written, with `when`: "loading" or "drawing". */
export function windowQuestions(file, text) {
  const found = [];
  const source = (node) => text.slice(node.start, node.end);

  /** `name` is what the node is called, if it is a function; `when` is nothing where anybody may ask. */
  function look(node, when, name, parentCall) {
    if (Array.isArray(node)) return node.forEach((each) => look(each, when, undefined, parentCall));
    if (!node || typeof node !== 'object') return;
    if (/Function/.test(node.type)) {
      const own = node.id?.name ?? name;
      if (own && DRAWS.test(own)) when = 'drawing';
      else if (!AT_ONCE.test(parentCall ?? '')) when = undefined;
    }
    if (when) {
      const asked =
        (node.type === 'CallExpression' && ASKS.test(source(node.callee))) ||
        (node.type === 'MemberExpression' && SIZE.test(source(node))) ||
        // Whoever is handed all the questions asks them now.
        (parentCall && node.type === 'Identifier' && node.name === 'PlatformUtility');
      if (asked) return void found.push({ question: source(node), when });
    }
    if (node.type === 'CallExpression') {
      const callee = source(node.callee);
      look(node.callee, when);
      node.arguments.forEach((argument) => look(argument, when, WRAPS.test(callee) ? name : undefined, callee));
      return;
    }
    if (node.type === 'VariableDeclarator') return look(node.init, when, node.id.name);
    // A component's slides and cells are drawn with it.
    if (node.type === 'JSXAttribute' && String(node.name.name).startsWith('render')) return look(node.value, when, 'Drawn');
    for (const [key, value] of Object.entries(node)) if (key !== 'type') look(value, when);
  }
  look(parseSync(file, text).program.body, 'loading');
  return found;
}
