import type { PictureInPicture } from './contract';

/** A browser lifts out single videos, which their own page does. */
const none: PictureInPicture = {
  enter: () => Promise.reject(new Error('A page has no picture in picture of its own.')),
};

export const pictureInPicture: PictureInPicture = process.env.EXPO_PUBLIC_DEVICE
  ? require('./standIn').pictureInPicture
  : none;
