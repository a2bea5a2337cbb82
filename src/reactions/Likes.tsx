/*
 * Draws a heart with a count when the theme's settings ask for likes. The state and the toggle
 * come from useLike; this code decides whether anything shows and in which colours. Both colours
 * are measured against the ground that the caller names.
 */
import { StyleSheet } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { ContentRecord } from '../services/records';
import { useLike } from './useLike';

interface Props {
  content: ContentRecord;
  /** The colour that it lies on, where that isn't the theme's ground. */
  ground?: string;
}

/** The heart of an item and how many have given theirs, where the customer wants likes. */
export function Likes(props: Props) {
  const { likes } = useThemeConfig();
  return likes ? <Heart {...props} /> : null;
}

export const LIKED = '#ff4d5e';

/**
 * Apart from Likes so that useLike runs only where likes are wanted: a hook can't be called under
 * a condition.
 */
function Heart({ content, ground }: Props) {
  const { isLiked, count, isKnown, toggle } = useLike(content);
  const { iconColor } = useColorPalette();
  if (!isKnown) return null;
  const color = readableOn(ground, iconColor, SMALL_TEXT_CONTRAST);
  // Red stays only if readableOn gives it back unchanged. Otherwise a liked heart takes the colour
  // of the count, and its filled shape alone tells the state.
  const red = readableOn(ground, LIKED) === LIKED ? LIKED : color;
  return (
    <Touchable
      accessibilityLabel={isLiked ? 'Unlike' : 'Like'}
      accessibilityValue={{ text: count === 1 ? '1 like' : `${count} likes` }}
      aria-pressed={isLiked}
      small
      onPress={toggle}
      style={styles.heart}
    >
      <Icon iconType="Ionicons" iconName={isLiked ? 'heart' : 'heart-outline'} size={24} color={isLiked ? red : color} />
      {count > 0 && <Text style={[styles.count, { color }]}>{count}</Text>}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  heart: {
    minWidth: 40,
    minHeight: 40,
    paddingHorizontal: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  count: { fontSize: 16 },
});
