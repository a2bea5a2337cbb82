/*
 * Draws up to three pills of equal width: like, share and add to list. Pill is only the look and
 * handles no press. LikePill puts one inside its own Touchable, while ShareButton and
 * WatchLaterButton are given one through a render function and keep their own behaviour.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../component/UI/icon/Icon';
import { Touchable } from '../../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { LIKED } from '../../../reactions/Likes';
import { ShareButton } from '../../../reactions/share/ShareButton';
import { useLike } from '../../../reactions/useLike';
import { WatchLaterButton } from '../../buttons/WatchLaterButton';
import type { PieceProps } from '../BannerProps';

/** Likes, sharing and the viewer's own list, side by side in reach of a thumb. */
export function CreatorPills({ content, contentId, routeParams }: PieceProps) {
  const { likes } = useThemeConfig();
  // Each place takes an equal part of what the gaps leave. At the full 480 three pills get (480 -
  // 16) / 3, about 155 each, and without likes two get 236.
  return (
    <View style={styles.row}>
      {likes && <LikePill content={content} />}
      <View style={styles.place}>
        <ShareButton
          isVideo
          content={content}
          contentId={contentId}
          customShareButton={() => <Pill glyph="share-social-outline" text="Share" />}
        />
      </View>
      <View style={styles.place}>
        <WatchLaterButton
          content={content}
          contentId={contentId}
          routeParams={routeParams}
          customWatchLaterButton={(isAdded) => <Pill glyph={isAdded ? 'checkmark' : 'add'} text="Add to list" />}
        />
      </View>
    </View>
  );
}

/**
 * Split off so that useLike runs only where the theme shows likes.
 */
function LikePill({ content }: Pick<PieceProps, 'content'>) {
  const { isLiked, count, toggle } = useLike(content);
  // The pressed state tells a screen reader what the filled heart and its colour tell the eye.
  return (
    <View style={styles.place}>
      <Touchable accessibilityLabel={`${count} likes`} aria-pressed={isLiked} onPress={toggle}>
        <Pill glyph={isLiked ? 'heart' : 'heart-outline'} colour={isLiked ? LIKED : undefined} text={`${count} likes`} />
      </Touchable>
    </View>
  );
}

/**
 * Without a colour of its own the glyph takes the text colour.
 */
function Pill({ glyph, text, colour }: { glyph: string; text: string; colour?: string }) {
  const { textColor } = useColorPalette();
  // The ending 1f is a hexadecimal opacity, 31 of 255 or about 12%. It works only behind a
  // six-digit hex colour.
  return (
    <View style={[styles.pill, { backgroundColor: `${textColor}1f` }]}>
      <Icon iconType="Ionicons" iconName={glyph} size={18} color={colour ?? textColor} />
      <Text bold numberOfLines={1} style={styles.label}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The radius of 22 is half the height of 44, which makes the ends round, so change both together.
 * The label may shrink, so a long count is cut within the pill instead of pushing past its edge.
 */
const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 480, flexDirection: 'row', gap: 8 },
  place: { flex: 1 },
  pill: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 8,
    borderRadius: 22,
  },
  label: { flexShrink: 1, fontSize: 13 },
});
