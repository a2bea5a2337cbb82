import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Footer0 } from './Footer0';
import { Footer1 } from './Footer1';

/** The footer in the look that the theme picks. */
export default function FooterLayout() {
  const { footer } = useThemeConfig();
  return footer === 1 ? <Footer1 /> : <Footer0 />;
}
