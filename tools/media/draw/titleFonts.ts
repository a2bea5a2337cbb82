/** Package names of the fonts that titles are set in. */
export const titleFonts = [
  'abril-fatface', 'alfa-slab-one', 'anton', 'baloo-2', 'barlow-condensed', 'bebas-neue', 'big-shoulders-display',
  'bodoni-moda', 'bungee', 'bungee-shade', 'caveat', 'chewy', 'cinzel', 'climate-crisis', 'cormorant-garamond',
  'courier-prime', 'dm-sans', 'dm-serif-display', 'fredoka', 'grand-hotel', 'instrument-serif', 'italiana',
  'josefin-sans', 'kaushan-script', 'khand', 'krona-one', 'league-gothic', 'marcellus', 'michroma', 'modak', 'monoton',
  'oswald', 'outfit', 'playfair-display', 'poiret-one', 'righteous', 'sacramento', 'shrikhand', 'space-mono',
  'special-elite', 'syncopate', 'syne', 'titan-one', 'unbounded', 'yellowtail', 'yeseva-one',
];
