/*
 * Drives CommentField through a whole exchange without a device: the mocked Input and Touchable
 * hand their props to a shared record, through which the test types and presses. The post is a
 * promise that the test settles itself, so it can act while a comment is under way. useDraft isn't
 * mocked, because keeping words per video is part of what is checked.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { CommentField } from './CommentField';

interface Field {
  value: string;
  onChangeText(text: string): void;
}

/**
 * Hoisted because vitest lifts the vi.mock calls above the imports, and their factories use this
 * record.
 */
const app = vi.hoisted(() => ({ field: undefined as Field | undefined, press: () => {}, done: [] as string[] }));
vi.mock('react-native', () => ({
  Keyboard: { dismiss: () => app.done.push('keyboard away') },
  StyleSheet: { create: (styles: object) => styles },
  View: 'View',
}));
vi.mock('../../component/UI/icon/Icon', () => ({ Icon: () => null }));
vi.mock('../../component/UI/input/Input', () => ({
  Input(field: Field) {
    app.field = field;
    return null;
  },
}));
vi.mock('../../component/UI/spinner/SpinnerAnimation', () => ({ SpinnerAnimation: () => null }));
vi.mock('../../component/UI/Touchable', () => ({
  Touchable({ onPress }: { onPress(): void }) {
    app.press = onPress;
    return null;
  },
}));
vi.mock('../../core/hooks/ThemeHooks', () => ({ useColorPalette: () => ({ buttonColor: '#ff0000', buttonTextColor: '#ffffff' }) }));
vi.mock('../../core/text/Text', () => ({ Text: () => null }));
vi.mock('../../platform/form', () => ({
  Form: ({ children }: { children: object }) => children,
  // Gives the handler back unwrapped.
  onReturn: (submit: () => void) => submit,
}));

/**
 * Stands for one visit to a video's comments. Each call makes a new drawing, so only what is kept
 * outside the component passes from one to the next.
 */
function open(videoId: string) {
  let answer = (_isTaken: boolean) => {};
  // Notes the text and leaves the promise open; answer then settles the latest post.
  const post = (text: string) => {
    app.done.push(text);
    return new Promise<boolean>((resolve) => (answer = resolve));
  };
  const { draw } = createDrawing(CommentField);
  // Draws again and returns the field's text. Handlers close over the state of their drawing, so a
  // press sees a change only after this.
  const look = () => {
    draw({ comments: { videoId, post } });
    return app.field!.value;
  };
  const type = (text: string) => {
    app.field!.onChangeText(text);
    return look();
  };
  const tell = async (isTaken: boolean) => {
    answer(isTaken);
    // Gives submit time to run on after its await before the field is drawn again.
    await new Promise((resolve) => setTimeout(resolve, 5));
    return look();
  };
  look();
  return { look, type, tell };
}

beforeEach(() => void (app.done.length = 0));

it('words stay until they are taken, and what was typed meanwhile stays then; nobody says a thing twice', async () => {
  const { look, type, tell } = open('ferry');
  type('Lovely');
  app.press();
  look();
  // The redraw before this press lets it see isSending, so nothing is posted again.
  app.press();
  expect(app.done.splice(0)).toEqual(['Lovely']);
  expect(await tell(false)).toBe('Lovely');
  app.press();
  look();
  type('Lovely, and');
  // The six letters of the sent Lovely are cut from the front, and the rest stays.
  expect(await tell(true)).toBe(', and');
  expect(app.done).toEqual(['Lovely', 'keyboard away']);
  // It waits for whoever comes back, under its own film alone.
  expect([open('rain').look(), open('ferry').look()]).toEqual(['', ', and']);
});
