/** The buttons of a content page, which other screens place too. */
export { BackButton } from './BackButton';
export { PlayButton } from './PlayButton';
export { ShareButton } from './ShareButton';
export { TrailerButton } from './TrailerButton';
export { WatchLaterButton } from './WatchLaterButton';
