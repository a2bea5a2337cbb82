import { useEffect, useRef } from 'react';
import { type FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { EndlessList } from '../../component/UI/page/EndlessList';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { CommentRow } from './CommentRow';
import type { Comment, Comments } from './useComments';

interface Props {
  comments: Comments;
  /** Like a chat: the newest at the foot, beside the field, and older ones above. */
  fromFoot?: boolean;
  search?: string;
  /** Said when there are none. */
  empty?: string;
  /** Stands before each name. */
  sign?: string;
  isBrief?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
}

const keyOf = ({ _id }: Comment) => _id;

/** All comments on an item; further ones come as the viewer gets near the end. Fills the room that it is given. */
export function CommentList({ comments, fromFoot, search, empty, sign, isBrief, contentStyle }: Props) {
  const { alias } = useThemeConfig();
  const { textColor } = useColorPalette();
  const { items, state, again } = comments;
  const list = useRef<FlatList<Comment>>(null);
  const newId = items[0]?.isNew ? items[0]._id : undefined;
  useEffect(() => {
    if (newId) list.current?.scrollToOffset({ offset: 0 });
  }, [newId]);

  if (state === 'loading') return <Spinner visible size={32} />;
  if (state === 'failed') return <Notice text="The comments could not be loaded." retry={again} />;
  if (!items.length) {
    return empty ? (
      <Notice text={empty} />
    ) : (
      <Notice text={alias.noCommentsAvailable || 'No comments available'} detail="What do you think? Yours would be the first." />
    );
  }
  return (
    <EndlessList
      ref={list}
      // What was typed decides what shows: a new list begins at its start.
      key={search}
      data={items}
      inverted={fromFoot}
      keyExtractor={keyOf}
      renderItem={({ item }) => <CommentRow comment={item} search={search} sign={sign} isBrief={isBrief} />}
      ItemSeparatorComponent={() => <View style={{ height: 1, backgroundColor: `${textColor}1a` }} />}
      rest={comments}
      ahead={0.5}
      initialNumToRender={12}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      showsVerticalScrollIndicator={false}
      accessibilityLabel="Comments"
      style={styles.list}
      contentContainerStyle={contentStyle}
    />
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
});
