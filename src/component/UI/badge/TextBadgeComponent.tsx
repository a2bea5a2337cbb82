/*
 * Draws a small label that lies over its card, in the theme's button colour. Its words decide the
 * corner, and the kind of row and card adjusts the distance from the edges.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';

export interface CardPlace {
  /** The type of the row that holds the card. */
  playlistType?: string;
  /** The card lies in a hero row. */
  horizontalHero?: boolean;
}

interface Props extends CardPlace {
  text: string;
}

/** A badge in words, on a corner of its card. */
export function TextBadgeComponent({ text, playlistType, horizontalHero }: Props) {
  const { iconText, contentComponents } = useThemeConfig();
  const { iconColor, buttonColor } = useColorPalette();
  const videoCard = contentComponents?.videoCard;
  const onHero = playlistType === 'hero' && Boolean(horizontalHero);
  // Compared by wording: only the theme's own text moves the badge to this corner.
  const isSvod = text === iconText.svod;
  // Both kinds go to the right edge, and `isSvod` alone to the bottom as well. Other words get
  // neither offset.
  const isSold = isSvod || text === iconText.tvod;
  // Used in a hero row only. With `videoCard` 3 a svod badge there has right 3 and margin 6;
  // elsewhere right 0 and margin 4.
  const heroRight = videoCard === 1 ? 12 : 3;

  return (
    <View
      style={[
        styles.box,
        { backgroundColor: buttonColor, margin: onHero && videoCard === 3 ? 6 : 4 },
        isSold && { right: onHero ? heroRight : 0 },
        isSvod && { bottom: 0 },
      ]}
    >
      <Text numberOfLines={1} style={[styles.text, { color: readableOn(buttonColor, iconColor, SMALL_TEXT_CONTRAST) }]}>
        {text}
      </Text>
    </View>
  );
}

const isWeb = PlatformUtility.isWeb();
const styles = StyleSheet.create({
  box: { position: 'absolute', borderRadius: 10, zIndex: 10, paddingHorizontal: 2 },
  text: {
    fontSize: 12,
    marginHorizontal: 2,
    padding: isWeb ? 3 : 1,
    marginBottom: isWeb ? -1 : 0,
    textAlign: 'center',
  },
});
