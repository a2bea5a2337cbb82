import type { Library } from './library';
import type { SeedContent } from '../seed';

export type SearchKind = 'videos' | 'audios' | 'news';

/** The app puts a backslash before every character that a pattern would read as its own. */
function plain(text: string): string {
  return text.replace(/\\(.)/g, '$1');
}

/** Words as people type them: without accents and apostrophes, one blank between two. Marks that spell a word, as in Hindi, stay. */
export function fold(text: string): string {
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f\u093c'’]/g, '')
    .replace(/[\p{P}\s]+/gu, ' ')
    .toLowerCase()
    .trim();
}

export function isOfKind(item: SeedContent, kind: SearchKind): boolean {
  if (kind === 'audios') return Boolean(item.isAudio) || item.type === 'album';
  if (kind === 'news') return Boolean(item.isNews);
  return (item.type ?? 'video') === 'video' && !item.isAudio && !item.isNews && !item.link;
}

/** Letters. A longer text fits nothing, and would be read anew for every name that there is. */
const longestWanted = 200;

/** How well a text fits a name: 0 is not at all. */
export function fit(text: string, name: string | undefined): number {
  const wanted = text.length > longestWanted ? '' : fold(plain(text));
  const folded = fold(name ?? '');
  if (!wanted || !wanted.split(' ').every((word) => folded.includes(word))) return 0;
  return folded === wanted ? 5 : folded.startsWith(wanted) ? 4 : folded.includes(wanted) ? 3 : 2;
}

export function bestFirst<Item>(items: Item[], score: (item: Item) => number): Item[] {
  return items
    .map((item) => ({ item, score: score(item) }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map(({ item }) => item);
}

/** Items of one kind by title, then by the people and genres in them. Episodes are found through their series; songs by their own names. */
export function searchContent(library: Library, text: string, kind: SearchKind, genre?: string): SeedContent[] {
  const { content } = library.state.records;
  const candidates = content.filter((item) => isOfKind(item, kind) && (item.isAudio || !library.parentOf(item._id)));
  if (genre) return candidates.filter((item) => hasGenre(item, plain(genre)));
  return bestFirst(candidates, (item) => {
    const byTitle = fit(text, item.title);
    if (byTitle) return byTitle;
    const people = library.people(item.casts ?? []).map(({ name }) => name);
    return [...people, ...(item.genres ?? [])].some((name) => fit(text, name)) ? 1 : 0;
  });
}

export function hasGenre(item: { genres?: string[] }, genre: string): boolean {
  return Boolean(item.genres?.some((name) => fold(name) === fold(genre)));
}
