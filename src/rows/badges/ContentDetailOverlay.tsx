import { StyleSheet, View } from 'react-native';
import { quietOn } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';
import { formatDuration } from '../../core/utilities/formatDuration';
import type { ContentRecord } from '../../services/records';
import { ageText } from './ageText';

interface Props {
  content: ContentRecord;
  /** Follows the window's width when it is not given. */
  fontSize?: number;
  iconSize?: number;
  /** Below the picture, and so on the theme's ground. */
  below?: boolean;
}

/** How old an item is, how often it was seen and how long it runs. */
export function ContentDetailOverlay({ content, fontSize: given, iconSize = 16, below }: Props) {
  const { backgroundColor, textColor } = useColorPalette();
  const color = below ? quietOn(backgroundColor, textColor) : '#ffffff';
  const { goLiveTime, createdAt, videoviews, videoMetadata } = content;
  const { width = 0 } = useDimensionsContext() ?? {};
  const fontSize = given ?? width * 0.027;
  const facts = [
    { icon: 'calendar', text: ageText(goLiveTime || createdAt) },
    { icon: 'eye', text: videoviews ? String(videoviews) : '' },
    { icon: 'clock', text: formatDuration(videoMetadata?.duration) },
  ].filter(({ text }) => text);

  if (!facts.length) return null;
  return (
    <View style={[styles.strip, !below && styles.ground, { height: Math.max(iconSize, fontSize * 1.3) + (below ? 2 : 10) }]}>
      {facts.map(({ icon, text }) => (
        <View key={icon} style={styles.fact}>
          <Icon iconType="Feather" iconName={icon} size={iconSize} color={color} />
          <Text style={{ fontSize, color }}> {text}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // What has no room falls into a second line, which doesn't show.
  strip: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', overflow: 'hidden', columnGap: 7, rowGap: 12 },
  ground: { borderRadius: 5, paddingHorizontal: 6, backgroundColor: 'rgba(0,0,0,0.56)' },
  fact: { flexDirection: 'row', alignItems: 'center', height: '100%' },
});
