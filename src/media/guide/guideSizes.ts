/** The guide is a table: every tile has the same size, and keeps to it. `edge` is the room on both sides of its rows. */
export const guideSizes = (isDesktop: boolean) =>
  isDesktop
    ? { edge: 28, logo: { width: 200, height: 100 }, tile: { width: 230, height: 100 }, gap: 5, titleLength: 40, title: 14, time: 14 }
    : { edge: 4, logo: { width: 120, height: 67.5 }, tile: { width: 120, height: 67.5 }, gap: 4, titleLength: 12, title: 12, time: 10 };
