/*
 * Checks which buttons the review form shows, and whether they can be pressed, for the different
 * outcomes of reading the kept review. Each row sets that outcome, draws the form once and
 * compares the buttons that the mocked Button has noted. The layout components are reduced to
 * their children, so that the buttons inside them are still drawn.
 */
import type { ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import ReviewScreen from './ReviewScreen';

/**
 * `kept` is the answer to the next read. `buttons` maps a title to whether it can be pressed; a
 * title that is absent was not drawn.
 */
const app = vi.hoisted(() => ({ kept: {} as { data?: object; state: string }, buttons: new Map<string, boolean>() }));
const plain = vi.hoisted(
  () =>
    ({ children }: { children?: ReactNode }) =>
      children,
);
vi.mock('react-native', async (importOriginal) => ({ ...(await importOriginal<object>()), View: 'View' }));
vi.mock('../component/UI/button/Button', () => ({
  Button({ title, disabled }: { title: string; disabled: boolean }) {
    app.buttons.set(title, !disabled);
    return null;
  },
}));
vi.mock('../component/UI/Column', () => ({ Column: plain }));
vi.mock('../component/UI/gradient/LinearGradientWidget', () => ({ LinearGradientWidget: plain }));
vi.mock('../component/UI/header/ScreenHeader', () => ({ ScreenHeader: () => null }));
vi.mock('../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../component/UI/image/ImageComponent', () => ({ ImageComponent: () => null }));
vi.mock('../component/UI/input/Input', () => ({ Input: () => null }));
vi.mock('../component/UI/page/FormScroll', () => ({ FormScroll: plain }));
vi.mock('../component/UI/Touchable', () => ({ Touchable: () => null }));
vi.mock('../core/text/Text', () => ({ Text: () => null }));
// The route below brings the title along, so the form makes no query for its details and gets
// "none". The kept review is then the one read that receives `app.kept`.
vi.mock('../core/data/useRecord', () => ({ useRecord: (query?: object) => (query ? app.kept : { state: 'none' }) }));
vi.mock('../core/form', () => ({ formStyles: () => () => ({}), measures: () => ({}) }));
vi.mock('../core/hooks/requireUser', () => ({ requireUser: () => true }));
vi.mock('../core/hooks/ThemeHooks', () => ({ useColorPalette: () => ({}), useUserAuthenticated: () => [true, 'asha'] }));
vi.mock('../routes/navigation', () => ({
  useAppNavigation: () => ({}),
  useRouteParams: () => ({ id: 'ferry', content: { _id: 'ferry', title: 'Night Ferry' } }),
}));

// The map outlives a test, so a DELETE from the row before would otherwise count for this one.
beforeEach(() => app.buttons.clear());

// False and absent differ. With nothing kept, DELETE is there but disabled, as the form is empty;
// with kept stars or words, or after a failed read, it is left out. The title of the other button
// is UPDATE when a review was read and POST when not.
it.each([
  ['a like alone can be taken back', { state: 'ready', data: { isLiked: true } }, { DELETE: true, UPDATE: true }],
  ['stars can only be changed', { state: 'ready', data: { rating: 4 } }, { UPDATE: true }],
  ['words can only be changed', { state: 'ready', data: { comment: 'Fine' } }, { UPDATE: true }],
  ['there is nothing to take back', { state: 'ready' }, { DELETE: false, POST: true }],
  ['nothing is sent before the kept one is known', { state: 'loading' }, { DELETE: false, POST: false }],
  ['nobody knows whether the kept one has stars', { state: 'failed' }, { POST: true }],
])('a review: %s', (_, kept, buttons) => {
  app.kept = kept;
  const { draw, leave } = createDrawing(ReviewScreen);
  draw({});
  // The whole set is compared, so a button too many fails as well as one missing.
  expect(Object.fromEntries(app.buttons)).toEqual(buttons);
  leave();
});
