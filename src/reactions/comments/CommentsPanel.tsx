/*
 * Draws the sheet that lays a title's comments over the page. Order and search text are state
 * here; together they choose which list useTitleComments reads, and its result goes to both the
 * list and the field. What is typed reaches the search only after a pause. The parent opens and
 * closes the sheet by mounting and unmounting this component, so order and search begin anew each
 * time.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getContrastingColor, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Input } from '../../component/UI/input/Input';
import { KeyboardRoom } from '../../component/UI/page/KeyboardRoom';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { CommentField } from './CommentField';
import { CommentList } from './CommentList';
import type { CommentsLook, CommentsV2Props } from './CommentsV2';
import { useTitleComments, type CommentFilter } from './useComments';

interface Props extends CommentsV2Props {
  look: CommentsLook;
  onClose: () => void;
}

/** So long, in milliseconds, a viewer types without being searched for. */
const PAUSE = 300;

const ORDERS = [
  ['Latest', 'desc'],
  ['Oldest', 'asc'],
] as const;

/** All comments on a title, to be sorted, searched and added to. */
export default function CommentsPanel({ videoId, isPortrait, look, onClose }: Props) {
  const { height } = useWindowDimensions();
  const { backgroundColor, primaryColor, textColor } = useColorPalette();
  const iconColor = useIconColour();
  const [order, setOrder] = useState<CommentFilter['order']>('desc');
  const [isSearching, setIsSearching] = useState(false);
  // Follows each change of the input, while search holds only what the viewer last paused on. Were
  // they one, each letter would ask for a list of its own.
  const [typed, setTyped] = useState('');
  const [search, setSearch] = useState('');
  // Starts with the newest first and no search, the list the card has already read, so opening
  // shares it. Another order or search is another cache key. The total has its own key, which a
  // search leaves alone: with 2 comments and none found, comments.total is still 2.
  const comments = useTitleComments(videoId, { order, search });

  // Each change clears the timer of the one before: "har" and then "HARB" within 300 ms search
  // once, for "HARB". The cleanup also stops a timer still running when the panel closes.
  useEffect(() => {
    const timer = setTimeout(() => setSearch(typed), PAUSE);
    return () => clearTimeout(timer);
  }, [typed]);

  const draw = () => (
    <KeyboardRoom style={styles.column}>
      <View style={styles.row}>
        <Text bold accessibilityRole="header" numberOfLines={1} style={styles.heading}>
          {look.panelHeading(comments.total ?? 0)}
        </Text>
        <Icon
          iconType="FontAwesome5"
          iconName="search"
          size={17}
          color={iconColor}
          accessibilityLabel="Search comments"
          onPress={() => setIsSearching(!isSearching)}
          style={styles.action}
        />
        <Icon
          iconType="Entypo"
          iconName="cross"
          size={28}
          color={iconColor}
          accessibilityLabel="Close"
          onPress={onClose}
          style={styles.action}
        />
      </View>
      {isSearching && (
        <Input autoFocusOnlayout value={typed} onChangeText={setTyped} placeholder="Search comments..." returnKeyType="search" />
      )}
      <View accessibilityRole="radiogroup" style={styles.row}>
        {ORDERS.map(([label, value]) => {
          // The chosen order is filled. The other gets the text colour with 1f as its alpha, 31 of
          // 255 or about 12%, which needs textColor to be six-digit hex.
          const isChosen = order === value;
          return (
            <Touchable
              key={value}
              small
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => setOrder(value)}
              style={[styles.order, { backgroundColor: isChosen ? primaryColor : `${textColor}1f` }]}
            >
              <Text bold style={[styles.word, isChosen && { color: readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST) }]}>
                {label}
              </Text>
            </Touchable>
          );
        })}
      </View>
      <CommentList comments={comments} search={search} sign={look.sign} empty={search ? 'Nobody has said that.' : 'No comments here.'} />
      <CommentField comments={comments} label="Post" />
    </KeyboardRoom>
  );

  // The height follows the window's: 800 gives 582.4 for a title, and 360 for a creator's page in
  // portrait.
  return (
    <ActionSheet
      visible
      label="Comments"
      closeHandler={onClose}
      actionSheetBgColor="#00000099"
      actionSheetStyle={[
        styles.panel,
        { height: height * look.panelHeight(isPortrait), backgroundColor: getContrastingColor(backgroundColor) },
      ]}
      renderItem={draw}
    />
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  column: { flex: 1, gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  heading: { flex: 1, fontSize: 18 },
  action: { width: 44, height: 32, alignItems: 'center', justifyContent: 'center' },
  order: { height: 32, borderRadius: 16, paddingHorizontal: 16, justifyContent: 'center' },
  word: { fontSize: 14 },
});
