/*
 * Runs the hooks inside drawn components and checks what they show over time. The first two tests
 * draw through `openScreen`, whose navigation is a plain focus flag with two sets of listeners, so
 * a test covers, uncovers and leaves a screen by hand. Hooks answer through variables that each
 * drawing writes to, and `vi.waitFor` repeats a check until the redrawing has come.
 */
import { NavigationContext } from '@react-navigation/native';
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { createSource } from '../../base/createSource';
import { useBottomBarHidden, useFilmFrame, useFilmShown, useStatusBarHidden } from './barVisibility';
import { useOptimisticToggle } from './useOptimisticToggle';
import { usePicked } from './usePicked';

/** A screen that others may cover. `hook` is called in each of its drawings. */
function openScreen(hook: () => void) {
  const listeners = { focus: new Set<() => void>(), blur: new Set<() => void>() };
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener(name: keyof typeof listeners, listener: () => void) {
      listeners[name].add(listener);
      return () => void listeners[name].delete(listener);
    },
  };
  const Screen = () => (hook(), null);
  const { draw, leave } = createDrawing(() => createElement(NavigationContext, { value: navigation as never }, createElement(Screen)));
  draw({});
  return {
    leave,
    show(isShown: boolean) {
      // The flag turns before the listeners run, so one that asks `isFocused()` gets the new
      // answer.
      isFocused = isShown;
      listeners[isShown ? 'focus' : 'blur'].forEach((listener) => listener());
    },
    listeners: () => listeners.focus.size + listeners.blur.size,
  };
}

it('a component hears of what it has picked: at once where it is seen, and later once for all', async () => {
  const state = createSource({ user: 'Asha', city: 'Pune' });
  const drawn: string[] = [];
  const screen = openScreen(() => void drawn.push(usePicked(state, ({ user }) => ({ user })).user));
  // `pick` builds a new object here too, but its `user` is the same, so the held one stays and
  // nothing is drawn.
  state.set({ user: 'Asha', city: 'Delhi' });
  state.set({ user: 'Ben', city: 'Delhi' });
  await vi.waitFor(() => expect(drawn).toEqual(['Asha', 'Ben']));

  screen.show(false);
  state.set({ user: 'Cody', city: 'Delhi' });
  state.set({ user: 'Lena', city: 'Delhi' });
  // That nothing is drawn can't be waited for: `waitFor` would pass at once, before a wrong
  // drawing had its chance.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(drawn).toEqual(['Asha', 'Ben']);
  screen.show(true);
  await vi.waitFor(() => expect(drawn).toEqual(['Asha', 'Ben', 'Lena']));
  screen.show(false);
  // Leaves a focus listener waiting, which unmounting has to remove as well.
  state.set({ user: 'Noor', city: 'Delhi' });
  screen.leave();
  expect(screen.listeners()).toBe(0);
});

it('the status bar and the theme’s ground are back as soon as a film is covered, the tabs when it is left', async () => {
  let hidden = {};
  const frame = openScreen(() => void (hidden = { status: useStatusBarHidden(), ground: useFilmShown(), tabs: useBottomBarHidden() }));
  const film = openScreen(useFilmFrame);
  await vi.waitFor(() => expect(hidden).toEqual({ status: true, ground: true, tabs: true }));
  film.show(false);
  await vi.waitFor(() => expect(hidden).toEqual({ status: false, ground: false, tabs: true }));
  // In focus again, so that leaving has all three to bring back, not the tabs alone.
  film.show(true);
  await vi.waitFor(() => expect(hidden).toEqual({ status: true, ground: true, tabs: true }));
  film.leave();
  await vi.waitFor(() => expect(hidden).toEqual({ status: false, ground: false, tabs: false }));
  expect(film.listeners()).toBe(0);
  frame.leave();
});

it('a switch moves when it is pressed, and back when nothing came of it', async () => {
  const asked: boolean[] = [];
  let answer: (happened: boolean) => void = () => undefined;
  let [isOn, press] = [false, async () => {}];
  // Notes what was asked and stays open until the test calls `answer`.
  const change = (on: boolean) => (asked.push(on), new Promise<boolean>((resolve) => (answer = resolve)));
  const { draw } = createDrawing(({ known }: { known: boolean }) => (([isOn, press] = useOptimisticToggle(known, change)), null));
  const turnsTo = (on: boolean) => vi.waitFor(() => expect(isOn).toBe(on));
  draw({ known: false });
  for (const happened of [false, true]) {
    const pressed = press();
    await turnsTo(true);
    // Dropped, as the first press is still on its way: two rounds of two presses ask twice, and
    // `answer` still belongs to the first.
    void press();
    answer(happened);
    await pressed;
    await turnsTo(happened);
  }
  expect(asked).toEqual([true, true]);
  // `known` catches up and the remembered press is cleared; if it stayed, the switch would remain
  // on when `known` turns false.
  draw({ known: true });
  // Taken back elsewhere.
  draw({ known: false });
  await turnsTo(false);
});
