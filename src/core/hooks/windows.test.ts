/*
 * Runs hooks inside tiny components that draw nothing and checks what they return or where they
 * lead. The component writes the hook's result into a variable outside React while it renders, and
 * the expectations read it from there. Theme, viewer, query cache and window size outlive a
 * screen, so a test sets what it depends on before it opens one. The `went` and `told` of a screen
 * fill up as the test goes on.
 */
import { act, createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openScreen } from '../../../tests/unit/screen';
import { soon } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { backKey } from '../../platform/backKey';
import { dataStore } from '../context/dataStore';
import { queryClient } from '../data/client';
import { useRecord, type RecordQuery } from '../data/useRecord';
import { IsDesktopContext } from '../form';
import { QuestionsContextProvider, useQuestionsContext } from '../providers/QuestionsContext';
import { loginFirstText, requireUser } from './requireUser';
import { useTitleColour } from './ThemeHooks';
import { useHasSide } from './useHasSide';
import { useWayBack } from './useWayBack';

/** What the hook says to a screen. */
function tell<Said>(hook: () => Said) {
  // Assigned anew at each redraw, which is why `said` is handed out as a function: a plain value
  // would stay at the first render's answer.
  let said!: Said;
  const screen = openScreen(() => ((said = hook()), null));
  return { ...screen, said: () => said };
}

beforeEach(() => {
  vi.restoreAllMocks();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
});

// The last column holds the answers without an argument and with `true`. Only the tablet, 1024 by
// 768, tells them apart. The upright desktop is as wide as the first one, 1280, and gets no side
// because it is 1400 high instead of 800.
it.each([
  ['a desktop', true, 1280, 800, [true, true]],
  ['a desktop that stands upright', true, 1280, 1400, [false, false]],
  ['a tablet', false, 1024, 768, [false, true]],
  ['a phone that lies down', false, 680, 390, [false, false]],
])('a second column stands beside the first on %s, and on tablets where a page wants it', (_where, isDesktop, width, height, expected) => {
  window.innerHeight = height;
  const has = (onTablets?: boolean) => {
    let said = false;
    const Page = () => ((said = useHasSide(onTablets)), null);
    openScreen(() => createElement(IsDesktopContext, { value: isDesktop }, createElement(Page)), {}, width);
    return said;
  };
  expect([has(), has(true)]).toEqual(expected);
  window.innerHeight = 800;
});

it("a phone's back key leads home from a screen without another one below, while it shows", () => {
  // Stands for the key itself: it holds the listener registered at the moment, and unregistering
  // makes it answer false again.
  let press = () => false as boolean;
  vi.spyOn(backKey, 'listen').mockImplementation((listener) => ((press = listener), () => (press = () => false)));
  const { cover, went } = tell(() => useWayBack());
  expect([press(), went]).toEqual([false, []]);
  // The hook asks `canGoBack` when the key is pressed, so the changed answer counts without a
  // redraw.
  Object.assign(dataStore.navigationRef.current!, { canGoBack: () => false });
  expect([press(), went]).toEqual([true, [['reset', { index: 0, routes: [{ name: 'home' }] }]]]);
  // Covering the screen makes the effect's cleanup take the listener away, so the press goes
  // unanswered and `went` keeps its one entry.
  cover();
  expect([press(), went.length]).toEqual([false, 1]);
});

it("titles have the customer's own colour where it can be read", () => {
  const colour = (titleTextColor?: string) => {
    wear({
      palette: ['#111111', '#000000', '#eeeeee', '#ffcc00', '#3355ff', '#ffffff'],
      playlistConfiguration: { titleTextColor },
    } as never);
    return [tell(() => useTitleColour()).said(), tell(() => useTitleColour('iconColor')).said()];
  };
  expect(colour('#88ff88')).toEqual(['#88ff88', '#88ff88']);
  // A near-black title colour gives way to the palette: its third entry for the title, its fourth
  // for `iconColor`. A missing colour ends the same way.
  expect(colour('#000022')).toEqual(['#eeeeee', '#ffcc00']);
  expect(colour()).toEqual(['#eeeeee', '#ffcc00']);
});

it('a record is read when it is wanted, and what stands in for it is not taken for it', async () => {
  queryClient.clear();
  const read = vi.fn(async () => 'Rain' as string | undefined);
  const query: RecordQuery<string> = { key: ['film'], read, meanwhile: 'A film' };
  const idle = [tell(() => useRecord<string>(undefined)), tell(() => useRecord({ ...query, waits: true }))];
  // A read started by mistake would need a moment to show, so the count of zero is taken after 20
  // ms.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect([idle.map(({ said }) => said().isReading), read.mock.calls.length]).toEqual([[false, false], 0]);
  const { said } = tell(() => useRecord(query));
  expect(said()).toMatchObject({ data: 'A film', isWhole: false, isReading: true });
  await soon(() => expect(said()).toMatchObject({ data: 'Rain', isWhole: true, isReading: false, state: 'ready' }));
});

it('a quiz counts its points, and knows what it is called', () => {
  let quiz: ReturnType<typeof useQuestionsContext>;
  const Quiz = () => ((quiz = useQuestionsContext()), null);
  openScreen(() => createElement(QuestionsContextProvider, null, createElement(Quiz)));
  // Looks `quiz` up when it is called, so a step gets the functions of the latest render. The two
  // steps of 5 points have to add up to 10.
  const change = (step: (now: NonNullable<typeof quiz>) => void) => act(() => step(quiz!));
  change(({ setQuestions }) => setQuestions([{ _id: 'q1' }] as never));
  change(({ updateScore }) => updateScore(5));
  change(({ updateScore }) => updateScore(5));
  change(({ setCurrentQuestionIndex }) => setCurrentQuestionIndex(2));
  change(({ updateCurrentQuizTitle }) => updateCurrentQuizTitle('Films'));
  expect(quiz).toMatchObject({ questions: [{ _id: 'q1' }], score: 10, currentQuestionIndex: 2, currentQuizTitle: 'Films' });
});

it('a guest is told to sign in and led there, and whoever is in goes on', async () => {
  const { told, went } = tell(() => undefined);
  await beViewer('asha');
  expect([requireUser(), told]).toEqual([true, []]);
  await beViewer();
  expect([requireUser(), requireUser({ toast: 'Sign in to comment.' })]).toEqual([false, false]);
  await soon(() => expect(went.map(([, name]) => name)).toEqual(['login', 'login']));
  expect(told).toEqual([loginFirstText(), 'Sign in to comment.']);
});
