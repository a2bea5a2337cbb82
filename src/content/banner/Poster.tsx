import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { ImageComponent } from '../../component/UI';
import { Picture } from '../../platform/picture';
import type { ContentRecord } from '../../services/records';

/** The image service gives every width that an address names; cards ask for 500. */
const WIDTH = PlatformUtility.isDesktopWeb() ? 1400 : 700;

/** A card's picture in the size of a page. */
const posterAddress = (address: string | undefined) => address?.replace('w:500', `w:${WIDTH}`);

interface Props {
  content: ContentRecord;
  shape: 'vertical' | 'horizontal';
  style?: StyleProp<ViewStyle>;
}

/** An item's picture in full size. The card's own one, which is here already, fills its place until then. */
export function Poster({ content, shape, style }: Props) {
  const { verticalThumbnail, horizontalThumbnail, blurHash } = content;
  const own = shape === 'vertical' ? verticalThumbnail : horizontalThumbnail;
  const uri = own || horizontalThumbnail || verticalThumbnail;
  const large = posterAddress(uri);
  return (
    <>
      <ImageComponent
        source={{ uri }}
        blurhash={own ? blurHash?.[shape] : undefined}
        accessibilityRole="image"
        accessibilityLabel="Video thumbnail"
        style={[StyleSheet.absoluteFill, style]}
      />
      {large !== uri && <Picture uri={large} style={[StyleSheet.absoluteFill, style]} />}
    </>
  );
}
