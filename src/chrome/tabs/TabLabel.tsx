import type { DimensionValue } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useTabTint } from './useTabTint';

const RadialGradient = loadedPart(
  () => import('./RadialGradient'),
  ({ children }) => children,
);

interface Props {
  title: string;
  focused: boolean;
  /** Of the letters. */
  size: number;
  /** The width of the tab. */
  room: number;
}

const [SMALLEST, LARGEST] = [9, 12];
/** The least distance of two names. */
export const BETWEEN = 6;

/** The size at which all titles fit into cells of this width: a letter is about 0.58 of its size wide. What is still longer is cut. */
export const labelSize = (titles: readonly string[], width: number) =>
  Math.max(SMALLEST, Math.min(LARGEST, ...titles.map((title) => (width - BETWEEN) / (title.length * 0.58 || 1))));

/** The badge of the chosen tab has so much room for words. */
const BADGE = 46;

/** Told by its letters: where a browser enlarges them, the room for them grows too. */
const widthOf = (room: number, size: number) => (PlatformUtility.isWeb() ? (`${(room - BETWEEN - 1) / size}em` as DimensionValue) : '100%');

/** Which tabs show their names, and how, is the theme's `controlBar`. */
export function TabLabel({ title, focused, size, room }: Props) {
  const { controlBar } = useThemeConfig();
  const { iconColor } = useColorPalette();
  const tint = useTabTint(focused);
  if (controlBar === 1 || (controlBar === 2 && !focused)) return null;

  if (controlBar === 4 && focused) {
    return (
      <RadialGradient>
        <Text bold numberOfLines={1} style={{ color: iconColor, fontSize: labelSize([title], BADGE) }}>
          {title}
        </Text>
      </RadialGradient>
    );
  }
  return (
    <Text numberOfLines={1} style={{ color: tint, fontSize: size, marginBottom: 6, maxWidth: widthOf(room, size) }}>
      {title}
    </Text>
  );
}
