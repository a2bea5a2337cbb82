/*
 * Draws a screen title and an alert under a fake navigation object and collects what they
 * announce. The test changes the title, the problem and the focus in turn, and checks after each
 * drawing that only the news is spoken.
 */
import { NavigationContext } from '@react-navigation/native';
import { createElement } from 'react';
import { expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { Alert, ScreenTitle } from './spokenTexts';

/**
 * Vitest moves the mocks above the imports, so the list they write to has to be hoisted with them.
 */
const said = vi.hoisted(() => ({ words: [] as string[] }));
vi.mock('react-native', async (toolkit) => ({ ...(await toolkit<object>()), Text: 'Text' }));
vi.mock('../../platform/announce', () => ({
  announce: {
    // The prefix tells a screen's title from a plain message in the collected words.
    screen: (_title: unknown, words: string) => void said.words.push(`at ${words}`),
    message: (words: string) => void said.words.push(words),
  },
}));

it('whoever hears the app is told where they are whenever that changes, and what goes wrong', () => {
  let isFocused = true;
  const listeners = new Set<() => void>();
  const addListener = (_name: string, listener: () => void) => (listeners.add(listener), () => void listeners.delete(listener));
  const navigation = { isFocused: () => isFocused, addListener } as never;
  const { draw } = createDrawing(({ title, problem }: { title?: string; problem?: string }) =>
    createElement(NavigationContext, { value: navigation }, createElement(ScreenTitle, null, title), createElement(Alert, null, problem)),
  );
  // Splice empties the list as it returns it, so each call gives only what its own drawing
  // announced.
  const heard = (props: Parameters<typeof draw>[0]) => (draw(props), said.words.splice(0));
  expect(heard({})).toEqual([]);
  expect(heard({ title: 'Packages' })).toEqual(['at Packages']);
  expect(heard({ title: 'Packages', problem: 'No answer came.' })).toEqual(['No answer came.']);
  // The same words again leave the effect's dependencies equal, so nothing is repeated.
  expect(heard({ title: 'Packages', problem: 'No answer came.' })).toEqual([]);
  const show = (shown: boolean) => {
    isFocused = shown;
    listeners.forEach((listener) => listener());
  };
  show(false);
  // The title changes while the screen is out of focus, which stays silent until the focus is
  // back.
  expect(heard({ title: 'Plans' })).toEqual([]);
  show(true);
  expect(heard({ title: 'Plans' })).toEqual(['at Plans']);
});
