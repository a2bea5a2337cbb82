/*
 * Draws a title's comments as a column that stays open: heading, field, then list. One reading of
 * the comments feeds all three, so what is posted through it turns up in the list and the count
 * without further wiring.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../core/text/Text';
import { CommentField } from './CommentField';
import { CommentList } from './CommentList';
import type { CommentsLook } from './CommentsV2';
import { useTitleComments } from './useComments';

/** All comments on a title, where there is room for them beside its other parts. */
export default function CommentsColumn({ videoId, heading }: { videoId: string; heading: CommentsLook['heading'] }) {
  // No filter is given, so the newest come first.
  const comments = useTitleComments(videoId);
  return (
    <View style={styles.column}>
      <Text bold accessibilityRole="header" style={styles.heading}>
        {heading(comments.total ?? 0)}
      </Text>
      <CommentField comments={comments} label="Post" />
      <CommentList comments={comments} empty="No comments here." />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flex: 1, gap: 12 },
  heading: { fontSize: 16 },
});
