import type { ReactElement, ReactNode } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import type { ContentRecord } from '../services/records';
import SavedReelsScreen from './SavedReelsScreen';

interface List {
  data: ContentRecord[];
  renderItem(row: { item: ContentRecord }): ReactElement<{ accessibilityLabel: string; onPress(): void }>;
}

/**
 * Shared between the mocks and the test, and therefore hoisted. `isUser` is switched in the middle
 * to play a sign-out.
 */
const app = vi.hoisted(() => ({ isUser: true, list: undefined as List | undefined, opened: [] as unknown[] }));
vi.mock('react-native', async (importOriginal) => ({
  ...(await importOriginal<object>()),
  // Draws no rows itself: the test calls `renderItem` on the props kept here.
  FlatList(list: List) {
    app.list = list;
    return null;
  },
  StyleSheet: { create: (styles: object) => styles },
  View: 'View',
}));
// Passes its children on, as the grid would otherwise never be drawn.
vi.mock('../component/UI/gradient/LinearGradientWidget', () => ({
  LinearGradientWidget: ({ children }: { children: ReactNode }) => children,
}));
vi.mock('../component/UI/header/ScreenHeader', () => ({ ScreenHeader: () => null }));
vi.mock('../component/UI/image/ImageComponent', () => ({ ImageComponent: () => null }));
vi.mock('../component/UI/page/Notice', () => ({ Notice: () => null }));
vi.mock('../component/UI/Touchable', () => ({ Touchable: () => null }));
vi.mock('../core/context/resetTo', () => ({ resetTo: ({ name }: { name: string }) => app.opened.push(name) }));
vi.mock('../core/data/useRecord', () => ({
  useRecord: () => ({
    state: 'ready',
    data: [
      { _id: 'gulls', title: 'Gulls at dawn' },
      { _id: 'nets', title: 'Mending nets' },
    ],
  }),
}));
vi.mock('../core/form', () => ({ useIsDesktop: () => false, useMeasures: () => ({ edge: 0, right: 0, across: 0, down: 0 }) }));
vi.mock('../core/hooks/ThemeHooks', () => ({ useIconText: () => '', useUserAuthenticated: () => [app.isUser] }));
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => ({ push: (...to: unknown[]) => app.opened.push(to) }) }));
vi.mock('../rows/shapes/GridShapes', () => ({ GridShapes: () => null }));

it('a press opens the feed at that reel, and who has signed out is led home', () => {
  const { draw, leave } = createDrawing<object, { onLayout(event: object): void }>(SavedReelsScreen);
  // The grid draws no list before it knows its width, so a layout is reported first and the next
  // draw brings the list.
  draw({}).onLayout({ nativeEvent: { layout: { width: 360 } } });
  draw({});
  for (const item of app.list!.data) app.list!.renderItem({ item }).props.onPress();
  // `splice(0)` also empties the record, so that only the way home is left to compare at the end.
  expect(app.opened.splice(0)).toEqual([
    ['reels', { reelId: 'gulls', title: 'gulls-at-dawn' }],
    ['reels', { reelId: 'nets', title: 'mending-nets' }],
  ]);
  app.isUser = false;
  draw({});
  expect(app.opened).toEqual(['home']);
  leave();
});
