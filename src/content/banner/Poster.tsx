import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI';
import { Picture } from '../../platform/picture';
import { windowWidth } from '../../platform/target';
import type { ContentRecord } from '../../services/records';

const WINDOW = windowWidth();
const isDesktop = PlatformUtility.isDesktopWeb();
/** On a desktop the picture takes the right part of the page. */
const WIDTH = isDesktop ? WINDOW * 0.6 : WINDOW;
const CARD_WIDTH = WINDOW / (isDesktop ? 7 : 3);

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
  const large = sizedPicture(uri, WIDTH);
  return (
    <>
      <ImageComponent
        source={{ uri }}
        shownWidth={CARD_WIDTH}
        blurhash={own ? blurHash?.[shape] : undefined}
        accessibilityRole="image"
        accessibilityLabel="Video thumbnail"
        style={[StyleSheet.absoluteFill, style]}
      />
      {large !== sizedPicture(uri, CARD_WIDTH) && <Picture uri={large} style={[StyleSheet.absoluteFill, style]} />}
    </>
  );
}
