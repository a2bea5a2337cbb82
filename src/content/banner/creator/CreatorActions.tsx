/*
 * Lines up a creator film's actions and figures in one row: list, likes, views, download and
 * trailer. The shared buttons get the same props and do their own work, while the like button and
 * the view count are built here to match them. On a desktop the row starts at the left with fixed
 * gaps, and on a phone it spreads over the full width.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../component/UI/icon/Icon';
import { useIsDesktop } from '../../../core/form';
import { useIconColour, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { BaseButton } from '../../../reactions/BaseButton';
import { LIKED } from '../../../reactions/Likes';
import { useLike } from '../../../reactions/useLike';
import { OfflineVideoButton } from '../../buttons/OfflineVideoButton';
import { TrailerButton } from '../../buttons/TrailerButton';
import { WatchLaterButton } from '../../buttons/WatchLaterButton';
import type { PieceProps } from '../BannerProps';

/** What one can do with a creator's film, and how many have done it. */
export function CreatorActions({ content, contentId, routeParams }: PieceProps) {
  const isDesktop = useIsDesktop();
  const { likes } = useThemeConfig();
  // The title is asked for here because this row doesn't look at the layout's showTitle.
  const button = { content, contentId, showTitle: true };
  return (
    <View style={[styles.row, isDesktop ? styles.start : styles.spread]}>
      <WatchLaterButton {...button} routeParams={routeParams} />
      {likes && <LikeButton content={content} />}
      <Views count={content.videoviews ?? 0} />
      <OfflineVideoButton {...button} />
      <TrailerButton {...button} />
    </View>
  );
}

/**
 * A component of its own because useLike is a hook: the theme can leave out the whole button, but
 * a hook can't be called conditionally inside CreatorActions.
 */
function LikeButton({ content }: Pick<PieceProps, 'content'>) {
  const { isLiked, count, toggle } = useLike(content);
  // Without a like the colour stays undefined, which leaves the choice to BaseButton. The const
  // assertion keeps the icon family a literal type instead of any string.
  const glyph = { iconType: 'Ionicons', iconName: isLiked ? 'heart' : 'heart-outline', color: isLiked ? LIKED : undefined } as const;
  return <BaseButton showTitle title={`${count} Likes`} isOn={isLiked} glyph={glyph} onPress={toggle} />;
}

/**
 * A figure and not a button, so it takes no press. An item without a count arrives here as 0 and
 * reads "0 Views".
 */
function Views({ count }: { count: number }) {
  const iconColor = useIconColour();
  return (
    <View style={styles.figure}>
      <View style={styles.glyph}>
        <Icon iconType="MaterialIcons" iconName="remove-red-eye" size={25} color={iconColor} />
      </View>
      <Text bold style={styles.count}>{`${count} Views`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginVertical: 4 },
  spread: { width: '100%', justifyContent: 'space-between' },
  start: { gap: 24 },
  figure: { alignItems: 'center' },
  glyph: { height: 44, justifyContent: 'center' },
  count: { marginTop: 8, fontSize: 13, textAlign: 'center' },
});
