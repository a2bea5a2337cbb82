import { StyleSheet } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { ContentRecord } from '../services/records';
import { useLike } from './useLike';

/** The heart of an item and how many have given theirs, where the customer wants likes. It lies on pictures too. */
export function Likes({ content }: { content: ContentRecord }) {
  const { likes } = useThemeConfig();
  return likes ? <Heart content={content} /> : null;
}

export const LIKED = '#ff4d5e';

function Heart({ content }: { content: ContentRecord }) {
  const { isLiked, count, isKnown, toggle } = useLike(content);
  const { iconColor } = useColorPalette();
  if (!isKnown) return null;
  return (
    <Touchable
      accessibilityLabel={isLiked ? 'Unlike' : 'Like'}
      aria-valuetext={count === 1 ? '1 like' : `${count} likes`}
      aria-pressed={isLiked}
      onPress={toggle}
      style={styles.heart}
    >
      <Icon iconType="Ionicons" iconName={isLiked ? 'heart' : 'heart-outline'} size={25} color={isLiked ? LIKED : iconColor} />
      {count > 0 && <Text style={[styles.count, { color: iconColor }]}>{count}</Text>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  heart: { minWidth: 44, minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  count: { fontSize: 18 },
});
