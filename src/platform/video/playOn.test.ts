/*
 * Plays through what happens to a film on an iPhone and looks whether playOn starts it again.
 * createPhone catches the listeners that playOn registers on the player and on AppState. Its be,
 * stop and app change the state first and tell it then, because the listeners also read the state
 * itself. A case is a row of such steps, with whether the film plays in the end.
 */
import { AppState } from 'react-native';
import { expect, it, vi } from 'vitest';
import { playOn } from './playOn';

/** An iPhone with a film that is to play. */
function createPhone() {
  const app = AppState as unknown as { currentState: string; addEventListener(name: string, listener: () => void): object };
  let tellApp = () => undefined as void;
  vi.spyOn(app, 'addEventListener').mockImplementation((_name, listener) => ((tellApp = listener), { remove() {} }));
  const listeners = new Map<string, (news: object) => void>();
  const player = {
    playing: true,
    status: 'readyToPlay',
    play: () => void (player.playing = true),
    addListener: (name: string, listener: (news: object) => void) => (listeners.set(name, listener), { remove() {} }),
  };
  const isWanted = { current: true };
  playOn(player as never, isWanted);
  return {
    player,
    isWanted,
    be(status: string) {
      // A stop that follows reads this: after 'loading' it is no hold, after 'readyToPlay' in an
      // open app it is.
      player.status = status;
      listeners.get('statusChange')!({ status });
    },
    stop() {
      player.playing = false;
      listeners.get('playingChange')!({ isPlaying: false });
    },
    app(state: string) {
      app.currentState = state;
      tellApp();
    },
  };
}
type Phone = ReturnType<typeof createPhone>;

// In the second case the stop comes while the status is still ready, so the film is held until
// 'loading' lifts that. The headphones' case has no 'loading', so coming back to the app doesn't
// start it.
it.each<[string, (phone: Phone) => void, boolean]>([
  ['ran out of what was loaded', (phone) => (phone.be('loading'), phone.stop(), phone.be('readyToPlay')), true],
  ['told first that it had stopped', (phone) => (phone.stop(), phone.be('loading'), phone.be('readyToPlay')), true],
  ['was left for another app', (phone) => (phone.app('background'), phone.stop(), phone.app('active')), true],
  ['is ready again while nobody sees it', (phone) => (phone.app('background'), phone.stop(), phone.be('readyToPlay')), false],
  ['was paused by its viewer', (phone) => ((phone.isWanted.current = false), phone.stop(), phone.be('readyToPlay')), false],
  [
    'was paused while it waited for more',
    (phone) => (phone.be('loading'), phone.stop(), (phone.isWanted.current = false), phone.be('readyToPlay')),
    false,
  ],
  ['lost its headphones', (phone) => (phone.stop(), phone.app('background'), phone.app('active')), false],
])('a film that %s', (_what, happen, playsOn) => {
  const phone = createPhone();
  // The film plays already, so this only sets the state.
  phone.app('active');
  happen(phone);
  expect(phone.player.playing).toBe(playsOn);
});
