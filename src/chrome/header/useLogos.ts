import { useDataContext } from '../../core/context/DataContext';

/** The logos that the top bars choose from. */
export const useLogos = () =>
  useDataContext(({ configuration, logoUri }) => ({
    logoUri,
    logoUrl: configuration?.logoUrl,
    insideAppLogo: configuration?.insideAppLogo,
  }));
