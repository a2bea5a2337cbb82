import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { loadedPart } from '../../component/UI/loadedScreen';
import { usePlatform } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { ThemeConfig } from '../../services/records';
import { chooseHeader, type HeaderName } from './chooseHeader';
import { HEADER_FILES } from './headerFiles';
import type { HeaderProps } from './HeaderProps';

/** The height is kept free until the bar is there, so that the page below it stays where it is. */
const HEIGHTS: Record<HeaderName, number> = {
  DefaultHeader: 64,
  Header0: 70,
  Header1: 74,
  Header2: 72,
  Header3: 70,
  Header4: 71,
  Header5: 72,
  Header6: 55,
  Header7: 105,
};

const VARIANTS = Object.fromEntries(
  Object.entries(HEADER_FILES).map(([name, load]) => [
    name,
    loadedPart(load, () => <View style={{ height: HEIGHTS[name as HeaderName] }} />),
  ]),
) as Record<HeaderName, ReturnType<typeof loadedPart<HeaderProps>>>;

/** Fetches the bar before anything is drawn: the rows below it wait for the channel that it picks. */
export const preloadHeader = (theme: ThemeConfig) => VARIANTS[chooseHeader(theme, PlatformUtility)].preload();

/** The top bar of the home and channel screens, in the look that the theme picks. */
export function Header(props: HeaderProps) {
  const Bar = VARIANTS[chooseHeader(useThemeConfig(), usePlatform())];
  return <Bar {...props} />;
}
