import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { hexToHsl } from '../../base/colours';
import { measures, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { gridColumns } from '../gridColumns';
import { useContentWidth } from '../useSliderWidth';

interface Props {
  content: ContentRecord;
  gradientColor: string;
  /** How many tiles stand side by side; none in a grid. */
  numberOfCards?: number;
}

const EDGE = 8;
/** A letter is about 0.6 of its size wide, and in a short name often wider. */
const LETTER = 0.6;
const SHORT = 8;

/** The name of a genre, on its tile. Long ones are set smaller: half a name is none. The others are of one size. */
export function InBoxTitle({ content, gradientColor, numberOfCards }: Props) {
  const isDesktop = useIsDesktop();
  const { textColor } = useColorPalette();
  const columns = numberOfCards || gridColumns(true, isDesktop);
  const room = useContentWidth() / (columns + 0.25) - measures(isDesktop).across - 2 * EDGE;
  const fontSize = Math.min(isDesktop ? 30 : 13, room / (Math.max(SHORT, content.name?.length ?? 0) * LETTER));
  return (
    <>
      {/* Dark where the name stands; the picture above it is to be seen. */}
      <LinearGradient colors={['#00000026', '#000000b3']} style={StyleSheet.absoluteFill} />
      <LinearGradient
        colors={[gradientColor, gradientColor, '#00000000']}
        start={{ x: 0, y: 1 }}
        end={{ x: 1, y: 0 }}
        style={[StyleSheet.absoluteFill, styles.name]}
      >
        <Text numberOfLines={1} style={{ fontSize, color: hexToHsl(textColor, 80) }}>
          {content.name}
        </Text>
      </LinearGradient>
    </>
  );
}

const styles = StyleSheet.create({ name: { justifyContent: 'flex-end', padding: EDGE } });
