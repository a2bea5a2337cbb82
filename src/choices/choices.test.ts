import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { Channel } from '../services/clients/Channel';
import { NativeStorage } from '../services/store/NativeStorage';
import { forgetLostChoices } from './forgetLostChoices';

const cities = [
  { _id: 'pune', name: 'Pune' },
  { _id: 'delhi', name: 'Delhi' },
];

beforeAll(() => void dataStore.mount());
beforeEach(() => queryClient.clear());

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

  await forgetLostChoices();
  expect(await NativeStorage.getItem('cities')).toEqual(left);
  await new Channel().listChannels();
  expect(sent.findLast(({ name }) => name === 'GET channels')!.query.cities).toBe(asked);
});
