import { useImperativeHandle, type Ref } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { beSignedIn } from '../../tests/unit/backEnd';
import { createDrawing } from '../../tests/unit/draw';
import type { PlayerNews } from '../playback/hosted/playerNews';
import type { PlayerItem } from './usePlayerItem';
import { WebviewComponent } from './WebviewComponent';

interface Player {
  ref: Ref<object>;
  address: string;
  onLoad(): void;
  onNews(news: PlayerNews): void;
}

const app = vi.hoisted(() => ({
  player: undefined as Player | undefined,
  /** Offers what follows. */
  skip: undefined as (() => void) | undefined,
  isFocused: true,
  isUserAuthorized: true,
  params: {} as object,
  done: [] as unknown[],
}));
vi.mock('../core/context/DataContext', () => ({
  DataContext: {
    // A film with the id 'found' counts as the one a search has led to, and has its address here
    // instead of in `contentUrl`.
    get: () => ({
      isUserAuthorized: app.isUserAuthorized,
      searchedContentId: 'found',
      searchedContentPlayerUrl: '/found?1',
      setsearchedContentPlayerUrl: () => undefined,
    }),
  },
}));
vi.mock('../core/hooks/ThemeHooks', () => ({ useThemeConfig: () => ({}) }));
vi.mock('../core/utilities/NavigationUtility', () => ({ NavigationUtility: { goBack: () => app.done.push('back') } }));
vi.mock('../platform/pictureInPicture', () => ({ pictureInPicture: { enter: async () => void app.done.push('small window') } }));
vi.mock('../playback/hosted/HostedPlayer', () => ({
  HostedPlayer(player: Player) {
    app.player = player;
    const page = { post: (message: object) => app.done.push(message), run: () => undefined };
    // The component speaks with the page through this ref, so its messages land in `app.done`.
    useImperativeHandle(player.ref, () => ({ page }));
    return null;
  },
}));
vi.mock('../playback/useAdvertBreaks', () => ({ useAdvertBreaks: () => () => undefined }));
vi.mock('./autoplay/Autoplay', () => ({
  Autoplay({ onSkip }: { onSkip(): void }) {
    app.skip = onSkip;
    return null;
  },
}));
vi.mock('./useLevels', () => ({ useLevels: () => ({}) }));
vi.mock('./useViewersPlace', () => ({ useViewersPlace: () => () => undefined }));
const navigation = { isFocused: () => app.isFocused, setParams: (params: object) => app.done.push(params) };
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation, useRouteParams: () => app.params }));

function open(_id = 'ferry', trailer = false) {
  const item = { key: `v-${_id}-x`, content: { _id, title: 'Night Ferry', encodeId: 7, videoAppId: 'app' } } as unknown as PlayerItem;
  const { draw, leave } = createDrawing(WebviewComponent);
  const look = () => {
    // Cleared before the drawing and set again only if Autoplay is drawn, which makes it a sign of
    // the offer.
    app.skip = undefined;
    draw({ item, trailer, contentUrl: '/embed?1', onBack: () => undefined, onRefused: (at) => app.done.push({ refusedAt: at }) });
    return Boolean(app.skip);
  };
  look();
  const hear = (news: PlayerNews) => {
    app.player!.onNews(news);
    return look();
  };
  return { look, hear, leave };
}

beforeEach(() => void Object.assign(app, { isFocused: true, isUserAuthorized: true, params: {}, done: [] }));
afterEach(() => void vi.useRealTimers());

// Reaching the full length, 600 of 600, is an end even without a message that says so, and
// slipping back to 599.9 doesn't withdraw the offer. Once skipped, it stays away at a repeated
// end, until the film has gone back, here to 3, and ends again. A trailer offers nothing.
it('what follows is offered at the end, and not again to who does not want it, before the next end', () => {
  const { hear, look } = open();
  expect(hear({ currentTime: 599, duration: 600 })).toBe(false);
  expect(hear({ currentTime: 600, duration: 600 })).toBe(true);
  expect(hear({ currentTime: 599.9, duration: 600 })).toBe(true);
  app.skip!();
  expect(look()).toBe(false);
  expect(hear({ ended: true })).toBe(false);
  expect(hear({ currentTime: 3, duration: 600 })).toBe(false);
  expect(hear({ ended: true })).toBe(true);
  expect(open('ferry', true).hear({ ended: true })).toBe(false);
});

// Both messages lead back while the screen is in view. Under another screen the second one does
// nothing, but a refusal is still passed on, with its place.
it('the page’s way back leaves its own screen alone, and its small window opens only while it is there', async () => {
  vi.useFakeTimers();
  const { hear, leave } = open();
  hear({ back: true });
  hear({ exitPlayer: true });
  app.isFocused = false;
  hear({ exitPlayer: true });
  hear({ isRefused: true, currentTime: 61 });
  expect(app.done.splice(0)).toEqual(['back', 'back', { refusedAt: 61 }]);
  hear({ enterPIP: true });
  await vi.advanceTimersByTimeAsync(1000);
  // The small window opens with a delay, within the second. Leaving before that calls it off, so
  // only the first of the two requests is noted.
  hear({ enterPIP: true });
  leave();
  await vi.advanceTimersByTimeAsync(1000);
  expect(app.done).toEqual(['small window']);
});

// With a viewer signed in, the start of 60 is taken out of the params once the film has told its
// place, so that a later load doesn't return to it. Without one there is no list to go by, and the
// params stay.
it.each([
  [true, [{ currentTime: undefined }]],
  [false, []],
])('a page that is loaded anew goes on where the list has the film, if there is one (user: %s)', (isUserAuthorized, done) => {
  Object.assign(app, { isUserAuthorized, params: { currentTime: 60 } });
  open().hear({ currentTime: 61 });
  expect(app.done).toEqual(done);
});

it('a view counts for its film and its viewer, and a trailer for none; what a search has found opens by its own address', async () => {
  await beSignedIn('asha');
  open();
  app.player!.onLoad();
  await vi.waitFor(() => expect(app.done).toEqual([{ userId: 'asha' }, { videoId: '7', videoAppId: 'app' }]));
  app.done.length = 0;
  open('ferry', true);
  app.player!.onLoad();
  // A trailer still sends its message, but with 'SKIP' in place of the id of the film.
  await vi.waitFor(() => expect(app.done).toContainEqual({ videoId: 'SKIP', videoAppId: 'app' }));
  open('found');
  expect(app.player!.address).toMatch(/^\/found\?1/);
});
