/** An episode: its title, what happens, how many minutes, and the scene that its picture is drawn from. */
export type Episode = [title: string, about: string, minutes: number, scene: string];

/** Seasons by the name of the series' drawing. Kept free of everything else, since the pictures are drawn from it too. */
export const seasons: Record<string, Episode[][]> = {
  'the-ninth-platform': [
    [
      ['The 11.52', 'A train that is on no timetable stops for forty seconds. One passenger gets off. She has been missing since 1987.', 48, 'the-ninth-platform'],
      ['Lost Property', 'Inspector Sen opens locker 9 and finds his own umbrella, the one he bought this morning.', 46, 'room-309'],
      ['A Ticket to Anywhere', 'The booking clerk remembers every face. She does not remember selling this ticket, in her own handwriting.', 51, 'sleepwalkers'],
      ['Signal Failure', 'For nine minutes all the lights turn green.', 44, 'stormchasers-of-kutch'],
      ['The Porter’s Song', 'Old Bishan hums a tune that was written last week.', 47, 'the-understudy'],
      ['Unreserved', 'The whole coach swears that the seat was empty.', 49, 'night-train-to-jaisalmer'],
      ['Tea at Half Past Never', 'A stall that closed in the war serves the best tea in the city.', 45, 'chai-at-four'],
      ['Mind the Gap', 'The platform is eleven centimetres longer than yesterday.', 52, 'city-of-steps'],
      ['The Stationmaster’s Daughter', 'She was told never to wave at trains. Tonight one waves back.', 50, 'the-glass-forest'],
      ['Last Call', 'An announcement in a voice that everybody knows names tomorrow’s dead.', 46, 'black-water'],
      ['Up Line, Down Line', 'Sen boards the 11.52. Sen gets off the 11.52. They do not like each other.', 55, 'what-the-river-kept'],
      ['Terminus', 'Every story that left the ninth platform arrives at once.', 64, 'saturn-return'],
    ],
    [
      ['Change Here', 'A year later, the station has been renamed. Nobody remembers who signed the order.', 53, 'harbour-unit'],
      ['The Night Bookshop', 'All the novels end on page 309.', 47, 'aakhri-panna'],
      ['Through Carriage', 'A coach is coupled to every train in the country at the same moment.', 49, 'night-train-to-jaisalmer'],
      ['Left Luggage', 'The suitcase is heavier each time it is opened.', 45, 'the-forgers-daughter'],
      ['Red Lamp', 'Bishan takes the night off. It is the first time since 1951.', 50, 'tiger-hour'],
      ['The Other Inspector', 'He is polite, he is thorough, and he has Sen’s fingerprints.', 48, 'the-bishops-move'],
      ['Return Journey', 'Some tickets are valid in both directions.', 52, 'the-last-dhow-captain'],
      ['Platform Nine', 'The 11.52 leaves on time.', 66, 'the-ninth-platform'],
    ],
  ],
  'thunder-and-jasmine': [
    [
      ['Opening Night', 'Two rival families inherit one restaurant, one stove, and a reservation for the health inspector.', 42, 'thunder-and-jasmine'],
      ['The Salt Argument', 'It lasts for six hours and changes the menu for ever.', 41, 'the-great-pickle-war'],
      ['Mango Season', 'A crate of fruit, a love letter inside it, and the wrong person at the door.', 43, 'half-a-mango'],
      ['Power Cut', 'The whole street eats by candlelight, and nobody wants to leave.', 45, 'lanterns-for-later'],
      ['The Critic', 'She orders nothing. She stays for three hours.', 44, 'two-spoons-of-sugar'],
      ['Monsoon Menu', 'The roof goes at eight. Dinner is served at half past.', 51, 'monsoon-letters'],
    ],
    [
      ['Second Helpings', 'Success is worse than failure: there is a queue.', 44, 'sunday-aunties'],
      ['Grandmother’s Handwriting', 'The recipe says “enough”. Enough of what?', 42, 'the-wedding-tailor'],
      ['The Other Restaurant', 'It opens across the street, with the same name.', 43, 'a-house-with-blue-doors'],
      ['Festival of Small Plates', 'Four hundred guests, one working burner.', 46, 'kite-season'],
      ['Bitter', 'Some things cannot be sweetened, and Jaya stops trying.', 45, 'blue-hour'],
      ['Jasmine', 'A wedding, a storm, and the last table by the window.', 58, 'the-orangery'],
    ],
  ],
  'harbour-unit': [
    [
      ['Container 4410', 'It is empty, sealed from the inside, and warm.', 52, 'harbour-unit'],
      ['High Water', 'A witness can only talk at full tide.', 49, 'the-keeper-of-pamban'],
      ['The Pilot', 'He brought in four thousand ships. He let one go.', 50, 'the-last-dhow-captain'],
      ['Dead Freight', 'The cargo is worth nothing. Three people have died for it.', 53, 'black-water'],
      ['Fog Signal', 'Captain Rane follows a sound that is not on the chart.', 48, 'what-the-river-kept'],
      ['Slack Tide', 'For eleven minutes, nothing in the harbour moves. That is long enough.', 61, 'heist-on-marine-drive'],
    ],
  ],
  'small-gods-of-the-metro': [
    [
      ['God of the Doors', 'He keeps them open for exactly the right people.', 26, 'small-gods-of-the-metro'],
      ['Goddess of Lost Umbrellas', 'Her temple is under seat 14, and it is full.', 25, 'monsoon-letters'],
      ['The Blessing of the Empty Seat', 'It happens once in a lifetime. Today it happens twice.', 27, 'second-sun'],
      ['Patron of the Last Train', 'He is always late. That is the point.', 24, 'night-train-to-jaisalmer'],
      ['The Escalator Heresy', 'Stand on the right? Says who?', 26, 'sleepwalkers'],
      ['Festival of Signals', 'All the small gods meet at the junction. Delays are expected.', 31, 'dilli-disco'],
    ],
  ],
  'orbit-school': [
    [
      ['First Day, No Gravity', 'Ravi’s lunch is on the ceiling. So is Ravi.', 14, 'orbit-school'],
      ['The Comet Who Wanted a Name', 'The class holds a vote. The comet has opinions.', 13, 'deep-field'],
      ['Homework on Saturn', 'It says “draw a circle”. Which one?', 14, 'saturn-return'],
      ['The Robot Is Sad', 'The school robot forgot its birthday. It does not have one. Yet.', 13, 'robots-dont-cry'],
      ['Moon Picnic', 'Who remembered the sandwiches? Who remembered the Moon?', 16, 'tuk-tuk-to-the-moon'],
    ],
  ],
  'the-orangery': [
    [
      ['The Key', 'Leela inherits a glasshouse, its debts, and a gardener who has been dead for six years and still prunes.', 50, 'the-orangery'],
      ['Grafting', 'You can join two trees. You should ask them first.', 47, 'small-green-worlds'],
      ['Frost', 'One broken pane, one cold night, one visitor.', 49, 'the-glass-forest'],
      ['The Bee Inspector', 'He has come about the bees. There are no bees.', 46, 'the-beekeeper-of-coorg'],
      ['Windfall', 'The first fruit in ninety years tastes of something that Leela had forgotten.', 48, 'ashes-of-the-orchard'],
      ['Bitter Oranges', 'The garden wants its owner back.', 57, 'the-clockmakers-garden'],
    ],
  ],
};

/** Short series: episodes of a minute, held upright. */
export const shortSeasons: Record<string, Episode[]> = {
  'ten-floors-up': [
    ['Ground floor', 'They have said good morning for three years. Today the lift stops.', 1, 'ten-floors-up'],
    ['Between one and two', 'He offers her half a sandwich. She asks which half.', 1, 'two-spoons-of-sugar'],
    ['Second floor', 'The lift moves. Neither of them presses a button.', 1, 'sleepwalkers'],
    ['Fifth floor', 'Somebody gets in and says what they have both been thinking.', 1, 'wrong-number-please'],
    ['Stuck again', 'She could call the caretaker. She has his number. She has had it all along.', 1, 'room-309'],
    ['Eighth floor', 'It turns out that she lives on the third.', 1, 'late-shift-at-the-planetarium'],
    ['Ninth floor', 'It turns out that he lives across the road.', 1, 'blue-hour'],
    ['The roof', 'The doors open.', 1, 'kite-season'],
  ],
  'chai-at-four': [
    ['Monday', 'The new man wants his tea without sugar. The stall goes quiet.', 1, 'chai-at-four'],
    ['Tuesday', 'Somebody has left a chessboard, mid-game.', 1, 'the-bishops-move'],
    ['Wednesday', 'It rains, and everybody has to stand very close.', 1, 'monsoon-letters'],
    ['Thursday', 'The last biscuit.', 1, 'half-a-mango'],
    ['Friday', 'He orders it with sugar.', 1, 'sunday-aunties'],
  ],
};
