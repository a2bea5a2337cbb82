import { useWindowDimensions } from 'react-native';
import { lazy, Suspense } from 'react';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useTabTint } from './useTabTint';

const RadialGradient = lazy(() => import('./RadialGradient'));

interface Props {
  title: string;
  focused: boolean;
  /** How many tabs share the bar's width. */
  share: number;
}

/** The size at which a title fits its cell: a letter is about 0.58 of its size wide. */
const fittingSize = (title: string, width: number, largest: number) =>
  Math.max(7, Math.min(largest, (width - 4) / (title.length * 0.58 || 1)));

/** Which tabs show their names, and how, is the theme's `controlBar`. */
export function TabLabel({ title, focused, share }: Props) {
  const { controlBar } = useThemeConfig();
  const { width } = useWindowDimensions();
  const { iconColor } = useColorPalette();
  const tint = useTabTint(focused);
  if (controlBar === 1 || (controlBar === 2 && !focused)) return null;

  if (controlBar === 4 && focused) {
    return (
      <Suspense fallback={null}>
        <RadialGradient>
          <Text bold numberOfLines={1} style={{ color: iconColor, fontSize: fittingSize(title, 46, 12) }}>
            {title}
          </Text>
        </RadialGradient>
      </Suspense>
    );
  }
  return (
    <Text numberOfLines={1} style={{ color: tint, fontSize: fittingSize(title, width / share, 12), marginBottom: 6 }}>
      {title}
    </Text>
  );
}
