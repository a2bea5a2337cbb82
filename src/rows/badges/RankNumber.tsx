import { PlatformUtility } from '../../base/PlatformUtility';
import { useDataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

/** Fewer cards are wider, and so is their number. */
const SIZES: Record<number, number> = { 1: 120, 2: 60, 3: 50 };
const USUAL_SIZE = 80;

/** Fonts whose figures stand higher or lower on their line than others. */
const BOTTOMS: Record<string, number> = {
  PlayfairDisplayBold: 0,
  GeorgiaBold: -6,
  KalamBold: PlatformUtility.isDesktopWeb() ? -29.6 : -16,
};
const USUAL_BOTTOM = -8;

/** The place of a card in a row of the ten best. */
export function RankNumber({ rank, numberOfCards = 0 }: { rank: number; numberOfCards?: number }) {
  const { iconColor, textColor } = useColorPalette();
  const font = useDataContext(({ fontFamilyBold }) => fontFamilyBold);
  return (
    <Text
      bold
      style={{
        position: 'absolute',
        zIndex: 10000,
        left: 8,
        width: '80%',
        bottom: BOTTOMS[font ?? ''] ?? USUAL_BOTTOM,
        fontSize: SIZES[numberOfCards] ?? USUAL_SIZE,
        color: iconColor,
        textShadowColor: textColor,
        textShadowRadius: 2,
        textShadowOffset: { width: 4, height: 2 },
      }}
    >
      {rank}
    </Text>
  );
}
