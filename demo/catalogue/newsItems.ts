/**
 * Describes a news story and lists seven of them, from the newest to the oldest. articles() in
 * news.ts turns each into a content record: the age is counted back from the clock at every call,
 * and the paragraphs are joined into one HTML description. It does not read the scene. The module
 * imports nothing, so other code can load the stories without pulling in the rest of the
 * catalogue.
 */
interface NewsItem {
  /**
   * Has to be unique, because the record's id is a hash of it, and newsIds is built from the same
   * hash. It also names the picture, as “news-” and the slug, so a new slug needs a new picture.
   * The still of festival-rooftops is used outside its own story too: by the concert in news.ts
   * and as a thumbnail path in extras.ts.
   */
  slug: string;
  /**
   * Serves as a key as well as a headline: withGaps looks for the swimmer's story by its exact
   * title. Rewording that title here and not in gaps.ts makes seed() throw.
   */
  title: string;
  /**
   * Becomes newsSummary and is not repeated in the description. withGaps removes it from the
   * swimmer's story, so whatever shows a story has to manage without one.
   */
  summary: string;
  /**
   * An entry is either bare text or finished HTML, and articles() tells them apart by the first
   * character alone. A space before the tag would get the blockquote wrapped in a second
   * paragraph. Nothing is escaped, so bare text has to be valid inside HTML.
   */
  paragraphs: string[];
  /** The drawing that its picture is made from. */
  scene: string;
  /** Hours before the start of the server. */
  age: number;
}

/** Kept free of everything else, since the pictures are drawn from it too. */
export const newsItems: NewsItem[] = [
  {
    slug: 'festival-rooftops',
    title: 'Film festival moves to the rooftops for its twentieth year',
    summary: 'Sixty screenings on eleven roofs, with blankets. Tickets cost one song, sung at the door.',
    paragraphs: [
      'The city’s oldest film festival will have no cinemas this year. Instead, sixty films will be shown on eleven rooftops between the river and the old market, starting at sunset and ending, the programme says, “when the tea is gone”.',
      '“A roof has the best ceiling,” said festival director Amal Teshwar at the opening. Each neighbourhood chose its own films; one street voted for the same comedy on all seven evenings.',
      '<blockquote>“A roof has no exit sign. Nobody has ever looked for one.”</blockquote>',
      '<p><img src="/media/stills/reel-chai-high-h.webp" alt="Two glasses of tea"></p>',
      'Entry is free. Visitors are asked to bring a cushion, and to sing one song at the door.',
    ],
    scene: 'kite-season',
    age: 2,
  },
  {
    slug: 'jellyfish-bloom',
    title: 'A glowing tide returns to the west coast after nine years',
    summary: 'Fishing boats switched off their lamps on Sunday night, because the sea had switched on its own.',
    paragraphs: [
      'For the first time in nine years, the water off the western beaches has begun to glow. The light comes from tiny creatures that shine when a wave, a fish or a child’s foot disturbs them.',
      'Marine biologists expect the display to last until the new moon. They advise bare feet, patience and no torches.',
    ],
    scene: 'the-ocean-at-night',
    age: 5,
  },
  {
    slug: 'longest-scarf',
    title: 'Village weaves a cloth as long as its main street',
    summary: 'Four hundred and twelve metres, nineteen looms, one argument about blue.',
    paragraphs: [
      'It began as a bet between two neighbours. On Friday, nineteen looms and some two hundred hands finished a single piece of cloth that reaches from the well to the bus stop.',
      'The pattern changes every twenty-eight rows. “That is where we changed shifts,” one weaver explained.',
      'The cloth will now be cut into shawls, one for each household, including those that voted against blue.',
    ],
    scene: 'the-last-handloom',
    age: 9,
  },
  {
    slug: 'comet-visible',
    title: 'New comet can be seen with the naked eye from Thursday',
    summary: 'Look west, forty minutes after sunset, two fists above the horizon.',
    paragraphs: [
      'A comet that was found only in spring will pass close enough this week to be seen without a telescope. Astronomers call it “bright, well-behaved and slightly green”.',
      'It was last here when elephants were still a new idea. It will be back in about eleven thousand years.',
    ],
    scene: 'deep-field',
    age: 14,
  },
  {
    slug: 'night-trains',
    title: 'Night trains add a library coach',
    summary: 'Two thousand books, reading lamps, and a librarian who whispers the stations.',
    paragraphs: [
      'From next month, three overnight routes will carry a library coach. Passengers can borrow a book in one city and return it in another.',
      'In a trial last winter, eleven people missed their stop. All of them asked for the next volume.',
    ],
    scene: 'night-train-to-jaisalmer',
    age: 21,
  },
  {
    slug: 'cranes-return',
    title: 'The cranes are back, two days early',
    summary: 'Schoolchildren counted 4,112 birds before breakfast. Lessons began at noon.',
    paragraphs: [
      'The first cranes of the season landed on Tuesday at dawn, two days ahead of the calendar that the village has kept since 1931.',
      'By tradition the youngest pupil of the school counts the first flock. This year it was Tashi, aged six, who reported “all of them”.',
    ],
    scene: 'crane-country',
    age: 30,
  },
  {
    slug: 'pool-record',
    title: 'Swimmer breaks national record, then asks for lunch',
    summary: 'Twenty-three point nine seconds. “I was hungry,” said the champion.',
    paragraphs: [
      'The national record over fifty metres had stood for seventeen years. It fell on Saturday morning in a half-empty hall, by four hundredths of a second.',
      'The new champion trains before dawn in a municipal pool and works afternoons in her aunt’s bakery, which stayed open.',
    ],
    scene: 'fifty-metres',
    age: 44,
  },
];
