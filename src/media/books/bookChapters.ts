import type { BookChapter, BookPage, ContentRecord } from '../../services/records';

export interface ListedChapter extends BookChapter {
  /** The number of its first page in the book. */
  page: number;
}

const chaptersOf = (book: Pick<ContentRecord, 'content'>) => (book.content ?? []) as BookChapter[];

/** The chapters that have a name, each with the page that it begins on. A chapter without pages takes none. */
export function listChapters(book: Pick<ContentRecord, 'content'>, search = ''): ListedChapter[] {
  let page = 1;
  const listed = chaptersOf(book).map((chapter) => {
    const begins = page;
    page += chapter.pages?.length ?? 0;
    return { ...chapter, page: begins };
  });
  const wanted = search.toLowerCase();
  return listed.filter(({ title }) => title?.toLowerCase().includes(wanted));
}

/** What the hosted reader is told. */
export interface ReaderRecord {
  pages: BookPage[];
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
