/*
 * Chooses how a title's comments appear: a column on a desktop, elsewhere a card that opens the
 * panel when pressed. The two looks hold what differs between a title's and a creator's page, so
 * Preview and the panel are handed one and needn't ask which page they are on. Card and panel read
 * through the same hook and share its cache, so opening the panel needs no second reading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getContrastingColor } from '../../base/colours';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { measures, useIsDesktop } from '../../core/form';
import { requireUser } from '../../core/hooks/requireUser';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { CommentField } from './CommentField';
import { CommentRow } from './CommentRow';
import { useTitleComments } from './useComments';

/**
 * Imported through functions, so neither is loaded along with this module.
 */
const CommentsPanel = loadedPart(() => import('./CommentsPanel'));
const CommentsColumn = loadedPart(() => import('./CommentsColumn'));

export interface CommentsV2Props {
  videoId: string;
  isPortrait?: boolean;
  /** How many comments a creator's page shows at once. */
  previewCommentCount?: number;
}

/** How a page shows its comments: as a title's, or as those of a creator's followers. */
export interface CommentsLook {
  heading: (total: number) => string;
  /** How many comments show before the panel is opened. */
  preview: (wanted?: number) => number | undefined;
  /** Stands before each name. */
  sign: string;
  /** Only users see all of them. */
  forUsers: boolean;
  panelHeading: (total: number) => string;
  /** Share of the window's height. */
  panelHeight: (isPortrait?: boolean) => number;
}

const TITLE: CommentsLook = {
  heading: (total) => `Comments  ${total}`,
  // The wanted number is ignored: a title's card shows just the newest.
  preview: () => 1,
  sign: '',
  forUsers: false,
  panelHeading: () => 'Comments',
  panelHeight: () => 0.728,
};

const CREATOR: CommentsLook = {
  heading: (total) => `Comments • ${total}`,
  // Undefined passes through, and slice(0, undefined) then keeps all that are loaded.
  preview: (wanted) => wanted,
  sign: '@',
  forUsers: true,
  panelHeading: (total) => `Comments • ${total}`,
  panelHeight: (isPortrait) => (isPortrait ? 0.45 : 0.6),
};

/** The comments on a title's page: the first of them on a card that opens the rest; beside each other on a wide page. */
export function CommentsV2(props: CommentsV2Props) {
  const isDesktop = useIsDesktop();
  // Read before the early return, though only the card needs it: hooks must run in the same order
  // on each render.
  const { creatorType } = useThemeConfig();
  if (isDesktop) {
    return (
      <View style={styles.column}>
        <CommentsColumn videoId={props.videoId} heading={TITLE.heading} />
      </View>
    );
  }
  // Number lets 1 and "1" both stand for a creator; a missing type becomes NaN and falls to TITLE.
  return <Preview {...props} look={Number(creatorType) === 1 ? CREATOR : TITLE} />;
}

function Preview({ look, ...props }: CommentsV2Props & { look: CommentsLook }) {
  const { videoId, previewCommentCount } = props;
  const { backgroundColor } = useColorPalette();
  const [isOpen, setIsOpen] = useState(false);
  const comments = useTitleComments(videoId);
  // The total is undefined until a first page has come; the loaded comments are counted instead.
  const { items, state, total = items.length, again } = comments;

  const open = () => {
    // A title's look opens at once, without asking requireUser. On a creator's page a guest is
    // told to log in and the panel stays shut.
    if (!look.forUsers || requireUser({ toast: 'You need to login first' })) setIsOpen(true);
  };

  // An empty card also has the field, outside the touchable, so that writing the first comment
  // doesn't open the panel. The panel stands outside the state branches: a card that is loading
  // again or has failed doesn't unmount it.
  return (
    <View style={[styles.card, { backgroundColor: getContrastingColor(backgroundColor, 20) }]}>
      {state === 'loading' ? (
        <Spinner visible size={24} />
      ) : state === 'failed' ? (
        <Notice text="The comments could not be loaded." retry={again} />
      ) : (
        <>
          <Touchable onPress={open}>
            <Text bold style={styles.heading}>
              {look.heading(total)}
            </Text>
            {items.slice(0, look.preview(previewCommentCount)).map((comment) => (
              <CommentRow key={comment._id} isPreview comment={comment} sign={look.sign} />
            ))}
            {!items.length && (
              <Text quiet style={styles.none}>
                No comments here.
              </Text>
            )}
          </Touchable>
          {!items.length && <CommentField comments={comments} label="Post" />}
        </>
      )}
      {isOpen && <CommentsPanel {...props} look={look} onClose={() => setIsOpen(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 128, marginHorizontal: measures(false).edge, marginBottom: 16, padding: 16, borderRadius: 16 },
  heading: { fontSize: 16 },
  none: { paddingVertical: 12 },
  column: { width: '100%', maxWidth: 680, height: 480, paddingHorizontal: 24 },
});
