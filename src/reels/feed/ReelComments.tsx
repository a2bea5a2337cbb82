/*
 * Shows a reel's comments in a sheet over the film, with the list above and the field to write in
 * below. The sheet's height is a share of the window's, and letting go of the dragged title picks
 * between the usual share, the whole height and closing. A comment posted here goes through the
 * shared comments hook, and the reel's own count follows if it was accepted.
 */
import { useState } from 'react';
import { PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useNewest } from '../../base/useNewest';
import { KeyboardRoom } from '../../component/UI/page/KeyboardRoom';
import { SheetHandle } from '../../component/UI/sheet/SheetHandle';
import { useDataContext } from '../../core/context/DataContext';
import { useAlias, useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { CommentField } from '../../reactions/comments/CommentField';
import { CommentList } from '../../reactions/comments/CommentList';
import { useComments } from '../../reactions/comments/useComments';
import { countComment } from '../queries';
import { UprightSheet } from '../upright/UprightSheet';

interface Props {
  reelId: string;
  onClose: () => void;
}

/** Share of the window's height. */
const USUAL = 0.85;
/** Points downward that close the sheet. */
const FAR = 80;

/** What is said about a reel, over the film, which plays on. Its title can be dragged: up to the whole height, down to close. */
export default function ReelComments({ reelId, onClose }: Props) {
  const window = useWindowDimensions();
  // The text colour has to be a six-digit hex value, because the border below appends 26 to it as
  // its opacity, about 15 percent.
  const { backgroundColor, textColor } = useColorPalette();
  const name = useDataContext(({ user }) => user?.name) || 'Anonymous';
  const alias = useAlias();
  const comments = useComments(reelId);
  // In a window 800 points high the sheet begins at 680. As a share it also follows when the
  // window turns or changes its size.
  const [share, setShare] = useState(USUAL);

  // The responder below is created once and would keep the first onClose for good; through this
  // ref it reaches the newest.
  const close = useNewest(onClose);
  const [drag] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: () => true,
      // Decided on release by the distance alone: 81 points down closes, 80 or less goes back to
      // the usual height, and 0 or any way up fills the window.
      onPanResponderRelease: (_event, { dy }) => (dy > FAR ? close.current() : setShare(dy > 0 ? USUAL : 1)),
    }),
  );

  // Wraps the hook's post, so that a comment that was not taken leaves the count as it is. The
  // field still gets the result.
  const post = async (message: string) => {
    const isTaken = await comments.post(message);
    if (isTaken) countComment(reelId);
    return isTaken;
  };

  return (
    <UprightSheet label="Comments" height={window.height * share} colour={backgroundColor} onClose={onClose}>
      <KeyboardRoom style={styles.column}>
        <View {...drag.panHandlers} style={styles.top}>
          <SheetHandle />
          <Text bold accessibilityRole="header" selectable={false} style={styles.title}>
            Comments
          </Text>
        </View>
        <CommentList
          isBrief
          comments={comments}
          empty={alias('noCommentsAvailable') || 'No comments available for this reel. Be the first one to comment on this reel.'}
          contentStyle={styles.comments}
        />
        <View style={[styles.field, { borderColor: `${textColor}26` }]}>
          <CommentField
            autoFocus
            comments={{ videoId: reelId, post }}
            placeholder={alias('commentsPlaceHolderText') || `Comment as ${name}...`}
          />
        </View>
      </KeyboardRoom>
    </UprightSheet>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1 },
  top: { alignItems: 'center', paddingBottom: 12 },
  title: { fontSize: 20 },
  comments: { paddingHorizontal: 16 },
  field: { padding: 12, borderTopWidth: 1 },
});
