/*
 * Drives Autoplay with mocked surroundings and fake timers, and checks what it starts and when.
 * The mocked navigation helpers and the onSkip callback write to one list, app.done, so a test can
 * compare the exact outcome, including that nothing happened. The mocks read the shared app object
 * when they are called, which lets a test change the found item or the focus halfway through. The
 * key handling from nextItem is not mocked here.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { ContentRecord } from '../../services/records';
import type { PlayerItem } from '../usePlayerItem';
import { Autoplay } from './Autoplay';

const app = vi.hoisted(() => ({
  next: undefined as object | undefined,
  isFocused: true,
  done: [] as unknown[],
  // Does nothing until the component subscribes; the navigation mock then puts the listener here
  // for a test to call.
  blur: () => {},
}));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles }, View: 'View' }));
vi.mock('../../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../../component/UI/image/ImageComponent', () => ({ ImageComponent: () => null }));
vi.mock('../../component/UI/ProgressRing', () => ({ ProgressRing: () => null }));
vi.mock('../../component/UI/Touchable', () => ({ Touchable: () => null }));
vi.mock('../../core/context/DataContext', () => ({ DataContext: { get: () => ({}) } }));
// The read function is not run, so neither the search for the next item nor the question whether
// it may be played takes part. Both answers come from app.next.
vi.mock('../../core/data/useRecord', () => ({ useRecord: () => ({ data: app.next }) }));
vi.mock('../../core/form', () => ({ useIsDesktop: () => true, formStyles: () => () => ({}) }));
vi.mock('../../core/hooks/ThemeHooks', () => ({
  useColorPalette: () => ({ backgroundColor: '#000000', buttonColor: '#ff0000', textColor: '#ffffff' }),
}));
vi.mock('../../core/providers/DimensionsProvider', () => ({ useDimensionsContext: () => undefined }));
vi.mock('../../core/text/Text', () => ({ Text: () => null }));
vi.mock('../../core/utilities/NavigationUtility', () => ({
  NavigationUtility: {
    navigate: (_navigation: object, { _id }: ContentRecord) => app.done.push(['page', _id]),
    navigateToVideoPlayer: (_navigation: object, key: string) => app.done.push(['episode', key]),
    navigateToPlayerWithContent: (_navigation: object, { _id }: ContentRecord) => app.done.push(['film', _id]),
  },
}));
vi.mock('../../platform/pageLayer', () => ({ pageLayer: { cover: () => () => undefined } }));
const navigation = {
  isFocused: () => app.isFocused,
  addListener(_event: string, listener: () => void) {
    app.blur = listener;
    return () => void (app.blur = () => {});
  },
};
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

const next = (canPlay: boolean) => ({ item: { _id: 'next', title: 'Salt' }, canPlay });

function end(key = 'v-ferry-list') {
  const { draw, leave } = createDrawing(Autoplay);
  const look = () => draw({ item: { key } as PlayerItem, onSkip: () => app.done.push('skipped') });
  look();
  /** Each second is drawn before the next one begins. */
  const wait = async (seconds: number) => {
    // The countdown sets its next timeout in an effect after a render. Ten seconds in one go would
    // not give it the renders in between.
    for (let second = 0; second < seconds; second += 1) {
      await vi.advanceTimersByTimeAsync(1000);
      look();
    }
  };
  return { wait, leave };
}

beforeEach(() => {
  // The object is changed in place because the mocks hold on to it; a new one would not reach
  // them.
  Object.assign(app, { next: next(true), isFocused: true, done: [] });
  vi.useFakeTimers();
});
afterEach(() => void vi.useRealTimers());

it.each<[string, string, object | undefined, unknown[]]>([
  ['the next film', 'v-ferry-list', next(true), [['film', 'next']]],
  ['the page of one that has to be bought', 'v-ferry-list', next(false), [['page', 'next']]],
  ['the next episode', 'e-first-season-series-list', { ...next(true), seasonId: 'season' }, [['episode', 'e-next-season-series-list']]],
  ['nothing', 'v-ferry-list', undefined, []],
])('ten seconds after a film comes %s', async (_what, key, found, expected) => {
  app.next = found;
  const { wait } = end(key);
  await wait(9);
  // Nine timeouts have brought the countdown from 10 to 1. The tenth starts what follows.
  expect(app.done).toEqual([]);
  await wait(1);
  expect(app.done).toEqual(expected);
});

it('nothing starts behind another screen, nor after the player was closed', async () => {
  const first = end();
  app.blur();
  // Emptying the list here lets the check below see just what the countdown adds. The component
  // stays drawn after the skip, so its countdown goes on and has to be stopped by the focus check.
  expect(app.done.splice(0)).toEqual(['skipped']);
  app.isFocused = false;
  await first.wait(12);
  expect(app.done).toEqual([]);
  first.leave();
  app.isFocused = true;
  const second = end();
  await second.wait(5);
  // Leaving after five of the ten seconds has to clear the pending timeout.
  second.leave();
  await vi.advanceTimersByTimeAsync(20000);
  expect(app.done).toEqual([]);
});
