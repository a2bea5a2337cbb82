import { Contained } from '../../component/UI/Contained';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';

/** Each is fetched when the page above it is there. */
const Footer0 = loadedPart(async () => ({ default: (await import('./Footer0')).Footer0 }));
const Footer1 = loadedPart(async () => ({ default: (await import('./Footer1')).Footer1 }));

/** The end of a desktop's home page, in the look that the theme picks. */
export function Footer() {
  const { footer } = useThemeConfig();
  const Look = footer === 1 ? Footer1 : Footer0;
  return (
    <Contained of={useConfiguration()}>
      <Look />
    </Contained>
  );
}
