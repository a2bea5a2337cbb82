/** The theme's `font` is an index into this table. */
export const FONT_FAMILIES = [
  'OpenSans',
  'JosefinSans',
  'Georgia',
  'Iwona',
  'Montserrat',
  'PlayfairDisplay',
  'Quicksand',
  'Roboto',
  'Verdana',
  'Inter',
  'WorkSans',
  'Calibri',
  'DmSans',
  'AbitareSans',
  'AmazonEmber',
  'NeueHelvetica',
  'Poppins',
  'PTSans',
] as const;

export type FontFamily = (typeof FONT_FAMILIES)[number];

export const DEFAULT_FONT: FontFamily = 'OpenSans';
