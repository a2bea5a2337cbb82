/*
 * Picks the address of the logo: on a desktop the custom web logo, then `insideWebAppLogo`, then
 * `logoUrl`; elsewhere the one that the logo type numbers.
 */
import { PlatformUtility } from '../../base/PlatformUtility';
import type { ConfigurationRecord, LogoConfig, ThemeConfig } from '../../services/records';

interface Context {
  configuration?: Pick<ConfigurationRecord, 'insideWebAppLogo' | 'logoUrl'>;
  themeConfig?: Pick<ThemeConfig, 'logoConfig'>;
}

/** A desktop's pages may carry a logo of their own. */
export const customWebLogo = ({ isShowInsideWebAppOnly, insideWebAppCustomLogo }: LogoConfig = {}) =>
  (isShowInsideWebAppOnly && insideWebAppCustomLogo) || undefined;

/** Which of a customer's logos the top bar shows. */
export const LogoConfigUtility = {
  getLogoUri({ configuration, themeConfig }: Context, isDesktopWeb = PlatformUtility.isDesktopWeb()) {
    const { logoConfig = {} } = themeConfig ?? {};
    if (!isDesktopWeb) return LogoConfigUtility.getLogoByLogoType(logoConfig.logoType, logoConfig);
    // `||` lets an empty `insideWebAppLogo` fall through to `logoUrl`.
    return customWebLogo(logoConfig) ?? (configuration?.insideWebAppLogo || configuration?.logoUrl);
  },

  getLogoByLogoType(logoType: number | string | undefined, { logo1, logo2, logo3 }: LogoConfig): string | undefined {
    // The first slot is empty so that types count from 1: both 2 and "2" give `logo2`, while 0, 4
    // or no type gives undefined.
    return [undefined, logo1, logo2, logo3][Number(logoType)];
  },
};
