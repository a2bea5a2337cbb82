import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { eventBus } from '../../base/eventBus';
import type { ChannelRecord } from '../../services/records';
import { HomeChannel, useTopChannels } from './useTopChannels';

/**
 * Hoisted because vi.mock factories are moved above the imports and need this object to exist by
 * then.
 */
const app = vi.hoisted(() => ({ channels: undefined as object[] | undefined, params: {}, navigate: vi.fn() }));
// Undefined channels mean loading, whereas an empty array means ready with nothing to show. The
// hook treats the two differently.
vi.mock('../../core/data/useRecord', () => ({
  useRecord: () => ({ data: app.channels, state: app.channels ? 'ready' : 'loading' }),
}));
// The same object serves as navigation, which makes `app.navigate` the spy that the second test
// looks at.
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => app, useRouteParams: () => app.params }));

const channel = (_id: string) => ({ _id, name: _id, showOnAppTopBar: true, playlists: ['row'] }) as unknown as ChannelRecord;
const OVER_ON = ['LOGIN'] as const;

/** Home, which shows what its bar chooses. */
function openHome() {
  let id: string | undefined;
  // Tells "nothing chosen yet", where the context is undefined, from "chosen, but there is no
  // channel", where it is an object with an undefined id.
  let isChosen = false;
  let bar!: ReturnType<typeof useTopChannels>;
  // Sets plain variables, so a choice redraws nothing by itself. That is why `shows` draws twice:
  // once for the effects to choose, once to pass the choice down through the context.
  const changeChannel = vi.fn((next: string | undefined) => ([id, isChosen] = [next, true]));
  const Bar = () => ((bar = useTopChannels(OVER_ON, { changeChannel })), null);
  const { draw, leave } = createDrawing(() => createElement(HomeChannel, { value: isChosen ? { id } : undefined }, createElement(Bar)));
  /** What home shows once it is drawn with that. */
  return { shows: () => (draw({}), draw({}), id), bar: () => bar, changeChannel, leave };
}

beforeEach(() => Object.assign(app, { channels: undefined, params: {} }));

it('home begins with its first channel, stays with the chosen one, and begins anew for whoever comes', () => {
  const home = openHome();
  expect(home.shows()).toBeUndefined();
  expect(home.changeChannel).not.toHaveBeenCalled();
  app.channels = ['a', 'b', 'c'].map(channel);
  expect(home.shows()).toBe('a');
  home.bar().select(channel('b'), 1);
  expect([home.shows(), home.bar().activeId]).toEqual(['b', 'b']);
  // Home stands at b, which is not the first channel, so the news takes it back to a.
  eventBus.emit('LOGIN');
  expect(home.shows()).toBe('a');
  home.bar().select(channel('c'), 2);
  expect(home.shows()).toBe('c');
  eventBus.emit('HOME_AGAIN');
  expect(home.shows()).toBe('a');
  // Who is there already keeps their place in it, unless they ask for its beginning.
  home.changeChannel.mockClear();
  eventBus.emit('LOGIN');
  expect(home.changeChannel).not.toHaveBeenCalled();
  eventBus.emit('HOME_AGAIN');
  expect(home.changeChannel.mock.calls).toEqual([['a', 0]]);
  // Chosen under another screen's bar: once, and not whenever somebody comes back.
  app.params = { channelId: 'c' };
  // New parameters are followed once. After that the hook remembers the object itself, so b can be
  // chosen below although the parameters still say c.
  expect(home.shows()).toBe('c');
  home.bar().select(channel('b'), 1);
  expect(home.shows()).toBe('b');
  // It is gone.
  app.channels = ['a', 'c'].map(channel);
  // The lost id is found nowhere, and its place of -1 is raised to 0, the first channel.
  expect(home.shows()).toBe('a');
  app.channels = [];
  expect(home.shows()).toBeUndefined();

  // A window that becomes a phone has another bar, to which the old choice is new.
  app.channels = ['a', 'c'].map(channel);
  expect(home.shows()).toBe('a');
  home.leave();
  home.changeChannel.mockClear();
  // The parameters still name c, but that object was followed by the earlier bar, so the new one
  // begins at a.
  expect(openHome().shows()).toBe('a');
  eventBus.emit('HOME_AGAIN');
  // This spy belongs to the home that was left: its subscriptions ended with it, and only the new
  // bar hears the event.
  expect(home.changeChannel).not.toHaveBeenCalled();
});

it('the bar of any other screen leads home, to the channel that was pressed', () => {
  app.channels = ['a', 'b'].map(channel);
  let bar!: ReturnType<typeof useTopChannels>;
  app.params = { channelId: 'b' };
  // With no changeChannel the active tab comes from the route's parameters, and a press navigates.
  createDrawing(() => ((bar = useTopChannels(OVER_ON, {})), null)).draw({});
  expect(bar.activeId).toBe('b');
  bar.select(channel('b'), 1);
  expect(app.navigate).toHaveBeenCalledWith('home', { channelId: 'b' });
});
