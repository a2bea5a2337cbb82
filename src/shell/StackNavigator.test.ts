/*
 * The navigator is run here in a bare navigation container with three screens that log when they
 * mount and unmount. Each step is checked by two things together: the words in sight, with the
 * foot's count of routes, and the log since the last look. The log is what tells a screen that
 * rests from one that was taken away, which the words alone can't.
 */
import { BaseNavigationContainer } from '@react-navigation/core';
import { act, createElement, createRef, useEffect } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../tests/unit/screen';
import { createStackNavigator } from './StackNavigator';

// `holdFocus` has to return a function, because a layer calls it when it is shown again.
vi.mock('../platform/hiddenScreen', () => ({
  hiddenScreen: { holdFocus: () => () => undefined, props: {}, style: { display: 'none' } },
}));

const drawn: string[] = [];
const screen = (name: string) =>
  function Screen() {
    // With no dependencies it runs once for a mount, so drawing again adds nothing to the log.
    useEffect(() => {
      drawn.push(name);
      return () => void drawn.push(`no ${name}`);
    }, []);
    return `${name} `;
  };

function open(initialState?: object) {
  const Stack = createStackNavigator();
  const screens = ['home', 'search', 'film'].map((name) => createElement(Stack.Screen, { key: name, name, component: screen(name) }));
  const container = createRef<{ navigate(name: string): void }>();
  const navigator = createElement(
    Stack.Navigator,
    { foot: (state: { routes: object[] }) => `of ${state.routes.length}` } as never,
    screens,
  );
  const { words } = openScreen(() => createElement(BaseNavigationContainer, { ref: container, initialState } as never, navigator));
  // `splice(0)` empties the log, and the next look starts afresh.
  const look = () => [words(), drawn.splice(0)];
  return {
    look,
    go(name: string) {
      act(() => container.current!.navigate(name));
      return look();
    },
  };
}

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  drawn.length = 0;
});

it('a route that is in the stack is returned to as it was left', () => {
  const { go, look } = open();
  expect(look()).toEqual(['home of 1', ['home']]);
  expect(go('search')).toEqual(['search of 2', ['search']]);
  expect(go('film')).toEqual(['film of 3', ['film']]);
  // No second "search" in the log: it had stayed mounted under the film, which alone is popped.
  expect(go('search')).toEqual(['search of 2', ['no film']]);
  expect(go('home')).toEqual(['home of 1', ['no search']]);
});

it('what a link has put below its page waits until somebody goes back there', () => {
  const { go, look } = open({ index: 1, routes: [{ name: 'home' }, { name: 'film' }] });
  expect(look()).toEqual(['film of 2', ['film']]);
  expect(go('search')).toEqual(['search of 3', ['search']]);
  // Home mounts now for the first time. The order of mounts and unmounts within one step is left
  // open.
  expect(go('home')).toEqual(['home of 1', expect.arrayContaining(['home', 'no search', 'no film'])]);
});
