import { absoluteAddress } from '../../base/settings';

/** Stands for the choice itself, and for a switcher without a picture. */
export const SWITCHER_ICON = absoluteAddress('/icons/settings.svg');
