/*
 * Draws a creator's picture and name above a button that subscribes to that creator. The creator
 * comes from the details held in the item, and its id drives both the subscription and the way to
 * the creator's page. Whether the button reads as subscribed is settled once per render, and its
 * label, fill and accessibility state follow from that one answer.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { Touchable } from '../../../component/UI/Touchable';
import { useDataContext } from '../../../core/context/DataContext';
import { Text } from '../../../core/text/Text';
import { useSubscription } from '../../../reactions/useSubscription';
import type { DrawnCardProps } from '../CardProps';
import { CreatorPicture, useOpenCreator } from './CreatorLine';

const DONE = '#696969';

/** One creator in a row of them, to be followed on the spot. */
export function TrendingCreatorCard({ content, palette }: DrawnCardProps) {
  // Details may be missing. The hooks below still run with an undefined id, the name falls back to
  // a fixed text, and a press on the picture leads nowhere.
  const { creatorDetails: creator } = content;
  const { state, isSubscribed, isBusy, toggle } = useSubscription(creator?._id);
  const open = useOpenCreator(creator);
  // The gradient wins where there is one. Otherwise the button colour is given twice, because a
  // gradient needs at least two stops, and two equal ones make a flat fill.
  const paint = useDataContext(({ gradient }) => gradient) ?? [palette.buttonColor, palette.buttonColor];
  const name = creator?.name || 'Unknown Creator';
  // The row knew it before the creator's own record has come.
  const isOn = state === 'ready' ? isSubscribed : Boolean(content.isSubscribed);
  // The label's contrast is measured against the first of these colours. Both branches must
  // therefore put a colour that can stand for the whole pill at index 0.
  const ground = isOn ? [DONE, DONE] : paint;
  return (
    <View style={styles.card}>
      <Touchable accessibilityLabel={name} pressedOpacity={0.8} onPress={open} style={styles.creator}>
        <CreatorPicture creator={creator} size={60} />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      <Touchable
        small
        accessibilityLabel={isOn ? `Subscribed to ${name}` : `Subscribe to ${name}`}
        aria-pressed={isOn}
        aria-busy={isBusy}
        onPress={toggle}
      >
        <LinearGradient colors={ground as [string, string]} style={[styles.pill, isBusy && styles.busy]}>
          <Text
            numberOfLines={1}
            style={[styles.label, { color: readableOn(ground[0], palette.buttonTextColor || '#ffffff', SMALL_TEXT_CONTRAST) }]}
          >
            {isOn ? 'Subscribed' : 'Subscribe'}
          </Text>
        </LinearGradient>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 8, paddingHorizontal: 3, paddingBottom: 8 },
  creator: { alignItems: 'center', gap: 6, maxWidth: '95%' },
  // Two lines for all, so that the buttons below them stand in one.
  name: { minHeight: 34, fontSize: 13, lineHeight: 17, textAlign: 'center' },
  pill: { height: 32, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 9, borderRadius: 25 },
  busy: { opacity: 0.6 },
  label: { fontSize: 12 },
});
