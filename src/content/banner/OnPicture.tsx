import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Likes } from '../../reactions/Likes';
import { ShareButton } from '../../reactions/share/ShareButton';
import type { PieceProps } from './BannerProps';

type Props = Pick<PieceProps, 'content' | 'contentId' | 'layout'> & { style: StyleProp<ViewStyle> };

/** What can be done with an item in the corners of its picture. */
export const OnPicture = ({ content, contentId, layout, style }: Props) => (
  <View pointerEvents="box-none" style={[styles.line, style]}>
    {!layout.likesBelow && (
      <View style={styles.likes}>
        <Likes content={content} ground={GROUND} />
      </View>
    )}
    {layout.sharesOnPicture && (
      <View style={styles.share}>
        <ShareButton cornerShare isVideo content={content} contentId={contentId} />
      </View>
    )}
  </View>
);

const GROUND = '#000000';

const styles = StyleSheet.create({
  line: { position: 'absolute', flexDirection: 'row', alignItems: 'center', gap: 8 },
  // Of the same make as the buttons beside it, and as long as its number.
  likes: { borderRadius: 20, backgroundColor: `${GROUND}99` },
  share: { marginLeft: 'auto' },
});
