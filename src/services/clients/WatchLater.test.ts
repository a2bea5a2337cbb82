import { expect, it } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import { WatchLater } from './WatchLater';

it('takes nothing for the newest of what the viewer keeps but their own list', async () => {
  const film = { _id: 'f1', title: 'Film' };
  const playlist = { _id: 'watch_later', name: 'Mine', content: [{ ...film, isAddedToWatchLater: true }] };
  const answers = { 'POST zemblo/drives/videos/v-app-watch_later': { recommendations: { playlist } } };
  await answerWith(answers);
  await beSignedIn('asha');
  expect(await new WatchLater().getNewest()).toMatchObject({ name: 'Mine', content: [film] });
  // A back end that doesn't know it so may tell what stands below every title, under a name of its own or the one it was asked for.
  playlist._id = 'more like this';
  expect(await new WatchLater().getNewest()).toBeUndefined();
  Object.assign(playlist, { _id: 'watch_later', content: [...playlist.content, film] });
  expect(await new WatchLater().getNewest()).toBeUndefined();
});
