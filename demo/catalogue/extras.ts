/*
 * Holds the demo's smaller collections as literal data, built once when the module loads. Ids are
 * hashes of short labels, so a label is a record's identity: rewording a question or a title keeps
 * the id, rewording the label changes it. Records that belong to a title or borrow its picture
 * name it by slug through titleId and posterOf. seed() gathers these constants into one object and
 * copies it before anything is removed, so they stay whole from one call to the next.
 */
import type { ContributionReceiver, MultiIframeSet } from '../../src/services/records';
import type { Seed, SeedPoll } from '../seed';
import { idOf } from './idOf';
import { posterOf } from './pictures';
import { titleId } from './titles';

/**
 * A poll hangs on its title through contentId, so the slug here has to be spelt as it is where the
 * title is made.
 */
export const polls: SeedPoll[] = [
  { _id: idOf('poll pickle'), contentId: titleId('the-great-pickle-war'), question: 'Whose side are you on?', options: ['Mango', 'Lime', 'Peace', 'Lunch'] },
  { _id: idOf('poll platform'), contentId: titleId('sunday-aunties'), question: 'Who noticed it first?', options: ['Sunita', 'Rukmini', 'Gauri', 'The parrot'] },
];

/**
 * Readers must cope with a receiver that has no gatewayCredentials, as the last one here. withGaps
 * finds the lamp by its exact name and drops its historyLinkUrl from the seeded copy, so renaming
 * it here alone makes seed() throw.
 */
export const contributions: ContributionReceiver[] = [
  // The one that can be paid for everywhere comes first.
  { _id: idOf('receiver lamp'), name: 'A lamp for the old lighthouse', city: 'Pamban', address: 'The end of Bridge Road', showTimings: 'Open when the sea is calm', historyLinkUrl: 'https://lighthouse.verandah.example/', logoUrl: posterOf('the-keeper-of-pamban').horizontalThumbnail, gateway: 'Razorpay', gatewayCredentials: { key: 'rzp_demo' }, isEightyGCertificateChecked: true },
  { _id: idOf('receiver loom'), name: 'The Handloom School', city: 'Jaipur', address: '22 Weavers’ Lane', showTimings: 'Lessons from ten to four', logoUrl: posterOf('the-last-handloom').horizontalThumbnail, gateway: 'Stripe', gatewayCredentials: { key: 'pk_demo' }, isEightyGCertificateChecked: false },
  { _id: idOf('receiver roof'), name: 'A roof for the Lamplight Cinema', city: 'Kochi', address: '7 Harbour Road', showTimings: 'Open every evening from six', logoUrl: posterOf('the-understudy').horizontalThumbnail, gateway: 'PaymentTemplate', isEightyGCertificateChecked: true },
];

/**
 * A fragment of HTML, not plain text: an ampersand or an angle bracket in the wording has to be
 * written as an entity.
 */
export const contributionPage =
  '<h2>By bank transfer</h2><p>Please send your contribution to the Lamplight Cinema Trust, account 0007 1952, and name the seat that you would like to see your name on.</p>';

/**
 * The entries are uneven: one url is a path on the same host and the others are absolute, and the
 * last entry has status 0 and no thumbnail.
 */
export const multiIframes: MultiIframeSet[] = [
  {
    title: 'Games for two',
    iframes: [
      { title: 'The Film Quiz', url: '/hosted/quiz', thumbnail: '/media/stills/reel-last-metro-h.webp', status: 1 },
      { title: 'Rooftop Festival', url: 'https://festival.verandah.example/', thumbnail: '/media/stills/news-festival-rooftops-h.webp', status: 1 },
      { title: 'Next summer', url: 'https://summer.verandah.example/', status: 0 },
    ],
  },
];

/**
 * An answer repeats the text of one of its options, not its position. Options can thus change
 * order freely, but a reworded option needs the same change in answer, down to the curly quotes of
 * “Speed”.
 */
export const quiz: Seed['quiz'] = [
  {
    _id: idOf('quiz film'),
    title: 'Film',
    thumbnail: '/media/genres/drama.webp',
    questions: [
      { question: 'How many pictures does a cinema film show in a second?', options: ['12', '24', '48', '60'], answer: '24' },
      { question: 'What does a best boy look after?', options: ['The lamps', 'The horses', 'The lunch', 'The ending'], answer: 'The lamps' },
      { question: 'What is the first thing said after “Camera”?', options: ['“Quiet”', '“Speed”', '“Cut”', '“Again”'], answer: '“Speed”' },
      { question: 'What does a foley artist make?', options: ['Sounds', 'Wigs', 'Maps', 'Rain'], answer: 'Sounds' },
      { question: 'What is a matte painting for?', options: ['A place that is not there', 'A wet floor', 'An actor’s double', 'The poster'], answer: 'A place that is not there' },
    ],
  },
  {
    _id: idOf('quiz sky'),
    title: 'The Sky',
    thumbnail: '/media/genres/science-fiction.webp',
    questions: [
      { question: 'Which planet would float in a large enough bath?', options: ['Mars', 'Saturn', 'Venus', 'Earth'], answer: 'Saturn' },
      { question: 'How long does sunlight take to reach us?', options: ['8 seconds', '8 minutes', '8 hours', '8 days'], answer: '8 minutes' },
      { question: 'What is a shooting star?', options: ['A star', 'A bit of dust', 'A comet', 'A satellite'], answer: 'A bit of dust' },
      { question: 'Where does the Moon rise?', options: ['In the east', 'In the west', 'In the north', 'It depends'], answer: 'In the east' },
      { question: 'Which is the nearest star?', options: ['Sirius', 'Polaris', 'The Sun', 'Vega'], answer: 'The Sun' },
    ],
  },
];

export const thirdPartyLinks: Seed['thirdPartyLinks'] = [
  { _id: idOf('link tea'), title: 'Ammini’s Tea, by post', file: '/media/banners/tea.webp', link: 'https://tea.verandah.example/' },
];

/**
 * Plain phrases, whereas mostSearched in seed() holds title ids. One contains a bare ampersand,
 * which has to be encoded in a query string, or the search would end at “thunder”.
 */
export const searchSuggestions = ['films about trains', 'monsoon', 'something short', 'stories with animals', 'the ninth platform', 'night', 'documentaries', 'thunder & jasmine'];

/**
 * Keys are strings, and several may share a state, as 400001 and 411001 do. A pin that is not
 * listed looks up as undefined.
 */
export const pincodes: Record<string, string> = {
  '110001': 'Delhi',
  '302001': 'Rajasthan',
  '400001': 'Maharashtra',
  '411001': 'Maharashtra',
  '600001': 'Tamil Nadu',
  '682001': 'Kerala',
  '700001': 'West Bengal',
};
