/** A track: its title, what is said about it, and how many seconds it plays. */
export type Track = [title: string, about: string, seconds: number];

/**
 * Music and spoken series share this one shape and one list, told apart by a flag alone. There is
 * no id, so an entry is known only by its own texts or its place in the list.
 */
export interface Album {
  /**
   * The title in lower case with hyphens, as "slow-tide" for "Slow Tide". It holds neither folder
   * nor extension, so whoever needs an address has to add them. No two entries share one.
   */
  art: string;
  title: string;
  /**
   * One text even for several names, as in "Moth & Maple", so it can't be counted or split as a
   * list of people.
   */
  artist: string;
  about: string;
  /**
   * Free text that the compiler doesn't check: a misspelt genre simply becomes another one.
   * Podcasts use the field too, for instance with "True crime".
   */
  genre: string;
  /**
   * Year, month and day with leading zeros, so that comparing the texts also compares the dates:
   * "2026-03-21" comes before "2026-10-23". The list itself is not in this order. Date reads such
   * a text as midnight UTC, which is still the day before in local time west of Greenwich.
   */
  released: string;
  /**
   * A track has no number of its own, only its position, so one put in the middle moves those
   * after it. Numbers in titles don't follow it: "Tape 07" is second. The labels of the tuple are
   * gone at run time, and title and text swapped by mistake would still compile. The length of an
   * album is written nowhere and has to be summed: 64 + 58 + 61 + 66 makes 249 seconds for "Slow
   * Tide".
   */
  tracks: Track[];
  /** Spoken series rather than music. */
  isPodcast?: boolean;
  /**
   * Left out rather than set to false, so test whether it is truthy and don't compare it with
   * false. It is independent of the podcast flag: "Neon Raga" is premium music, "Cold Monsoon" a
   * premium podcast. It holds for the whole album, as a track has no place for such a mark.
   */
  premium?: boolean;
}

/** Albums and podcasts. Kept free of everything else, since the tracks are played from it too. */
export const albums: Album[] = [
  {
    art: 'slow-tide',
    title: 'Slow Tide',
    artist: 'Inez Marlow',
    about: 'Four pieces for piano, tape and an open window, recorded between two high waters.',
    genre: 'Ambient',
    released: '2026-08-14',
    tracks: [
      ['First Light on Water', 'Piano, very early.', 64],
      ['Harbour Bells', 'Bells, answering each other.', 58],
      ['What the Gulls Know', 'A tune that circles.', 61],
      ['Undertow', 'The tide turns.', 66],
    ],
  },
  {
    art: 'courtyard-sessions',
    title: 'Courtyard Sessions',
    artist: 'Rohan Vela & the Evening Band',
    about: 'Played in one take under a neem tree, with neighbours.',
    genre: 'Acoustic',
    released: '2026-03-21',
    tracks: [
      ['Neem Tree Waltz', 'For two guitars and a sparrow.', 56],
      ['Lamps at Seven', 'The slow one that everybody asks for.', 60],
      ['Rooftop Letter', 'Written in the afternoon, sung at night.', 54],
      ['Last Scooter Home', 'The band packs up while playing.', 50],
    ],
  },
  {
    art: 'neon-raga',
    title: 'Neon Raga',
    artist: 'Kavi Oro',
    about: 'Old scales, new circuits. Best after midnight.',
    genre: 'Electronic',
    released: '2026-10-23',
    premium: true,
    tracks: [
      ['Midnight in Malkauns', 'Five notes and a bass drum.', 62],
      ['Voltage Bloom', 'Opens slowly, then does not close.', 58],
      ['Signal and Drone', 'A conversation between two machines.', 60],
      ['Pink Noise Sunrise', 'For the first train home.', 55],
    ],
  },
  {
    art: 'lanterns-for-later',
    title: 'Lanterns for Later',
    artist: 'Moth & Maple',
    about: 'Quiet beats for reading, writing and not answering messages.',
    genre: 'Lo-fi',
    released: '2026-05-15',
    tracks: [
      ['Second Cup', 'Rain in the left ear.', 57],
      ['Paperback', 'Turn the page on the beat.', 54],
      ['Window Seat', 'Trains pass, nobody gets up.', 59],
      ['Later', 'Tomorrow, perhaps.', 52],
    ],
  },
  {
    art: 'the-long-verandah',
    title: 'The Long Verandah',
    artist: 'Gauri Phadkar',
    about: 'Two chairs, one pot of tea, and somebody who knows a lot about one thing. These are the musical openings of the season.',
    genre: 'Conversation',
    released: '2026-11-01',
    isPodcast: true,
    tracks: [
      ['The woman who tunes temple bells', 'She can hear a crack that has not happened yet. A short visit to a workshop where nobody speaks before ten in the morning, because the first strike of the day tells more than all the others. We talk about bronze that remembers the hand of its founder, about the village that paid for its bell in mangoes, and about the one bell that she refuses to tune. Towards the end you hear it: once, from across the yard, with the door open and the kettle on. Best heard with headphones, or under a tree.', 34],
      ['Forty years of lighthouse weather', 'A keeper reads from his logbook: wind, swell, one wedding, no ghosts.', 32],
      ['How to lose at chess, properly', 'A champion explains why the second-best move is often the kinder one.', 36],
    ],
  },
  {
    art: 'cold-monsoon',
    title: 'Cold Monsoon',
    artist: 'Ishaan Verrick',
    about: 'Thirty-one cassettes, one missing band, and the wettest July on record.',
    genre: 'True crime',
    released: '2026-07-10',
    isPodcast: true,
    premium: true,
    tracks: [
      ['Tape 01: The last rehearsal', 'Four voices on the tape. Only three people were in the room.', 33],
      ['Tape 07: Do not erase', 'Somebody erased it. Somebody else had made a copy.', 35],
      ['Tape 19: Water damage', 'What the flood washed away, and what it left on side B.', 31],
    ],
  },
  {
    art: 'the-night-ferry',
    title: 'The Night Ferry',
    artist: 'Lucia Farrante',
    about: 'Slow crossings to fall asleep to. The ferry always arrives; you need not.',
    genre: 'Sleep',
    released: '2026-01-12',
    isPodcast: true,
    tracks: [
      ['Casting off', 'Ropes, gulls, and a captain who hums.', 48],
      ['Open water', 'Nothing happens, beautifully.', 50],
      ['Lights on the far shore', 'Somebody is waiting there with a blanket.', 46],
    ],
  },
];
