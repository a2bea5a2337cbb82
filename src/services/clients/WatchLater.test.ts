import { expect, it } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { WatchLater } from './WatchLater';

it('takes nothing for the newest of what the viewer keeps but their own list', async () => {
  const content = [{ _id: 'f1', title: 'Film' }];
  const playlist = { _id: 'watch_later', name: 'Mine', content };
  const answers = { 'POST zemblo/drives/videos/v-app-watch_later': { recommendations: { playlist } } };
  await answerWith(answers);
  await beSignedIn('asha');
  expect(await new WatchLater().getNewest()).toMatchObject(playlist);
  // A back end that doesn't know it so may tell what stands below every title.
  playlist._id = 'more like this';
  expect(await new WatchLater().getNewest()).toBeUndefined();
});
