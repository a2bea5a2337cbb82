import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { useIsDesktop } from '../../core/form';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Picture } from '../../platform/picture';
import type { ContentRecord } from '../../services/records';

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
  const isDesktop = useIsDesktop();
  const { width = 0 } = useDimensionsContext() ?? {};
  const cardWidth = width / (isDesktop ? 7 : 3);
  // On a desktop the picture takes the right part of the page.
  const large = sizedPicture(uri, isDesktop ? width * 0.6 : width);
  return (
    <>
      <ImageComponent
        source={{ uri }}
        shownWidth={cardWidth}
        blurhash={own ? blurHash?.[shape] : undefined}
        accessibilityRole="image"
        accessibilityLabel="Video thumbnail"
        style={[StyleSheet.absoluteFill, style]}
      />
      {large !== sizedPicture(uri, cardWidth) && <Picture uri={large} style={[StyleSheet.absoluteFill, style]} />}
    </>
  );
}
