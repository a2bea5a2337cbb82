/*
 * Follows a press on Play from page key and record to the resulting action, and checks the label
 * that goes with it. `item` and `season` build small records, and the keys carry the ids that the
 * expected results repeat. For a series, episode and season come from the record, while series and
 * playlist come from the page's key.
 */
import { describe, expect, it } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { withLeftPlace } from '../series/withLeftPlace';
import { playAction, playLabel } from './playAction';

/**
 * Playable unless a case says otherwise; `fields` comes last and so wins over the defaults.
 */
const item = (fields: Partial<ContentRecord>) => ({ _id: 'F1', title: 'Film', playable: true, ...fields }) as ContentRecord;
/**
 * Without episode ids this gives a season whose `content` is an empty list, as `T0` needs.
 */
const season = (_id: string, ...episodes: string[]) => ({ _id, content: episodes.map((_id) => item({ _id })) });
/**
 * `E7` is not listed here although one case expects it: an episode id on the record is used as it
 * stands, without a look into the seasons.
 */
const seasons = [season('T1', 'E1', 'E2'), season('T2', 'E6')];

describe('a press on Play', () => {
  it.each([
    ['a film', 'v-F1-P1', item({}), true, { does: 'play', key: 'v-F1-P1' }],
    ['a free film, signed out', 'v-F1-P1', item({}), false, { does: 'play', key: 'v-F1-P1' }],
    ['a film to be bought', 'v-F1-P1', item({ playable: false }), true, { does: 'buy', contentId: 'v-F1-P1' }],
    ['a film to be bought, signed out', 'v-F1-P1', item({ playable: false }), false, { does: 'signIn' }],
    ['a page without its item', 'v-F1-P1', undefined, false, { does: 'signIn' }],
    ['a series to be bought', 's-S1-P1', item({ playable: false, seasons }), true, { does: 'buy', contentId: 's-S1-P1' }],
    [
      'a series that was begun',
      's-S1-P1',
      item({ seasons, episodeId: 'E7', seasonId: 'T2' }),
      true,
      { does: 'play', key: 'e-E7-T2-S1-P1' },
    ],
    ['a new series', 's-S1-P1', item({ seasons }), true, { does: 'play', key: 'e-E1-T1-S1-P1' }],
    ['a season without a place in it', 's-S1-P1', item({ seasons, seasonId: 'T2' }), true, { does: 'play', key: 'e-E6-T2-S1-P1' }],
    [
      'a series whose first season is still empty',
      's-S1-P1',
      item({ seasons: [season('T0'), ...seasons] }),
      true,
      { does: 'play', key: 'e-E1-T1-S1-P1' },
    ],
    ['an episode', 'e-E1-T1-S1-P1', item({}), true, { does: 'play', key: 'e-E1-T1-S1-P1' }],
  ])('%s', (_name, key, content, isUserAuthorized, expected) => {
    expect(playAction(key, content, isUserAuthorized)).toEqual(expected);
  });

  it('goes on where the viewer’s list says, unless the series knows better', () => {
    // `E9` names no series and is passed over, though it comes first; `E6` belongs to `F1`, the id
    // that `item` gives by default.
    const left = [item({ _id: 'E9' }), item({ _id: 'E6', seriesId: 'F1', seasonId: 'T2', currentTime: 62 })];
    const begun = withLeftPlace(item({ seasons }), left);
    expect(playAction('s-F1-P1', begun, true)).toEqual({ does: 'play', key: 'e-E6-T2-F1-P1' });
    // The 62 seconds left in `E6` make the series say Resume. The film is given just `E9`, which
    // is not its own, and so counts as not begun.
    expect([playLabel(begun), playLabel(withLeftPlace(item({}), left.slice(0, 1)))]).toEqual(['Resume', 'Start Watching']);
    const known = item({ seasons, episodeId: 'E2', seasonId: 'T1' });
    // `toBe` asks for the very same object: a record that already knows its episode is handed
    // back, not copied.
    expect(withLeftPlace(known, left)).toBe(known);
  });

  it('fails for a series without episodes', () => {
    // With no season id and an empty `T0`, neither search in `currentEpisode` finds a season, so
    // it throws instead of building a key with a gap.
    expect(() => playAction('s-S1-P1', item({ seasons: [season('T0')] }), true)).toThrow('no episode');
  });
});

// Zero seconds count as not begun, and `isNews` is asked first, so a news item at 754.6 seconds
// still says Start Reading.
it.each([
  [{}, 'Start Watching'],
  [{ currentTime: 0 }, 'Start Watching'],
  [{ currentTime: 754.6 }, 'Resume'],
  [{ currentTime: 754.6, isNews: true }, 'Start Reading'],
])('%j is labelled "%s"', (content, label) => expect(playLabel(content)).toBe(label));
