/*
 * Opens home for different viewers and records the names of the screens they are sent to.
 * `useHomeEffects` works in a chain of promises: void choices are forgotten, then languages are
 * asked for, then the name. The mocked modules answer from `app`, while what the viewer chose
 * earlier goes through `NativeStorage`.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { NativeStorage } from '../../services/store/NativeStorage';
import { useHomeEffects } from './useHomeEffects';

const app = vi.hoisted(() => ({
  user: null as object | null,
  hasLanguages: true,
  isNameWanted: true,
  isMobile: true,
  listed: ['hi'],
  asked: [] as string[],
}));
vi.mock('../../choices/forgetLostChoices', () => ({ forgetLostChoices: async () => undefined }));
vi.mock('../../choices/options', () => ({ options: () => undefined }));
// Stands for the languages there are to choose from. An empty list ends the question before the
// storage is read.
vi.mock('../../core/data/useRecord', () => ({ readRecord: async () => app.listed }));
vi.mock('../../services/choice', () => ({ isOffered: () => app.hasLanguages }));
vi.mock('../../core/context/DataContext', () => ({
  DataContext: { get: () => ({ themeConfig: { screens: { tellUsMore: app.isNameWanted } }, user: app.user }) },
}));
vi.mock('../../base/PlatformUtility', () => ({ PlatformUtility: { isMobile: () => app.isMobile } }));
const navigation = { navigate: (name: string) => app.asked.push(name) };
vi.mock('../../routes/navigation', () => ({ useAppNavigation: () => navigation }));

beforeEach(
  () => void Object.assign(app, { user: null, hasLanguages: true, isNameWanted: true, isMobile: true, listed: ['hi'], asked: [] }),
);

// The cases about a name store a language too, which keeps the first question out of `asked`. The
// cases about languages have no user, so the name is not asked for either. A stored
// `languagePageShown` is enough to keep the question away, even when nothing was chosen.
it.each<[string, Partial<typeof app>, Record<string, unknown>, string[]]>([
  ['who is here for the first time', {}, {}, ['languages']],
  ['who wanted none', {}, { languagePageShown: true }, []],
  ['who has chosen', {}, { languages: ['hi'] }, []],
  ['of an app without them', { hasLanguages: false }, {}, []],
  ['while there are none', { listed: [] }, {}, []],
  ['without a name', { user: { _id: 'asha' } }, { languages: ['hi'] }, ['tell-us-more']],
  ['without a name, in an app that wants none', { user: { _id: 'asha' }, isNameWanted: false }, { languages: ['hi'] }, []],
  ['without a name, at a desk', { user: { _id: 'asha' }, isMobile: false }, { languages: ['hi'] }, []],
  ['with a name', { user: { name: 'Asha' } }, { languages: ['hi'] }, []],
])('what home asks a viewer %s', async (_who, state, stored, asked) => {
  Object.assign(app, state);
  // Has to be stored before the hook is drawn, as its effect reads these keys on its own.
  for (const [key, value] of Object.entries(stored)) await NativeStorage.setItem(key, value);
  createDrawing(() => {
    useHomeEffects();
    return null;
  }).draw({});
  // Nothing tells the test when the chain is through, so it waits a moment. Without this, the
  // cases that expect no question would pass before one could be asked.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(app.asked).toEqual(asked);
});
