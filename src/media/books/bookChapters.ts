import type { BookChapter, ContentRecord } from '../../services/records';

export interface ListedChapter extends BookChapter {
  title: string;
  /** The number of its first page in the book. */
  page: number;
}

const chaptersOf = (book: Pick<ContentRecord, 'content'>) => (book.content ?? []) as BookChapter[];

/** The chapters that have a name, each with the page that it begins on. A chapter without pages takes none. */
export function listChapters(book: Pick<ContentRecord, 'content'>, search = ''): ListedChapter[] {
  let page = 1;
  const wanted = search.toLowerCase();
  return chaptersOf(book).flatMap((chapter) => {
    const { _id, title, pages = [] } = chapter;
    const begins = page;
    page += pages.length;
    return _id && title?.toLowerCase().includes(wanted) ? [{ ...chapter, title, page: begins }] : [];
  });
}

/** What the hosted reader is told. */
export interface ReaderRecord {
  pages: unknown[];
  /** The page to open, counted from 1. With 0 it opens at its start. */
  index: number;
  platform: 'mobile' | 'web';
}

export function readerRecord(
  book: Pick<ContentRecord, 'content'>,
  chapterId: string | undefined,
  platform: ReaderRecord['platform'],
): ReaderRecord {
  const chapters = chaptersOf(book);
  const at = chapters.findIndex(({ _id }) => _id === chapterId);
  const before = chapters.slice(0, Math.max(at, 0)).flatMap(({ pages = [] }) => pages).length;
  return { pages: chapters.flatMap(({ pages = [] }) => pages), index: before && before + 1, platform };
}
