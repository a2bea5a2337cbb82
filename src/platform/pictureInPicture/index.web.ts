import type { PictureInPicture } from './contract';

/** A browser lifts out single videos, which their own page does. */
export const pictureInPicture: PictureInPicture = {
  enter: () => Promise.reject(new Error('A page has no picture in picture of its own.')),
};
