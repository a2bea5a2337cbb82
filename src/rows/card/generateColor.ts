/** Any colour, for a tile without a picture. */
export const generateColor = () => `#${Math.floor(Math.random() * 0xffffff).toString(16).padStart(6, '0')}`;
