import { clockmakersGarden } from './clockmakersGarden';
import { coldMonsoon } from './coldMonsoon';
import { courtyardSessions } from './courtyardSessions';
import { fieldGuide } from './fieldGuide';
import { lanternsForLater } from './lanternsForLater';
import { longVerandah } from './longVerandah';
import { neonRaga } from './neonRaga';
import { nightFerry } from './nightFerry';
import { radio } from './radio';
import { slowTide } from './slowTide';
import type { Poster } from '../poster';

/** Albums, podcasts, books and the radio: these are drawn square as well. */
export const covers: Record<string, Poster> = {
  'slow-tide': slowTide,
  'courtyard-sessions': courtyardSessions,
  'neon-raga': neonRaga,
  'lanterns-for-later': lanternsForLater,
  'the-long-verandah': longVerandah,
  'cold-monsoon': coldMonsoon,
  'the-night-ferry': nightFerry,
  'the-clockmakers-garden': clockmakersGarden,
  'a-field-guide-to-evenings': fieldGuide,
  'verandah-radio': radio,
};
