import { createRef, useImperativeHandle, type Ref } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { HUSH, UNHUSH } from './bridgeScript';
import { HostedPlayer, type PlayerControl } from './HostedPlayer';
import type { PlayerNews } from './playerNews';

interface Page {
  ref: Ref<object>;
  onLoad(): void;
  onFail(): void;
  onMessage(said: object): void;
}

/** The page in its frame, and what stands in its place or over it. */
const shown = vi.hoisted(() => ({
  page: undefined as Page | undefined,
  retry: undefined as (() => void) | undefined,
  hasArrow: false,
  said: [] as unknown[],
}));
vi.mock('../../component/UI/page/HostedPage', () => ({
  HOSTED_PAGE_SETTINGS: {},
  HostedPage(page: Page) {
    shown.page = page;
    useImperativeHandle(page.ref, () => ({
      post: (message: unknown) => shown.said.push(message),
      run: (script: string) => shown.said.push(script),
    }));
    return null;
  },
}));
vi.mock('../../component/UI/page/Notice', () => ({
  Notice({ retry }: { retry: () => void }) {
    shown.retry = retry;
    return null;
  },
}));
vi.mock('../../component/UI/page/BackArrow', () => ({
  BackArrow() {
    shown.hasArrow = true;
    return null;
  },
}));
const heard = vi.hoisted(() => [] as boolean[]);
/** Something else begins to sound. */
const others = vi.hoisted(() => ({ begin: () => {} }));
vi.mock('../useSound', () => ({
  useSound(stop: () => void) {
    others.begin = stop;
    return (isHeard: boolean) => void heard.push(isHeard);
  },
}));

const news: PlayerNews[] = [];
let films = 0;

/** Each film is another one: what was renewed a moment ago is remembered by its title. */
function open(isOneOfMany = false) {
  const player = createRef<PlayerControl>();
  const title = `Film ${(films += 1)}`;
  const { draw } = createDrawing(HostedPlayer);
  const look = () => {
    Object.assign(shown, { page: undefined, retry: undefined, hasArrow: false });
    draw({ ref: player, isOneOfMany, address: '/embed6?video=1', title, onNews: (told) => news.push(told), onBack: () => undefined });
    return shown;
  };
  look().page!.onLoad();
  const tell = (said: object) => shown.page!.onMessage(said);
  return { player, look, tell };
}

beforeEach(() => {
  news.length = heard.length = shown.said.length = 0;
});

it('a film whose address has run out asks for another one by itself once, and then when its viewer wants it', () => {
  const { look, tell } = open();
  tell({ currentTime: 61, duration: 600 });
  tell({ refused: true });
  expect(news.at(-1)).toEqual({ currentTime: 61, duration: 600, isRefused: true });
  expect(look().page).toBeDefined();
  const { length } = news;
  tell({ refused: true });
  expect(look()).toMatchObject({ page: undefined, hasArrow: true });
  expect(news.filter(({ isRefused }) => isRefused)).toHaveLength(1);
  shown.retry!();
  expect(news.length).toBeGreaterThan(length);
  expect(news.at(-1)).toMatchObject({ currentTime: 61, isRefused: true });
  expect(look().page).toBeDefined();
});

it('a page that the system has ended goes on when its viewer wants it, also before it has told anything', () => {
  for (const said of [{}, { currentTime: 61, duration: 600 }]) {
    const { look, tell } = open();
    tell(said);
    shown.page!.onFail();
    expect(look()).toMatchObject({ page: undefined, hasArrow: true });
    shown.retry!();
    expect(news.at(-1)).toEqual({ ...said, isRefused: true });
    expect(look().page).toBeDefined();
  }
});

it('it is heard while it plays, and not because it tells its place once more after it has stopped', () => {
  const { player, tell } = open();
  expect(heard.splice(0)).toEqual([true]);
  tell({ currentTime: 5 });
  tell({ pause: true });
  tell({ currentTime: 5.2 });
  expect([heard.splice(0), player.current!.isPaused]).toEqual([[true, false], true]);
  tell({ play: true });
  expect([heard, player.current!.isPaused]).toEqual([[true], false]);
  others.begin();
  expect(shown.said).toEqual(['pause']);
  tell({ pause: true });
  // Its page begins anew.
  shown.page!.onLoad();
  expect(player.current!.isPaused).toBe(false);
});

it('one of many is heard as its row says, and asks for another address as often as it is refused', () => {
  const { look, tell } = open(true);
  tell({ refused: true });
  tell({ refused: true });
  expect(news.filter(({ isRefused }) => isRefused)).toHaveLength(2);
  expect([look().page === undefined, heard]).toEqual([false, []]);
});

it.each<[string, object | undefined, unknown[]]>([
  ['by messages', undefined, [{ setVolume: 0 }, { setVolume: 0.4 }]],
  ['by its script', { key: 'value' }, [HUSH, UNHUSH]],
])('it is silenced %s, and then as loud as its viewer had set it', (_how, bridge, said) => {
  const { player, tell } = open();
  if (bridge) tell(bridge);
  tell({ currentVolume: 0.4, currentTime: 3 });
  player.current!.hush(true);
  player.current!.hush(false);
  expect(shown.said).toEqual(said);
});

it('a page that is loaded while it is to be silent hears of that as soon as it can, and without a script gets its film’s ids', () => {
  const { player, tell } = open();
  player.current!.hush(true);
  shown.said.length = 0;
  tell({ currentTime: 0.2 });
  tell({ currentTime: 0.4 });
  expect(shown.said.splice(0)).toEqual([{ setVolume: 0 }]);
  tell({ loaded: { videoId: 'ferry', appId: 'app' } });
  expect(shown.said).toEqual([{ videoId: 'ferry', videoAppId: 'app' }]);
});
