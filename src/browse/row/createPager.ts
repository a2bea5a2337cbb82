import type { ContentRecord } from '../../services/records';

/** So many points of scrolling ask for one page. */
const STEP = 100;
export const PAGE_SIZE = 25;

interface Options {
  /** Pages count from 1: the list came with its first items. */
  loadPage: (page: number) => Promise<readonly ContentRecord[] | undefined>;
  add: (items: readonly ContentRecord[]) => void;
}

/** Milliseconds before a failed page is asked again, longer after each failure. */
const PAUSE = 2000;

/**
 * Loads further pages of a list while it is scrolled, one at a time. A page that failed is asked again when
 * the scrolling goes on, or after a pause: at the end of what is there nobody can scroll on.
 */
export function createPager({ loadPage, add }: Options) {
  let page = 0;
  let offset = 0;
  let loading = false;
  let finished = false;
  let failures = 0;
  let retry: ReturnType<typeof setTimeout> | undefined;

  async function next(isWanted = offset > STEP * (page + 1)) {
    if (loading || finished || !isWanted) return;
    loading = true;
    clearTimeout(retry);
    try {
      const items = (await loadPage(page + 1)) ?? [];
      if (finished) return;
      page += 1;
      failures = 0;
      add(items);
      finished = items.length < PAGE_SIZE;
    } catch (error) {
      console.error('error while loading  MoreContent', error);
      failures += 1;
      retry = setTimeout(() => void next(), PAUSE * failures);
      return;
    } finally {
      loading = false;
    }
    await next();
  }

  return {
    scrolled(to: number) {
      offset = to;
      return next();
    },
    /** One page for a list that is too short to be scrolled. */
    fill: () => next(true),
    /** The list has gone or is another one: what is still on its way is dropped. */
    end() {
      finished = true;
      clearTimeout(retry);
    },
  };
}
