/*
 * Feeds single messages to the reader and compares the whole result, so a field that should have
 * been ignored fails a case just as a missing one does.
 */
import { expect, it } from 'vitest';
import { readPlayerNews } from './playerNews';

// Fields that were not told come back as undefined; the trip through JSON drops them, which leaves
// `{}` for a message without news.
it.each<[string, unknown, object]>([
  [
    'a place, and buttons by the names of either way',
    { currentTime: '45.5', duration: 90, cpip: true, backButtonClick: true },
    { currentTime: 45.5, duration: 90, enterPIP: true, back: true },
  ],
  ['levels', { currentVolume: 0.4, currentBrightnes: 0.7 }, { volume: 0.4, brightness: 0.7 }],
  ['a sound that was switched on', { unmute: true }, { isMuted: false }],
  ['whose ids it wants', { loaded: { appId: 'a' } }, { asksIds: { videoId: 'SKIP', videoAppId: 'a' } }],
  ['fields that are something else', { duration: 'soon', currentVolume: {}, currentBrightnes: Infinity, backButtonClick: false }, {}],
  ['what the app has said itself', { videoId: 'SKIP', videoAppId: '1' }, {}],
  ['a text', 'pause', {}],
  ['nothing', null, {}],
  ['a list', [{ backButtonClick: true }], {}],
])('hears %s', (_name, said, news) => expect(JSON.parse(JSON.stringify(readPlayerNews(said)))).toEqual(news));
