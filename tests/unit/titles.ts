/** A film as lists have it. */
export const film = (title: string, more: object = {}) => ({
  _id: title.toLowerCase(),
  title,
  type: 'video',
  horizontalThumbnail: '/media/h.webp',
  verticalThumbnail: '/media/v.webp',
  ...more,
});
