import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Touchable } from '../component/UI/Touchable';
import { useIsDesktop, useMeasures } from '../core/form';
import { useColorPalette, useThemeConfig } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { Picture } from '../platform/picture';
import { BadgesComponent } from '../rows/badges/BadgesComponent';
import { useContentWidth } from '../rows/useSliderWidth';
import type { ContentRecord } from '../services/records';

/** Cards side by side. */
export const searchColumns = (isDesktop: boolean) => (isDesktop ? 3 : 1);
/** Of a phone's cards. */
export const HEIGHT = 80;
/** Of the name on a desktop's card. */
const FOOT = 30;

/** A book and an album are known by their cover, which is no wide picture. */
const coverOf = ({ type, thumbnail, verticalThumbnail }: ContentRecord) =>
  (type === 'album' && thumbnail) || (type === 'book' && verticalThumbnail) || undefined;

interface Props {
  item: ContentRecord;
  open: (item: ContentRecord) => void;
}

/** One thing that was found: its picture, and its name beside it or, on a desktop, across its foot. */
export const SearchCards = memo(function SearchCards({ item, open }: Props) {
  const { textColor, iconColor, buttonColor } = useColorPalette();
  const theme = useThemeConfig();
  const name = item.title || item.name;
  const isDesktop = useIsDesktop();
  const { edge, right, across } = useMeasures();
  const columns = searchColumns(isDesktop);
  const cardWidth = (useContentWidth() - edge - right - (columns - 1) * across) / columns;

  const cover = coverOf(item);
  const picture = (
    <>
      {cover ? (
        <>
          <Picture uri={undefined} blurhash={item.blurHash?.horizontal} style={StyleSheet.absoluteFill} />
          <Picture uri={cover} fit="contain" style={StyleSheet.absoluteFill} />
        </>
      ) : (
        <ImageComponent source={{ uri: item.horizontalThumbnail }} blurhash={item.blurHash?.horizontal} style={StyleSheet.absoluteFill} />
      )}
      <View style={[StyleSheet.absoluteFill, isDesktop && styles.aboveFoot]}>
        <BadgesComponent content={item} theme={theme} />
      </View>
    </>
  );
  if (isDesktop) {
    return (
      <Touchable accessibilityLabel={name} pressedOpacity={0.8} onPress={() => open(item)} style={[styles.card, { width: cardWidth }]}>
        {picture}
        {/* Lets nothing of the picture through, on which the name could not be read. */}
        <View style={[styles.foot, { backgroundColor: iconColor }]}>
          <Text bold numberOfLines={1} style={{ color: readableOn(iconColor, buttonColor, SMALL_TEXT_CONTRAST) }}>
            {name}
          </Text>
        </View>
      </Touchable>
    );
  }
  return (
    <Touchable
      accessibilityLabel={name}
      pressedOpacity={0.8}
      onPress={() => open(item)}
      style={[styles.line, { marginHorizontal: edge, backgroundColor: addAlpha(textColor, 0.08) }]}
    >
      <View style={styles.picture}>{picture}</View>
      <Text bold numberOfLines={3} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  card: { aspectRatio: 16 / 9, borderRadius: 8, overflow: 'hidden', justifyContent: 'flex-end' },
  aboveFoot: { bottom: FOOT },
  foot: { minHeight: FOOT, justifyContent: 'center', paddingHorizontal: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: HEIGHT, borderRadius: 8, overflow: 'hidden' },
  picture: { height: HEIGHT, aspectRatio: 16 / 9, borderRadius: 8, overflow: 'hidden' },
  // A browser would give the longest word its room, and cut the lines.
  name: { flex: 1, minWidth: 0, fontSize: 15, lineHeight: 20, paddingRight: 12 },
});
