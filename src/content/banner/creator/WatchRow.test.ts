/*
 * Checks which buttons the row offers for an item and what the trailer button does. The modules
 * around the row are replaced by small fakes that share one object: a test puts a ticket price in,
 * the fake Touchable records handlers by label, and the fake player, toast and play hook write
 * down what happened. Each drawing starts with an empty set of buttons.
 */
import type { ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../../tests/unit/draw';
import type { ContentRecord } from '../../../services/records';
import { WatchRow } from './WatchRow';

/**
 * Vitest lifts vi.mock calls above the imports, so the state that their factories share has to be
 * hoisted as well. `price` goes in; `buttons` and `done` come out.
 */
const app = vi.hoisted(() => ({ price: undefined as object | undefined, buttons: new Map<string, () => void>(), done: [] as unknown[] }));
vi.mock('react-native', async (importOriginal) => ({ ...(await importOriginal<object>()), View: 'View' }));
vi.mock('expo-linear-gradient', () => ({ LinearGradient: ({ children }: { children: ReactNode }) => children }));
vi.mock('../../../base/Toast', () => ({ Toast: { showWarning: (text: string) => app.done.push(text) } }));
vi.mock('../../../component/UI/spinner/SpinnerAnimation', () => ({ SpinnerAnimation: () => null }));
vi.mock('../../../component/UI/Touchable', () => ({
  Touchable({ accessibilityLabel, disabled, onPress }: { accessibilityLabel: string; disabled?: boolean; onPress(): void }) {
    // A disabled button isn't recorded, which is how the restricted film ends with an empty list.
    if (!disabled) app.buttons.set(accessibilityLabel, onPress);
    return null;
  },
}));
// Without a query there is no data, so a price that is set for a film that isn't a rental can't
// reach the label: that case must read "See the plans".
vi.mock('../../../core/data/useRecord', () => ({ useRecord: (query?: object) => ({ data: query && app.price }) }));
vi.mock('../../../core/hooks/ThemeHooks', () => ({ useThemeConfig: () => ({}), useUserAuthenticated: () => [true, 'asha'] }));
vi.mock('../../../core/text/Text', () => ({ Text: () => null }));
vi.mock('../../../core/utilities/NavigationUtility', () => ({
  NavigationUtility: { navigateToPlayer: (_: object, id: string, __: string, trailer: boolean) => app.done.push({ id, trailer }) },
}));
vi.mock('../../../core/utilities/PaymentUtility', () => ({
  PaymentUtility: { isTVOD: ({ TVOD }: ContentRecord) => Boolean(TVOD), getTvod: () => undefined },
}));
vi.mock('../../../downloads/isDownloadable', () => ({ isDownloadable: () => false }));
vi.mock('../../../routes/navigation', () => ({ useAppNavigation: () => ({}) }));
vi.mock('../../buttons/usePlay', () => ({ usePlay: () => ({ press: () => app.done.push('film'), isBusy: false }) }));
vi.mock('./DownloadMenu', () => ({ DownloadMenu: () => null }));

/**
 * Draws the row once and gives the labels of the enabled buttons, leaving out the trailer, which
 * none of the expectations list. The handlers stay in the map after leave(), so a test can still
 * press them.
 */
function open(content: object, loading = false) {
  app.buttons.clear();
  const { draw, leave } = createDrawing(WatchRow);
  draw({ content: { title: 'Night Ferry', ...content } as ContentRecord, contentId: 'ferry', loading } as Parameters<typeof WatchRow>[0]);
  leave();
  return [...app.buttons.keys()].filter((label) => label !== 'Trailer');
}

// Fields are replaced on the same object, because the fakes hold on to `app` itself. The buttons
// are left to open().
beforeEach(() => void Object.assign(app, { price: undefined, done: [] }));

it.each([
  [{ playable: true }, undefined, ['Play now']],
  [{ playable: true, currentTime: 60, TVOD: {} }, { price: 99 }, ['Resume']],
  [{}, { price: 99 }, ['See the plans']],
  [{ TVOD: {} }, { price: 4, currency: 'USD' }, ['Buy ticket @ USD 4']],
  [{ TVOD: {} }, { price: 99 }, ['Buy ticket @ INR 99']],
  [{ TVOD: {} }, undefined, ['Buy ticket']],
  [{ playable: true, restricted: true }, undefined, []],
])('%o with the ticket %o leads on by %o', (content, price, labels) => {
  // Has to come before the drawing, as the fake useRecord reads it during the render.
  app.price = price;
  expect(open(content)).toEqual(labels);
});

// Three presses leave two entries: the one made while loading adds nothing.
it('a trailer plays, and a film without one says so once that is known', () => {
  open({ trailer: 'clip' });
  app.buttons.get('Trailer')!();
  open({}, true);
  app.buttons.get('Trailer')!();
  open({});
  app.buttons.get('Trailer')!();
  expect(app.done).toEqual([{ id: 'ferry', trailer: true }, 'Trailer not found !!']);
});
