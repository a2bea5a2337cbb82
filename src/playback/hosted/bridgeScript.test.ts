import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { HUSH, playerBridgeScript, READY_AFTER, UNHUSH, type PlayerKind } from './bridgeScript';

/** A page as the bridge finds it. Everything that it says is kept, in order. */
function openPage(kind: PlayerKind, hasPlayer = true) {
  const told: unknown[] = [];
  const said: unknown[] = [];
  const targets: { style: { cssText: string }; click?: () => void }[] = [];
  const events: Record<string, () => void> = {};
  let hear = (_event: object) => {};
  const player = {
    on: (event: string, handler: () => void) => (events[event] = handler),
    isFullscreen: () => false,
    currentTime: () => 12.34,
    duration: () => 60,
    isMuted: true,
    // Reads without an argument and writes with one; `??` lets an explicit false through, so
    // `muted(false)` does unmute.
    muted: (wanted?: boolean) => (player.isMuted = wanted ?? player.isMuted),
  };
  const window = {
    player: hasPlayer ? player : undefined,
    ReactNativeWebView: { postMessage: (text: string) => told.push(JSON.parse(text)) },
    postMessage: (message: unknown) => said.push(message),
    addEventListener: (_event: string, listener: typeof hear) => (hear = listener),
  };
  const document = {
    createElement: () => {
      const element = {
        style: { cssText: '' },
        addEventListener: (_event: string, click: () => void) => Object.assign(element, { click }),
      };
      return element;
    },
    body: { appendChild: (element: (typeof targets)[number]) => targets.push(element) },
  };
  // The parameters shadow the globals, so the script's bare `player` and its `window.player` both
  // reach the fake.
  const run = new Function('window', 'document', 'player', playerBridgeScript(kind));
  run(window, document, hasPlayer ? player : undefined);
  const runScript = (script: string) => void new Function('window', 'player', script)(window, window.player);
  return { told, said, targets, events, player, run: runScript, hear: (event: object) => hear(event) };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it.each([
  ['news', 'width:80px;height:30px;padding:0px'],
  ['live', 'width:80px;height:40px;padding:10px'],
  ['fullScreenNews', 'width:30px;height:30px;padding:0px'],
] as const)('starts the film, follows it and offers the whole screen: %s', (kind, size) => {
  const page = openPage(kind);
  // Both go out at load, before the timer; the corner and the player's events come later.
  expect([page.said, page.told]).toEqual([['play'], [{ key: 'value' }]]);
  vi.advanceTimersByTime(READY_AFTER);
  expect(page.said).toEqual(['play', 'unmute']);

  page.told.length = 0;
  for (const event of ['play', 'timeupdate', 'pause', 'fullscreenchange']) page.events[event]!();
  // The corner asks for full screen without consulting the player, hence true here although
  // `isFullscreen` has just said false.
  page.targets[0]!.click!();
  expect(page.told).toEqual([
    { play: true },
    { currentTime: 12.34, duration: 60 },
    { pause: true },
    { fullscreen: false },
    { fullscreen: true },
  ]);
  expect(page.targets[0]!.style.cssText).toContain(size);
});

it('answers whoever asks for the ids of the film', () => {
  const page = openPage('news');
  const source = { postMessage: vi.fn() };
  // A plain text has no `loaded`, so it gets no answer and the one call below belongs to the
  // second message.
  page.hear({ data: 'play', source });
  page.hear({ data: { loaded: { videoId: 'enc-1', appId: 'app-1' } }, source });
  expect(source.postMessage.mock.calls).toEqual([[{ videoId: 'enc-1', videoAppId: 'app-1' }, '*']]);
});

it('keeps silent for as long as it is told, also when that comes before its sound', () => {
  const page = openPage('live');
  // The player is still muted here, so HUSH notes that nothing was heard. The timer then finds the
  // page hushed, notes sound as due and posts no 'unmute'; that is why UNHUSH unmutes.
  page.run(HUSH);
  vi.advanceTimersByTime(READY_AFTER);
  expect([page.said, page.player.isMuted]).toEqual([['play'], true]);
  page.run(UNHUSH);
  expect(page.player.isMuted).toBe(false);

  // Now the mute is the viewer's own: HUSH finds nothing audible, and UNHUSH leaves it alone.
  page.player.isMuted = true;
  page.run(HUSH);
  page.run(UNHUSH);
  expect(page.player.isMuted).toBe(true);
});

it('only follows a channel of the guide', () => {
  const page = openPage('guide');
  vi.advanceTimersByTime(READY_AFTER);
  expect([page.said, page.told, page.targets]).toEqual([['play', 'unmute'], [], []]);
  // Without a tap target the script returns before it registers 'timeupdate'.
  expect(Object.keys(page.events)).toEqual(['play', 'pause', 'fullscreenchange']);
});

it('a page without a player is still given its sound', () => {
  const page = openPage('news', false);
  // The timer posts 'unmute' before its first use of the player, which throws; the corner is never
  // reached.
  expect(() => vi.advanceTimersByTime(READY_AFTER)).toThrow();
  expect([page.said, page.targets]).toEqual([['play', 'unmute'], []]);
});
