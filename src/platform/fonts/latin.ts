/** The characters, from and to, that a page in a Latin script needs: letters, punctuation, currencies, arrows. */
export const LATIN: [number, number][] = [
  [0x20, 0x17f],
  [0x2000, 0x206f],
  [0x20a0, 0x20bf],
  [0x2122, 0x2122],
  [0x2190, 0x2193],
  [0x2212, 0x2212],
];
