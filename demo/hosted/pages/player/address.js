const address = location.search;
const query = new URLSearchParams(address);
const hidden = new Set(query.getAll('hide').flatMap((list) => list.split(',')));

/** A trailer's address comes as it is, its own query included, and ends where the app's keys begin. */
function givenSource() {
  const [, given] = address.match(/[?&]sourceUrl=(.*?)(?=&back_button=|&controls=|$)/) ?? [];
  if (!given) return undefined;
  const source = /^https?%3A/i.test(given) ? decodeURIComponent(given) : given;
  return /^(https?:\/)?\//.test(source) ? source : undefined;
}

/** What the app asks of this page by its address. */
export const wishes = {
  text: address,
  source: givenSource(),
  duration: Number(query.get('duration')) || 0,
  startTime: Number(query.get('startTime')) || 0,
  autoplay: query.get('autoplay') === '1',
  muted: query.get('muted') === '1',
  /** A screen or a card stands around this page and says what plays. Those in cards begin without sound. */
  untitled: query.has('show') || query.has('muted'),
  /** The picture alone: something of the app lies over it and takes every touch. */
  bare: query.get('show') === 'none',
  back: query.has('back_button'),
  hides: (control) => hidden.has(control),
  /** The app lifts itself out, which a page alone can't. */
  appPip: query.get('cpip') === '1',
  topPadding: Number(query.get('T_padding')) || 0,
};
