/**
 * Holds fixed text presets, colours and a spacing unit that do not follow the theme. `as const`
 * keeps values such as 'bold' as literal types, which React Native's style types ask for. The
 * `primaryColor` presets take this red, while `Colors.primaryColor` is a separate blue, so
 * changing one leaves the other as it is.
 */
const RED = '#F44336';
const GREY = '#9E9E9E';

/** Text presets. The weight in a name is the one that its font was drawn for; only "Bold" sets it. */
export const Fonts = {
  primaryColor16Light: { color: RED, fontSize: 16 },
  primaryColor17Light: { color: RED, fontSize: 17 },
  primaryColor16Medium: { color: RED, fontSize: 16 },
  whiteColor15Light: { color: 'white', fontSize: 15 },
  whiteColor15Regular: { color: 'white', fontSize: 15 },
  whiteColor20Light: { color: 'white', fontSize: 20 },
  whiteColor16Medium: { color: 'white', fontSize: 16 },
  whiteColor18Medium: { color: 'white', fontSize: 18 },
  whiteColor20Medium: { color: 'white', fontSize: 20 },
  whiteColor30Medium: { color: 'white', fontSize: 30 },
  whiteColor35Medium: { color: 'white', fontSize: 35 },
  blackColor15Regular: { color: 'black', fontSize: 15 },
  blackColor16Regular: { color: 'black', fontSize: 16 },
  blackColor16Medium: { color: 'black', fontSize: 16 },
  blackColor19Medium: { color: 'black', fontSize: 19 },
  blackColor20Medium: { color: 'black', fontSize: 20 },
  blackColor22Medium: { color: 'black', fontSize: 22 },
  blackColor25Medium: { color: 'black', fontSize: 25 },
  grayColor18Light: { color: GREY, fontSize: 18 },
  grayColor15Regular: { color: GREY, fontSize: 15 },
  grayColor14Medium: { color: GREY, fontSize: 14 },
  grayColor17Medium: { color: GREY, fontSize: 17 },
  grayColor19Medium: { color: GREY, fontSize: 19 },
  grayColor20Medium: { color: GREY, fontSize: 20 },
  grayColor20Bold: { color: GREY, fontSize: 20, fontWeight: 'bold' },
  redColor20Medium: { color: RED, fontSize: 20 },
} as const;

/** Fixed colours, whatever the theme's palette. */
export const Colors = { primaryColor: '#0099ff', whiteColor: '#FFFFFF', blackColor: '#000000' } as const;

/**
 * Other measures are derived from this one: `ActionHeader` pads by 10 + 5 = 15 vertically and 2 *
 * 10 = 20 horizontally, so a new value shifts them too.
 */
export const Sizes = { fixPadding: 10 } as const;

/**
 * Bundles the same three objects for callers that want one import; nothing is copied.
 */
export const StyleConstants = { Fonts, Colors, Sizes };
