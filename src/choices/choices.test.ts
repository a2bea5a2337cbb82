/*
 * Puts stored choices through a faked back end: ids kept under 'cities' are dropped when the back
 * end no longer lists them, sent along when channels are asked for, and replaced once the back end
 * has taken a new pick. answerWith gives back the list of requests, so a case can compare what is
 * left in NativeStorage with what was asked. Cache, store and storage outlive a single case; the
 * cache is therefore emptied before each one, and each case writes 'cities' itself before reading
 * it.
 */
import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { createDrawing } from '../../tests/unit/draw';
import { eventBus } from '../base/eventBus';
import { Toast } from '../base/Toast';
import { dataStore } from '../core/context/dataStore';
import { channels } from '../core/data/channels';
import { queryClient } from '../core/data/client';
import { readRecord } from '../core/data/useRecord';
import { stay } from '../services/base/stay';
import { Channel } from '../services/clients/Channel';
import { NativeStorage } from '../services/store/NativeStorage';
import { forgetLostChoices } from './forgetLostChoices';
import { keepChoice, useChoice } from './useChoice';

const cities = [
  { _id: 'pune', name: 'Pune' },
  { _id: 'delhi', name: 'Delhi' },
];

// Vitest takes a function returned from this hook as a teardown; void keeps whatever mount returns
// from being used that way.
beforeAll(() => void dataStore.mount());
beforeEach(() => queryClient.clear());

// The columns are the stored ids, the answer for the cities, whether the theme offers the choice,
// the ids left afterwards, and the cities sent with the next channel request. Null means that the
// key is gone from storage, not that an empty list is kept.
it.each([
  ['cities that are there stay', ['delhi', 'pune'], cities, true, ['delhi', 'pune'], 'delhi,pune'],
  ['one that is gone hides nothing any more', ['pune', 'gone'], cities, true, ['pune'], 'pune'],
  ['nor does the last one', ['gone'], cities, true, null, undefined],
  ['a back end in trouble has not said that they are gone', ['gone'], 500, true, ['gone'], 'gone'],
  ['without the choice they count for nothing, and wait', ['gone'], cities, false, ['gone'], undefined],
])('%s', async (_what, chosen, offered, citiesSelection, left, asked) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const sent = await answerWith({ 'GET drives/cities': offered, 'GET channels': [{ _id: 'home', name: 'Home' }] });
  const theme = { citiesSelection } as never;
  dataStore.set({ themeConfig: theme });
  await NativeStorage.setItem('configuration', { _id: 'app', theme }, true);
  await NativeStorage.setItem('cities', chosen);

  // The order matters: the channels are listed after the clean-up, and findLast skips the request
  // that the clean-up itself makes when it has dropped something.
  await forgetLostChoices();
  expect(await NativeStorage.getItem('cities')).toEqual(left);
  await new Channel().listChannels();
  expect(sent.findLast(({ name }) => name === 'GET channels')!.query.cities).toBe(asked);
});

it('the channels that a lost choice has hidden are read anew at once', async () => {
  const sent = await answerWith({ 'GET drives/cities': cities, 'GET channels': [{ _id: 'home', name: 'Home' }] });
  const theme = { citiesSelection: true } as never;
  dataStore.set({ themeConfig: theme });
  await NativeStorage.setItem('configuration', { _id: 'app', theme }, true);
  const asked = () => sent.filter(({ name }) => name === 'GET channels').map(({ query }) => query.cities);
  await NativeStorage.setItem('cities', ['pune']);
  // Channels have to be read once beforehand. The first clean-up finds 'pune' still offered and
  // asks nothing more; the second removes 'gone' and asks again without cities.
  await readRecord(channels);
  await forgetLostChoices();
  expect(asked()).toEqual(['pune']);
  await NativeStorage.setItem('cities', ['gone']);
  await forgetLostChoices();
  expect(asked()).toEqual(['pune', undefined]);
});

it.each<[string, unknown, () => void, string[]]>([
  ['taken by the back end, is kept', { _id: 'asha' }, () => undefined, ['pune']],
  ['refused, changes nothing', 500, () => undefined, ['delhi']],
  ['taken when somebody else has come, is not theirs', { _id: 'asha' }, () => stay.end(), ['delhi']],
])('a choice, %s', async (_what, answer, meanwhile, left) => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // It runs when the PUT arrives, so stay.end() falls between sending the choice and getting its
  // answer.
  const taken = (): unknown => {
    meanwhile();
    return answer;
  };
  const sent = await answerWith({ 'PUT ott/users/asha': taken, 'GET channels': [{ _id: 'home', name: 'Home' }] });
  await beSignedIn('asha');
  dataStore.set({ isUserAuthorized: true });
  await NativeStorage.setItem('cities', ['delhi']);
  await readRecord(channels);
  // Emptied in place, because the fake goes on adding to this same array; the requests made while
  // setting up must not count below.
  sent.length = 0;
  await keepChoice('cities', ['pune']).catch(() => undefined);
  expect(await NativeStorage.getItem('cities')).toEqual(left);
  // Home has other channels then.
  expect(sent.some(({ name }) => name === 'GET channels')).toBe(left[0] === 'pune');
});

it('what is picked waits until it is kept; a refusal is told, and whoever comes brings choices of their own', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const warn = vi.spyOn(Toast, 'showError').mockImplementation(() => undefined);
  const answers: Record<string, unknown> = { 'GET drives/cities': cities, 'PUT ott/users/asha': 500, 'GET channels': [{ _id: 'home' }] };
  await answerWith(answers);
  await beSignedIn('asha');
  dataStore.set({ isUserAuthorized: true });
  await NativeStorage.setItem('cities', ['delhi']);
  let choice!: ReturnType<typeof useChoice>;
  // Each drawing stores the hook's newest result in choice and draws nothing, so the steps below
  // must read choice afresh instead of holding on to an older one.
  const { draw, leave } = createDrawing(() => ((choice = useChoice('cities')), null));
  draw({});
  const isNow = (picked: string[], isChanged: boolean) =>
    vi.waitFor(() => expect(choice).toMatchObject({ picked, isChanged, saving: false }));
  await isNow(['delhi'], false);
  choice.toggle('pune');
  await isNow(['delhi', 'pune'], true);
  choice.toggle('delhi');
  await isNow(['pune'], true);
  expect(await choice.save()).toBe(false);
  // After a refusal there is one toast, something in the log, and the old ['delhi'] in storage,
  // while the pick itself stays ['pune'] for another try.
  expect([warn.mock.calls.length, logged.mock.calls.length > 0, await NativeStorage.getItem('cities')]).toEqual([1, true, ['delhi']]);
  await isNow(['pune'], true);
  answers['PUT ott/users/asha'] = { _id: 'asha' };
  expect(await choice.save()).toBe(true);
  await isNow(['pune'], false);
  choice.toggle('delhi');
  await isNow(['pune', 'delhi'], true);
  choice.undo();
  await isNow(['pune'], false);

  // Storage is written before the event, since the event is what makes the hook take up the stored
  // choice again.
  await NativeStorage.setItem('cities', ['delhi']);
  eventBus.emit('LOGIN');
  await isNow(['delhi'], false);
  await NativeStorage.removeItem('cities');
  eventBus.emit('LOGOUT');
  await isNow([], false);
  leave();
});
