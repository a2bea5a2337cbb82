import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { beViewer } from '../../tests/unit/viewer';
import { dataStore } from '../core/context/dataStore';
import { useOwner } from './useOwner';

const screen = vi.hoisted(() => ({ went: [] as string[], isFocused: () => true, focus: () => {} }));
const navigation = {
  isFocused: () => screen.isFocused(),
  addListener: (_name: string, listener: () => void) => ((screen.focus = listener), () => undefined),
  replace: (name: string) => void screen.went.push(`${name} in its place`),
  navigate: (name: string) => void screen.went.push(`${name} over it`),
  canGoBack: () => true,
  goBack: () => void screen.went.push('back'),
};
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation }));
// Nothing covers the screen for the context.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

async function be(userId?: string) {
  await beViewer(userId);
  await new Promise((resolve) => setTimeout(resolve, 30));
}
const open = async () => {
  const { draw, leave } = createDrawing(() => (useOwner(), null));
  draw({});
  await new Promise((resolve) => setTimeout(resolve, 30));
  return leave;
};

// Steps are recorded in a shared list, so it starts empty for each test.
beforeEach(() => {
  dataStore.mount();
  screen.went = [];
});

it('a guest gets the sign-in in place of a profile', async () => {
  await be();
  const leave = await open();
  expect(screen.went).toEqual(['login in its place']);
  leave();
});

it('whose session ends gets the sign-in over their profile, and goes back if they want none', async () => {
  await be('asha');
  // The context learns of a stored session a moment later.
  dataStore.set({ user: null, isUserAuthorized: false });
  const leave = await open();
  expect(screen.went).toEqual([]);
  await be('asha');
  await be();
  expect(screen.went).toEqual(['login over it']);
  // Coming back to the profile still signed out means that the sign-in was declined, so the hook
  // goes one step further back.
  screen.focus();
  await vi.waitFor(() => expect(screen.went).toEqual(['login over it', 'back']));
  leave();
});
