import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { readableOn } from '../../base/colours';
import { useDataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { gridColumns } from '../gridColumns';

/** Fewer cards are wider, and so is their number. */
const SIZES: Record<number, number> = { 1: 120, 2: 60, 3: 50 };
const USUAL_SIZE = 80;

/** Fonts whose figures stand higher or lower on their line than others. */
const bottoms = (isDesktop: boolean): Record<string, number> => ({
  PlayfairDisplayBold: 0,
  GeorgiaBold: -6,
  KalamBold: isDesktop ? -29.6 : -16,
});
const USUAL_BOTTOM = -8;

interface Props {
  rank: number;
  /** How many cards stand side by side; none in a grid. */
  numberOfCards?: number;
}

/** The place of a card in a row of the ten best. Its foot is dark, so that the figure is read on every picture. */
export function RankNumber({ rank, numberOfCards }: Props) {
  const isDesktop = useIsDesktop();
  const { iconColor } = useColorPalette();
  const font = useDataContext(({ fontFamilyBold }) => fontFamilyBold);
  const size = SIZES[numberOfCards || gridColumns(false, isDesktop)] ?? USUAL_SIZE;
  return (
    <>
      <LinearGradient colors={['#00000000', '#000000c0']} style={[styles.fade, { height: size * 1.4 }]} />
      <Text
        bold
        style={[
          styles.number,
          { bottom: bottoms(isDesktop)[font ?? ''] ?? USUAL_BOTTOM, fontSize: size, color: readableOn('#000000', iconColor) },
        ]}
      >
        {rank}
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'none' },
  number: {
    position: 'absolute',
    zIndex: 10000,
    left: 8,
    width: '80%',
    textShadowColor: '#000000a0',
    textShadowRadius: 6,
    textShadowOffset: { width: 0, height: 2 },
  },
});
