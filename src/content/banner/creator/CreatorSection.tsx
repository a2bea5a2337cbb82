/*
 * Draws the creator's portrait and name beside a subscribe pill. The id taken from the item feeds
 * the subscription hook, and the creator that the hook knows wins over the one the item carried.
 * The same subscription object is spread into the pill, so both halves speak of one person. On a
 * phone they are pushed to opposite edges of the row.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../../component/UI/Touchable';
import { useIsDesktop } from '../../../core/form';
import { useConfiguration } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { SubscribePill } from '../../../reactions/SubscribePill';
import { nameOf, useChannelNews, useSubscription } from '../../../reactions/useSubscription';
import { useAppNavigation } from '../../../routes/navigation';
import { RouteNames } from '../../../routes/RouteNames';
import { Portrait } from '../../../rows/people/Portrait';
import type { PieceProps } from '../BannerProps';

/** Who made the item. A press leads to everything else of theirs. */
export function CreatorSection({ content, loading, routeParams }: PieceProps) {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const logo = useConfiguration()?.logoUrl;
  // An item may carry its creator as a nested record or as a bare id, and either will do. With
  // neither, the portrait can't be pressed, which is what makes `creatorId!` hold in the handler.
  const creatorId = content.userInfo?._id || content.userId;
  const subscription = useSubscription(creatorId, { returnTo: routeParams && { name: RouteNames.CONTENT, params: routeParams } });
  const creator = subscription.creator ?? content.userInfo;
  useChannelNews();
  // What a card knew may not say yet who it was.
  const isComing = creatorId ? subscription.state === 'loading' : loading;
  // Blank while the creator is still on the way; nameOf is asked about a missing one only when
  // nothing more is coming.
  const name = !creator && isComing ? '' : nameOf(creator);
  return (
    <View style={[styles.row, !isDesktop && styles.wide]}>
      <Touchable
        accessibilityLabel={name}
        disabled={!creatorId}
        onPress={() => navigation.navigate(RouteNames.CREATOR, { creatorId: creatorId! })}
        style={styles.creator}
      >
        <Portrait image={creator?.img || logo} size={24} style={styles.picture} />
        <Text bold numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      {(creatorId || loading) && <SubscribePill {...subscription} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  wide: { width: '100%', justifyContent: 'space-between' },
  creator: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 50, height: 50, borderRadius: 25 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 20 },
});
