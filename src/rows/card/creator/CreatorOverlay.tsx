import { StyleSheet, View, type ViewStyle } from 'react-native';
import { quietOn, readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import type { DrawnCardProps } from '../CardProps';
import { CreatorLine } from './CreatorLine';

const GROUND = '#353535';

type Props = DrawnCardProps & {
  /** What the picture keeps free below itself. */
  bottom?: ViewStyle;
};

/** Who made something, on a strip across the foot of its picture, for cards that have no words below them. */
export default function CreatorOverlay({ content, horizontal, numberOfCards, open, palette, bottom }: Props) {
  // Wide pictures beside each other are too low for it.
  if (horizontal && numberOfCards !== 1) return null;
  return (
    <View pointerEvents="box-none" style={[styles.picture, bottom]}>
      <View style={[styles.strip, { minHeight: horizontal ? '30%' : '20%' }]}>
        <CreatorLine
          item={content}
          open={open}
          size={horizontal ? 40 : undefined}
          color={readableOn(GROUND, palette.textColor, SMALL_TEXT_CONTRAST)}
          nameColor={quietOn(GROUND, readableOn(GROUND, palette.textColor))}
          titleSize={horizontal ? 15 : 13}
          nameSize={horizontal ? 15 : 10}
          showsViews
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end' },
  strip: {
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 5,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    overflow: 'hidden',
    backgroundColor: GROUND,
  },
});
