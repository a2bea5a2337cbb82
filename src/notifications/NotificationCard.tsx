/*
 * Draws one notification as a bubble with a tip on its left, and a button for its coupon if it has
 * one. It keeps no state: the parent says whether the coupon was copied and receives both kinds of
 * press. Measures follow from the given width, colours and labels from the theme's hooks.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette, useIconColour, useIconText, useOnButtonColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { NotificationRecord } from '../services/records';
import { calculateTimePassed, formatedDate } from './notificationTime';

interface Props {
  notification: NotificationRecord;
  /** With the bubble's tip. */
  width: number;
  copied: boolean;
  /**
   * Called only for a notification with a link; without one the bubble is disabled.
   */
  onOpen: () => void;
  /**
   * Called only for a notification with a coupon, as the button is not drawn otherwise.
   */
  onCopy: () => void;
}

/** One notification, drawn as a speech bubble. */
export function NotificationCard({ notification, width, copied, onOpen, onCopy }: Props) {
  const { heading, title, image, redirectionURL, coupon } = notification;
  const { backgroundColor, textColor } = useColorPalette();
  const iconColor = useIconColour();
  const explore = useIconText('notificationExplore');
  // On a wide page the bubble grows, and not its tip.
  const indent = Math.min(width, 400) * 0.05;
  // The tip is a square turned by 45 degrees, and its diagonal is its side times the root of 2. At
  // a width of 400 the indent is 20, the side about 28.3 and the diagonal 40. Centred on the
  // bubble's left edge, it reaches out by 20 and just fills the indent.
  const tip = indent * Math.SQRT2;
  // The two added digits are a hexadecimal opacity, 38 of 255 or about 15 percent. This needs a
  // text colour written as "#rrggbb".
  const paint = { backgroundColor, borderColor: `${textColor}26` };
  return (
    <View style={{ width }}>
      <Touchable
        accessibilityRole={redirectionURL ? 'link' : 'none'}
        disabled={!redirectionURL}
        onPress={onOpen}
        style={[styles.message, paint, { marginLeft: indent, minHeight: tip }]}
      >
        <View style={styles.row}>
          <Text style={styles.small}>{formatedDate(notification)}</Text>
          <Text style={[styles.small, { color: iconColor }]}>{calculateTimePassed(notification)}</Text>
        </View>
        <Text bold numberOfLines={3} style={styles.heading}>
          {heading}
        </Text>
        <Text numberOfLines={12} style={styles.title}>
          {title}
        </Text>
        {Boolean(image) && (
          <ImageComponent
            source={{ uri: image }}
            resizeMode="stretch"
            style={{ width: indent * 8, aspectRatio: 16 / 9, marginTop: 10, borderRadius: 5 }}
          />
        )}
        {(redirectionURL || coupon) && (
          <View style={styles.foot}>{redirectionURL && <Text style={{ color: iconColor }}>{explore}</Text>}</View>
        )}
      </Touchable>
      <View style={[styles.tip, paint, { width: tip, height: tip, left: indent - tip / 2, top: tip / 2 }]} />
      {coupon && <CopyButton copied={copied} onCopy={onCopy} />}
    </View>
  );
}

/**
 * Stays pressable after a copy, so the coupon can be fetched again; only the icon and the label
 * change.
 */
function CopyButton({ copied, onCopy }: Pick<Props, 'copied' | 'onCopy'>) {
  const { buttonColor } = useColorPalette();
  const color = useOnButtonColour();
  const label = useIconText(copied ? 'couponCopied' : 'copyCoupon');
  return (
    <Touchable pressedOpacity={1} onPress={onCopy} style={[styles.copy, { backgroundColor: buttonColor }]}>
      <Icon iconType="MaterialCommunityIcons" iconName={copied ? 'check' : 'content-copy'} size={20} color={color} />
      <Text style={{ flexShrink: 1, color }}>{label}</Text>
    </Touchable>
  );
}

/**
 * The foot and the copy button belong together. The button is placed 13 above the outer bottom,
 * which is the bubble's padding of 12 and its border of 1, so it lies on the foot, and both are at
 * least 40 high. That is why the foot is drawn for a coupon even when there is no link to name.
 */
const styles = StyleSheet.create({
  // Its lower left edges are the bubble's tip; the other half lies over the bubble's own edge.
  tip: { position: 'absolute', borderLeftWidth: 1, borderBottomWidth: 1, transform: [{ rotate: '45deg' }] },
  message: { padding: 12, paddingLeft: 20, borderWidth: 1, borderRadius: 5 },
  row: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 6 },
  small: { fontSize: 12 },
  heading: { fontSize: 16 },
  title: { fontSize: 14, marginTop: 2 },
  foot: { minHeight: 40, marginTop: 10, justifyContent: 'center' },
  // Beside the card's own link, not inside it: a screen reader finds both.
  copy: {
    position: 'absolute',
    right: 12,
    bottom: 13,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 40,
    maxWidth: '85%',
    paddingHorizontal: 12,
    borderRadius: 8,
  },
});
