import { measures } from '../../core/form';

/** What each row has around it, to show which one is chosen. */
const FRAME = 4;

/** The guide is a table: every tile has the same size, and keeps to it. `left` and `right` are the room beside its rows. */
export const guideSizes = (isDesktop: boolean) => ({
  left: measures(isDesktop).edge - FRAME,
  right: measures(isDesktop).right - FRAME,
  ...(isDesktop
    ? { logo: { width: 200, height: 100 }, tile: { width: 230, height: 100 }, gap: 5, titleLength: 40, title: 14, time: 14 }
    : { logo: { width: 120, height: 67.5 }, tile: { width: 120, height: 67.5 }, gap: 4, titleLength: 12, title: 12, time: 10 }),
});
