/*
 * Checks when the creator page lets its list read further, and what its retry reads again. The
 * mocked hooks take their answers from the shared object `app`, and the mocked components and
 * `again` functions write back to it what reached them. `open` sets the answers, draws the screen
 * once and returns the `hasMore` that the list was given.
 */
import type { ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import CreatorScreen from './CreatorScreen';

interface Page {
  list: { hasMore: boolean };
}

/**
 * Hoisted because the mock factories below use it. `open` does not empty `read`, so a second test
 * that retries would find the names from the first one in it.
 */
const app = vi.hoisted(() => ({
  creator: undefined as object | undefined,
  list: {} as object,
  page: undefined as Page | undefined,
  notice: undefined as (() => void) | undefined,
  read: [] as string[],
}));
vi.mock('react-native', async (importOriginal) => ({ ...(await importOriginal<object>()), View: 'View' }));
vi.mock('../component/UI/gradient/LinearGradientWidget', () => ({
  LinearGradientWidget: ({ children }: { children: ReactNode }) => children,
}));
vi.mock('../component/UI/page/Notice', () => ({
  Notice({ retry }: { retry(): void }) {
    app.notice = retry;
    return null;
  },
}));
vi.mock('../core/data/useIsSeen', () => ({ useIsSeen: () => true }));
// Instead of fetching, `again` notes its name at once, so a test can look at `read` without
// waiting.
vi.mock('../core/data/usePages', () => ({ usePages: () => ({ ...app.list, again: async () => void app.read.push('videos') }) }));
vi.mock('../core/form', () => ({ formStyles: () => () => ({}), measures: () => ({}), useIsDesktop: () => false }));
vi.mock('../core/hooks/ThemeHooks', () => ({ useConfiguration: () => ({}) }));
vi.mock('../reactions/useSubscription', () => ({
  useChannelNews: () => undefined,
  useSubscription: () => ({ creator: app.creator, state: 'ready', again: async () => void app.read.push('creator') }),
}));
vi.mock('../routes/navigation', () => ({
  useAppNavigation: () => ({}),
  useRouteParams: () => ({ creatorId: 'mira' }),
  useScreenTitle: () => undefined,
}));
vi.mock('../rows/LazyPage', () => ({
  LazyPage(page: Page) {
    app.page = page;
    return null;
  },
}));
vi.mock('./page/PersonHead', () => ({ CreatorHeader: () => null, PersonHead: () => null, PersonShapes: () => null }));
vi.mock('./page/useVideoRows', () => ({ useVideoRows: () => [], VideosShapes: () => null }));

/**
 * The page and notice of the draw before are cleared first, or they would pass for this one's. An
 * undefined result means that the list was not drawn at all.
 */
function open(creator: object | undefined, list: object) {
  Object.assign(app, { creator, list: { state: 'ready', hasMore: true, ...list }, page: undefined, notice: undefined });
  const { draw, leave } = createDrawing(CreatorScreen);
  draw({});
  leave();
  return app.page?.list.hasMore;
}

it('the list ends with the last video that its creator has, and without their record where the pages end', () => {
  const items = [{ _id: 'ferry' }, { _id: 'harbour' }];
  const creator = (totalCount: number) => ({ _id: 'mira', name: 'Mira', creator: { videos: { totalCount } } });
  // Two videos are loaded. Of three, one is still to come; of two, none is, although the pages
  // themselves claim to have more.
  expect([open(creator(3), { items }), open(creator(2), { items })]).toEqual([true, false]);
  // With no record there is no total to compare with, so the answer of the pages goes through as
  // it is.
  expect([open(undefined, { items }), open(undefined, { items, hasMore: false })]).toEqual([true, false]);
});

it('where nothing came, both are read again', () => {
  // Neither a record nor a video: the notice stands in place of the list.
  expect(open(undefined, { items: [] })).toBe(undefined);
  app.notice!();
  // The order is that of the calls in the screen's retry, which starts the record before the
  // videos.
  expect(app.read).toEqual(['creator', 'videos']);
});
