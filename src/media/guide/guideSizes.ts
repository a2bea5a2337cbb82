import { PlatformUtility } from '../../base/PlatformUtility';

/** Room on both sides of the guide's rows. */
export const GUIDE_EDGE = PlatformUtility.isDesktopWeb() ? 28 : 4;

/** The guide is a table: every tile has the same size, and keeps to it. */
export const SIZES = PlatformUtility.isMobile()
  ? { logo: { width: 120, height: 67.5 }, tile: { width: 120, height: 67.5 }, gap: 4, titleLength: 12, title: 12, time: 10 }
  : { logo: { width: 200, height: 100 }, tile: { width: 230, height: 100 }, gap: 5, titleLength: 40, title: 14, time: 14 };
