/*
 * Draws the quiz screen with its surroundings replaced by small fakes and checks what comes out of
 * it. The fakes read their answers from one shared `app` object and push what happens to
 * `app.done`, in order: names posted to the page, notices, routes and shared texts. Storage and
 * the message code are not mocked here, so a test chooses its player by what it stores.
 */
import { useImperativeHandle, type Ref } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { NativeStorage } from '../../services/store/NativeStorage';
import QuizScreen from './QuizScreen';

interface Page {
  ref: Ref<object>;
  onLoad(): void;
  onMessage(said: unknown): void;
}

/**
 * Vitest lifts `vi.mock` calls above the imports, so the state that their factories use has to be
 * hoisted too.
 */
const app = vi.hoisted(() => ({ isSeen: true, isUser: true, done: [] as unknown[], page: undefined as Page | undefined }));
vi.mock('react-native', () => ({ View: 'View' }));
vi.mock('../../component/UI/page/HostedPage', () => ({
  HostedPage(page: Page) {
    app.page = page;
    useImperativeHandle(page.ref, () => ({ post: (text: string) => app.done.push(JSON.parse(text).data.user) }));
    return null;
  },
}));
// Each draw of the notice pushes its text again, which is why the test below compares a Set.
vi.mock('../../component/UI/page/Notice', () => ({ Notice: ({ detail }: { detail: string }) => (app.done.push(detail), null) }));
vi.mock('../../component/UI/spinner/Spinner', () => ({ Spinner: () => null }));
vi.mock('../../core/context/DataContext', () => ({ DataContext: { get: () => ({ configuration: { appUrl: 'https://tv.example' } }) } }));
vi.mock('../../core/data/useIsSeen', () => ({ useIsSeen: () => app.isSeen }));
vi.mock('../../core/hooks/ThemeHooks', () => ({
  useColorPalette: () => ({}),
  useIconText: () => '',
  useNavigate: () => undefined,
  useUserAuthenticated: () => [app.isUser, 'asha'],
}));
vi.mock('../../platform/share', () => ({
  share: { open: async ({ message }: { message: string }) => app.done.push(`shared ${message}`) },
}));
vi.mock('../hostedApps', () => ({ getQuizAddress: () => 'https://quiz.example' }));
/**
 * One object for all draws: the login effect depends on it, and a new one each time would make the
 * effect run again.
 */
const navigation = { navigate: (name: string) => app.done.push(name) };
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

async function open(name?: string) {
  await NativeStorage.setItem('user', { _id: 'asha', name });
  await NativeStorage.setItem('authorization', 'secret');
  const { draw, leave } = createDrawing(QuizScreen);
  // The first draw starts the read from storage, the wait lets it finish, and the second draw
  // shows its result.
  const look = async () => {
    draw({});
    await new Promise((resolve) => setTimeout(resolve, 20));
    draw({});
  };
  await look();
  return { look, leave };
}
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const wish = (payload: string) => app.page!.onMessage({ type: 'SHARE', payload });

beforeEach(() => void Object.assign(app, { isSeen: true, isUser: true, done: [], page: undefined }));

it('the quiz hears who plays, and many wishes to share open one sheet, with the last', async () => {
  const { leave } = await open('Asha');
  app.page!.onLoad();
  wish('6 of 10');
  wish('7 of 10');
  // Longer than the 100 ms for which the screen holds a wish, so the sheet has opened by now.
  await pause(150);
  expect(app.done).toEqual(['Asha', 'shared 7 of 10']);
  wish('8 of 10');
  // Leaving within those 100 ms drops the waiting wish, so the list stays at two entries.
  leave();
  await pause(150);
  expect(app.done).toHaveLength(2);
});

it('nobody plays without a name, as a guest, or behind another screen', async () => {
  await open();
  expect([app.page, new Set(app.done)]).toEqual([undefined, new Set(['Your profile needs a name for the quiz.'])]);
  Object.assign(app, { isUser: false, done: [] });
  await open('Asha');
  expect([app.page, app.done]).toEqual([undefined, ['login']]);
  // `done` still holds 'login' from the guest, so only the page is checked here.
  Object.assign(app, { isUser: true, isSeen: false });
  await open('Asha');
  expect(app.page).toBeUndefined();
});
