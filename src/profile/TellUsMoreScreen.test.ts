/*
 * Drives TellUsMoreScreen without a real screen: it draws the component, searches the resulting
 * elements by their props and calls their handlers. Back key, navigation, sign-out and the reset
 * to home are replaced and report to one shared object, whose steps show the order of events. The
 * back end is played by prepared answers, so that the real saving code runs against a failure
 * first and a success afterwards.
 */
import { isValidElement, type ReactNode } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { createDrawing } from '../../tests/unit/draw';
import { Toast } from '../base/Toast';
import { dataStore } from '../core/context/dataStore';
import { person } from '../core/context/person';
import TellUsMoreScreen from './TellUsMoreScreen';

/**
 * The field press holds the listener that the screen registers, so calling it stands for the back
 * key; isHere is what the navigation answers about focus.
 */
const phone = vi.hoisted(() => ({ press: () => false as boolean, isHere: true, steps: [] as string[] }));
const step = (name: string) => () => void phone.steps.push(name);
const navigation = { isFocused: () => phone.isHere, navigate() {}, canGoBack: () => true, goBack: step('back') };
vi.mock('react-native', async (toolkit) => ({ ...(await toolkit<object>()), View: 'View' }));
vi.mock('../platform/backKey', () => ({ backKey: { listen: (listener: () => boolean) => ((phone.press = listener), () => undefined) } }));
vi.mock('../routes/navigation', () => ({ useAppNavigation: () => navigation }));
vi.mock('../core/hooks/barVisibility', () => ({ useHideBottomBar: () => undefined, useHideStatusBar: () => undefined }));
// Reports one turn later than it is called. If the screen did not wait for it, "home" would come
// before "signed out" in the steps.
vi.mock('../services/session/signOut', () => ({
  logout: async () => {
    await Promise.resolve();
    phone.steps.push('signed out');
  },
}));
vi.mock('../core/context/resetTo', () => ({ resetTo: ({ name }: { name: string }) => void phone.steps.push(name) }));
vi.mock('./useOwner', () => ({ useOwner: () => ({ _id: 'asha' }) }));
vi.mock('../component/UI/button/Button', () => ({ Button: 'Button' }));
vi.mock('../component/UI/input/FieldError', () => ({ FieldError: 'FieldError' }));
vi.mock('../component/UI/input/Input', () => ({ Input: 'Input' }));
vi.mock('../component/UI/page/FormScroll', () => ({ FormScroll: 'FormScroll' }));
vi.mock('../component/UI/sheet/ActionSheet', () => ({ ActionSheet: 'ActionSheet' }));
vi.mock('../core/text/Text', () => ({ Text: 'Text' }));
// Hands the handler back as it is, without the platform's own wrapping.
vi.mock('../platform/form', () => ({ Form: 'Form', onReturn: (run: unknown) => run }));

type Part = Record<string, unknown> & { children?: ReactNode; onPress(): void; renderItem(): ReactNode };
/** Everything in it that has these words in one of its props. */
const parts = (node: ReactNode): Part[] => {
  if (Array.isArray(node)) return node.flatMap(parts);
  if (!isValidElement<Part>(node)) return [];
  return [node.props, ...parts(node.props.children)];
};

function open() {
  const { draw } = createDrawing<object, Part>(TellUsMoreScreen);
  // Draws again on each search unless a node is given, so the props found belong to the latest
  // state. An element fetched earlier keeps the handlers of its own draw.
  const find = (prop: string, value: unknown, from?: ReactNode) => parts(from ?? draw({}).children).find((part) => part[prop] === value)!;
  return { find, asks: () => find('label', 'Log Out').visible };
}

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  dataStore.mount();
  await beSignedIn('asha');
  // Puts a new array in place of the old one. The replacements look it up at each call, so they
  // write to the new one.
  Object.assign(phone, { isHere: true, steps: [] });
});

it('the back key asks before it signs somebody out, and home comes after that', async () => {
  const { asks, find } = open();
  phone.isHere = false;
  // Out of focus, the key is passed on and the question stays closed.
  expect([asks(), phone.press()]).toEqual([false, false]);
  phone.isHere = true;
  expect(phone.press()).toBe(true);
  await vi.waitFor(() => expect(asks()).toBe(true));
  // The sheet carries these words as its label, the button inside it as its title.
  find('title', 'Log Out', find('label', 'Log Out').renderItem()).onPress();
  await vi.waitFor(() => expect(phone.steps).toEqual(['signed out', 'home']));
  expect(asks()).toBe(false);
});

it('a name is kept by the back end before the viewer goes on', async () => {
  // The same object is changed further down, which turns the failing request into one that
  // succeeds.
  const answers: Record<string, unknown> = { 'PUT ott/users/asha': 500 };
  const sent = await answerWith(answers);
  const { find } = open();
  const isRefused = () => Boolean(find('text', 'Please enter your name.'));
  expect(isRefused()).toBe(false);
  find('title', 'Save').onPress();
  await vi.waitFor(() => expect(isRefused()).toBe(true));
  (find('placeholder', 'First Name').onChangeText as (text: string) => void)(' Asha ');
  await vi.waitFor(() => expect(find('value', ' Asha ')).toBeDefined());
  // Typing alone takes the message away, before anything is saved.
  expect(isRefused()).toBe(false);
  find('title', 'Save').onPress();
  await vi.waitFor(() => expect(find('title', 'Please wait...')).toBeDefined());
  await vi.waitFor(() => expect(find('title', 'Save')).toBeDefined(), 5000);
  // The button is back, but no step was taken: a failed save leaves the viewer on the screen.
  expect(phone.steps).toEqual([]);
  answers['PUT ott/users/asha'] = { _id: 'asha', name: 'Asha' };
  const say = vi.spyOn(Toast, 'showInfo');
  find('title', 'Save').onPress();
  await vi.waitFor(() => expect(phone.steps).toEqual(['back']), 5000);
  // The field held " Asha " with its spaces and the last name was empty; what is sent is trimmed,
  // with no space left for the missing part.
  expect(sent.at(-1)!.body).toEqual({ name: 'Asha' });
  expect(say.mock.calls).toEqual([['Profile Updated Successfully']]);
  // A successful save leaves no draft behind for this person.
  expect(person.get().drafts.size).toBe(0);
});
