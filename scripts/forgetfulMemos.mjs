// Finds components in `memo()` that reach a `useEffectEvent`, be it through other hooks: React 19.2 calls the first one
// that they drew for good. The component around them, or one within, may have it.
const DECLARATIONS = /\n(?=(?:export |default |async )*(?:function|const) \w)/;
const NAME = /^(?:export |default |async )*(?:function|const) (\w+)/;

/** Of all these texts, each component with the hook that it should not call. */
export function forgetfulMemos(texts) {
  const parts = texts.flatMap((text) => text.split(DECLARATIONS)).map((part) => ({ name: part.match(NAME)?.[1], part }));
  const hooksOf = (part) => [...part.matchAll(/\b(use[A-Z]\w*)\(/g)].map(([, hook]) => hook);

  const forgetful = new Set(['useEffectEvent']);
  for (let before = 0; before < forgetful.size;) {
    before = forgetful.size;
    for (const { name, part } of parts)
      if (/^use[A-Z]/.test(name) && hooksOf(part).some((hook) => forgetful.has(hook))) forgetful.add(name);
  }
  return parts
    .filter(({ part }) => /^.* = memo\(/.test(part))
    .flatMap(({ name, part }) => hooksOf(part).flatMap((hook) => (forgetful.has(hook) ? [{ name, hook }] : [])));
}
