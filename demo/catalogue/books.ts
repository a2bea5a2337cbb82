/*
 * Turns a short hand-written list of books into seed records. Each entry holds the words of the
 * book, its terms and one art name, and the map at the end spreads these into the fuller shape
 * that the seed takes. The id, the cover and the ids of the chapters are worked out from that art
 * name, so nothing has to be numbered by hand.
 */
import type { BookChapter } from '../../src/services/records';
import type { SeedContent } from '../seed';
import { idOf } from './idOf';
import { coverOf } from './pictures';
import { termsOf, titleId, type Sold } from './titles';

/**
 * The form in which a book is written down here. The map below renames some fields on the way out:
 * `author` becomes `name`, `about` becomes `description`, and `released` feeds two dates.
 */
interface Book {
  /**
   * The key of the whole book: its id, its cover, its dedication and its chapters are derived from
   * this. Changing it gives them new ids, so two books must not share one.
   */
  art: string;
  title: string;
  author: string;
  about: string;
  /**
   * Year, month and day with hyphens, as in 2026-04-02. A time is glued on to make `createdAt`, so
   * a date that already has one would come out malformed.
   */
  released: string;
  /**
   * Either the word `free` or a price in rupees and dollars with a number of days, as in 129, 4
   * and 365. It goes to `termsOf` untouched.
   */
  sold: Sold;
  /** A page before the first chapter, in its own form. */
  dedication?: string;
  /** Title, first line of the list, and the text of each page. */
  chapters: [title: string, about: string, pages: string[]][];
}

/**
 * The records keep this order. The order of chapters matters more, since the place of a chapter is
 * part of its id: put a new one at the front, and what was chapter 0 takes the id of chapter 1.
 */
const books: Book[] = [
  {
    art: 'the-clockmakers-garden',
    title: 'The Clockmaker’s Garden',
    author: 'Leela Arden',
    about: 'When the town’s clocks stop, an apprentice finds out that they were never wound. They were watered.',
    released: '2026-04-02',
    sold: 'free',
    dedication: 'For whoever winds the clocks.',
    chapters: [
      [
        'The Shop with No Hour',
        'In which nobody is late.',
        [
          'There were forty-one clocks in Mr Pereira’s shop, and no two of them agreed.\n\nThis did not trouble the town. If you needed to be early, you looked at the clock by the door, which ran eleven minutes ahead and had a cheerful face. If you needed to be late, and people sometimes do, there was a tall walnut one at the back that nobody had ever seen hurry.\n\n“Which is right?” I asked on my first morning. I was twelve, and thought that this was a clever question.\n\nMr Pereira looked round the shop as though he had been asked which of his children could sing.\n\n“At what?” he said.',
          'My work was to dust. I was to dust the cases but not the glass, the glass but not the hands, and never, on any account, the small brass watering can that stood on the workbench between the pliers and the oil.\n\n“Is it for the plants?” I asked. There were no plants.\n\n“It is for later,” said Mr Pereira.\n\nAnd all the clocks, which had never agreed about anything, ticked once together.',
        ],
      ],
      [
        'What Grows at Night',
        'A key, a wall, a smell of oranges.',
        [
          'The back door of the shop opened on a yard, and the yard ended at a wall, and for two years I believed in that wall as one believes in the edge of a map.\n\nThen came the Tuesday on which every clock in the town stopped at nineteen minutes to four.\n\nIt made no sound, of course. That is how we noticed. The whole town came out into the street to listen to it.',
          'Mr Pereira did not come out. I found him in the yard in his slippers, with the watering can in one hand and his other hand flat against the wall, the way you feel a child’s forehead.\n\n“Dry,” he said. “I thought that I had another week.”\n\nHe took a key from the toe of his slipper. I had dusted that wall a hundred times. I had never once seen the door.',
        ],
      ],
      [
        'The Minute Tree',
        'How to prune an afternoon.',
        [
          'Seconds grow on the low branches and are mostly eaten by birds. Minutes are about the size of a plum. You must not pick them before they are ready: an unripe minute goes on and on.\n\n“And the hours?” I whispered. In that garden one whispered.\n\nHe pointed up. Between the leaves, heavy and golden and not quite still, hung an hour. It was the one between tea and supper. I knew it at once, though I had not seen it since my grandmother’s house.',
          'We watered until the can was empty, and it was never empty.\n\nSomewhere beyond the wall, first one clock cleared its throat, and then another. They did not agree.\n\n“There,” said Mr Pereira. “Now: what did you learn?”\n\n“That time grows,” I said.\n\n“No,” he said kindly, and handed me the can. “That somebody has to get up early.”',
        ],
      ],
    ],
  },
  {
    art: 'a-field-guide-to-evenings',
    title: 'A Field Guide to Evenings',
    author: 'Tara Windle',
    about: 'Short essays on the best part of the day: its colours, its visitors, and where to stand.',
    released: '2026-09-09',
    sold: { rupees: 129, dollars: 4, days: 365 },
    chapters: [
      [
        'The Yellow One',
        'Common. Found on west-facing steps.',
        [
          'Begin with the yellow evening, since it will come to you. It needs no hill and no sea. It needs a wall, the plainer the better, and ten minutes in which nobody wants anything.\n\nYou will know it by the dust. All day the dust has been a nuisance; now it is let in free, and given the best seats.',
          'Habits: punctual. Drawn to kettles.\n\nDo not photograph the yellow evening. It always looks like somebody else’s kitchen.',
        ],
      ],
      [
        'The Violet One',
        'Shy. Stay for the second half.',
        [
          'Most people leave too soon. They applaud the sunset, shake out the blanket and go home, and so they miss the evening that the first one was only holding the door for.\n\nIt arrives about nineteen minutes later, from the wrong side of the sky.',
          'Stand with your back to where the sun was. Wait until you think that nothing will happen. That is the call of the violet evening: it sounds exactly like nothing.',
        ],
      ],
    ],
  },
];

/**
 * The cover and the terms are spread after the plain fields, so a field that they share with those
 * would win. The content is one flat list: a dedication, if there is one, then the chapters. The
 * Clockmaker’s Garden gets four parts, its dedication and chapters 0 to 2, and the Field Guide
 * gets two. An absent or empty dedication adds no part. The dedication page holds its text as a
 * list of insert operations, while a chapter page holds a plain string, so a reader of pages has
 * to take both forms.
 */
export const bookRecords: SeedContent[] = books.map(({ art, title, author, about, released, sold, dedication, chapters }) => ({
  _id: titleId(art),
  type: 'book',
  title,
  name: author,
  description: about,
  genres: ['Books'],
  ageRating: 'U',
  releaseDate: released,
  createdAt: `${released}T06:00:00.000Z`,
  totalRating: 4.6,
  ...coverOf(art),
  ...termsOf(sold),
  content: [
    // It has pages, and no name.
    ...(dedication ? [{ _id: idOf(`dedication ${art}`), pages: [{ text: { ops: [{ insert: dedication }] } }] }] : []),
    ...chapters.map(
      ([chapter, summary, pages], index): BookChapter => ({
        _id: idOf(`chapter ${art} ${index}`),
        title: chapter,
        description: summary,
        pages: pages.map((text) => ({ text })),
      }),
    ),
  ],
}));
