import { fading } from '../../component/UI/gradient/fading';

/** So wide is what a strip of channels runs out in: a name that is cut there is seen to go on. */
export const FADE = 40;
export const GOES_ON = fading(`linear-gradient(to left, transparent, black ${FADE}px)`);
