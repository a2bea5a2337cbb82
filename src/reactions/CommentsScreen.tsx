/*
 * Turns the video id of the route into a chat, or into a notice when the route has none. Chat
 * calls useComments once and gives the same result to the list and to the field, so what is
 * written and what is shown share one source. List and field also share one column width and one
 * inset, which keeps their edges in line.
 */
import { StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { KeyboardRoom } from '../component/UI/page/KeyboardRoom';
import { Notice } from '../component/UI/page/Notice';
import { useDataContext } from '../core/context/DataContext';
import { useMeasures } from '../core/form';
import { useHideBottomBar, useThemeConfig } from '../core/hooks/ThemeHooks';
import { useRouteParams } from '../routes/navigation';
import { CommentField } from './comments/CommentField';
import { CommentList } from './comments/CommentList';
import { useComments } from './comments/useComments';

/** Everything that is said about one video, like a chat: the newest beside the field at the foot. */
export default function CommentsScreen() {
  // May be missing, and an empty id counts as missing too. As the key of Chat, another id mounts a
  // new Chat, so no state of the former video carries over.
  const { videoId } = useRouteParams('comments');
  const { alias } = useThemeConfig();
  useHideBottomBar();
  return (
    <LinearGradientWidget>
      <KeyboardRoom style={styles.screen}>
        <View style={styles.column}>
          <ScreenHeader title={alias.comments || 'Comments'} />
        </View>
        {videoId ? <Chat key={videoId} videoId={videoId} /> : <Notice text={alias.noCommentsAvailable || 'No comments available'} />}
      </KeyboardRoom>
    </LinearGradientWidget>
  );
}

function Chat({ videoId }: { videoId: string }) {
  const { edge, right } = useMeasures();
  // For the list this goes on the content and not on the list itself.
  const inset = { paddingLeft: edge, paddingRight: right };
  const { alias } = useThemeConfig();
  const comments = useComments(videoId);
  // An empty name also becomes Anonymous. It shows only where alias brings no placeholder of its
  // own.
  const name = useDataContext(({ user }) => user?.name) || 'Anonymous';
  return (
    <>
      <CommentList fromFoot isBrief comments={comments} contentStyle={[styles.column, inset]} />
      <View style={[styles.column, styles.field, inset]}>
        <CommentField autoFocus comments={comments} placeholder={alias.commentsPlaceHolderText || `Comment as ${name}...`} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Each of its parts by itself: the list scrolls wherever the mouse is.
  column: { width: '100%', maxWidth: 584, alignSelf: 'center' },
  field: { paddingVertical: 12 },
});
