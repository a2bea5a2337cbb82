import { PlatformUtility } from '../../base/PlatformUtility';

/** The image service gives every width that an address names; cards ask for 500. */
const WIDTH = PlatformUtility.isDesktopWeb() ? 1400 : 700;

/** A card's picture in the size of a page. */
export const posterAddress = (address: string | undefined) => address?.replace('w:500', `w:${WIDTH}`);
