/*
 * Checks when an article's film is a picture and when it plays, and that its place survives the
 * way to the full screen and back. The parts around MiniNewsPlayer are mocked, and the mocks leave
 * what they were given in app, where a test can press play or speak as the player's page. The
 * places are the real store, shared by the tests, so each test opens a key of its own.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import type { ContentRecord } from '../../services/records';
import { playerPlaces } from '../player/places';
import { MiniNewsPlayer } from './MiniNewsPlayer';

interface Page {
  address: string;
  onFullScreen(): void;
  onMoment(seconds: number): void;
}

const app = vi.hoisted(() => ({
  isSeen: true,
  isFocused: true,
  page: undefined as Page | undefined,
  play: () => {},
  done: [] as unknown[],
  listeners: new Map<string, () => void>(),
}));
vi.mock('react-native', () => ({ StyleSheet: { create: (styles: object) => styles }, View: 'View' }));
vi.mock('../../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../../component/UI/image/ImageComponent', () => ({ ImageComponent: () => null }));
vi.mock('../../component/UI/Touchable', () => ({
  Touchable({ onPress }: { onPress(): void }) {
    app.play = onPress;
    return null;
  },
}));
vi.mock('../../core/data/useIsSeen', () => ({ useIsSeen: () => app.isSeen }));
vi.mock('../../core/form', () => ({ useIsDesktop: () => false }));
vi.mock('../../playback/useAdvertBreaks', () => ({ useAdvertBreaks: () => () => undefined }));
vi.mock('../../rows/useSliderWidth', () => ({ useContentWidth: () => 390 }));
vi.mock('../player/PlayerPage', () => ({
  PlayerPage(page: Page) {
    app.page = page;
    return null;
  },
}));
/**
 * One object for the whole run, so the effect that depends on it is not set up anew at each draw.
 * The mock below reads it inside a function, since vi.mock is moved above this line.
 */
const navigation = {
  isFocused: () => app.isFocused,
  navigate: (...to: unknown[]) => app.done.push(to),
  addListener(event: string, listener: () => void) {
    app.listeners.set(event, listener);
    return () => app.listeners.delete(event);
  },
};
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

const content = { _id: 'rain', title: 'The Rain', webhookResponse: { playerUrl: '/embed6?1' } } as ContentRecord;

function open(contentKey: string) {
  const { draw, leave } = createDrawing(MiniNewsPlayer);
  /** The address that plays; nothing while the picture stands there. */
  const look = () => {
    // Cleared first, or the page of an earlier draw would pass for one that is drawn now.
    app.page = undefined;
    draw({ contentKey, content, reload: () => undefined });
    return app.page as Page | undefined;
  };
  // The listener runs before isSeen changes and the next draw, so the component has already
  // decided whether to close the film.
  const go = (event: 'blur' | 'focus') => {
    app.listeners.get(event)!();
    app.isSeen = event === 'focus';
    return look()?.address;
  };
  look();
  return { look, go, leave };
}

beforeEach(() => {
  Object.assign(app, { isSeen: true, isFocused: true, done: [] });
  app.listeners.clear();
});

it('an article’s film begins at a press, and is a picture again for who was elsewhere', () => {
  const { look, go, leave } = open('v-1-x');
  expect(look()).toBeUndefined();
  app.play();
  expect(look()?.address).toBe('/embed6?1&autoplay=1');
  // The blur closes the film, and the focus does not open it again: both draws show the picture.
  expect([go('blur'), go('focus')]).toEqual([undefined, undefined]);
  leave();
  expect(app.listeners.size).toBe(0);
});

it('it goes to the whole screen with its place, and on from there when it comes back', () => {
  const { look, go } = open('v-2-x');
  app.play();
  look()!.onMoment(12);
  // A page that asks while its screen is not in front is ignored, so nothing is noted in done.
  app.isFocused = false;
  app.page!.onFullScreen();
  expect(app.done).toEqual([]);
  app.isFocused = true;
  app.page!.onFullScreen();
  expect(app.done).toEqual([['NewsFullScreen', { id: 'v-2-x', title: 'The Rain', currentTime: 12 }]]);
  expect(go('blur')).toBeUndefined();
  // Stands for the full screen, which moves the place from 12 to 40. The film has to go on from
  // 40, not from where it left.
  playerPlaces.keep('v-2-x', 40);
  expect(go('focus')).toBe('/embed6?1&autoplay=1&startTime=40');
});
