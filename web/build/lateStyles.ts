import type { Plugin } from 'vite';

const SHEET = /react-native-web\/dist\/exports\/StyleSheet\/index\.js$/;

const CHANGES = [
  // What is declared waits…
  ['compiledStyles = compileAndInsertAtomic(styleObj);', 'compiledStyles = null;'],
  // … until something has it on.
  [
    'var compiledStyle = staticStyleMap.get(style);',
    `var compiledStyle = staticStyleMap.get(style);
      if (compiledStyle === null) staticStyleMap.set(style, (compiledStyle = compileAndInsertAtomic(style)));`,
  ],
] as const;

/**
 * The toolkit writes the rules of all declared styles into the page while the code loads: a third of what a slow phone does
 * before it draws anything, and most of them belong to looks that this customer hasn't chosen. They are written when they
 * are first worn. Which rule wins doesn't depend on their order.
 */
export function lateStyles(): Plugin {
  return {
    name: 'late-styles',
    apply: 'build',
    transform(code, id) {
      if (!SHEET.test(id)) return undefined;
      return CHANGES.reduce((changed, [from, to]) => {
        if (changed.split(from).length !== 2) throw new Error(`The toolkit has no longer this one line: ${from}`);
        return changed.replace(from, () => to);
      }, code);
    },
  };
}
