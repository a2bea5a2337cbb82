import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { initialsOf } from '../../base/initialsOf';
import { shorten } from '../../base/shorten';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { commentAge } from './commentAge';
import type { Comment } from './useComments';

interface Props {
  comment: Comment;
  /** Marked wherever it occurs in the message, which then shows whole. */
  search?: string;
  /** Shows only the beginning, without a way to the rest: the whole card leads there. */
  isPreview?: boolean;
  /** Stands before the name. */
  sign?: string;
  /** The link to the rest says "more", in the colour of buttons. */
  isBrief?: boolean;
}

/** A message longer than this is cut until somebody wants the rest. */
const LONG = 100;

/** The message in pieces, every second of which holds the search, in whatever letter case. */
export const markedParts = (message: string, search: string) =>
  search ? message.split(new RegExp(`(${search.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')})`, 'gi')) : [message];

/** What one viewer has said. */
export const CommentRow = memo(function CommentRow({ comment, search = '', isPreview, sign = '', isBrief }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const { primaryColor, textColor, buttonColor, backgroundColor } = useColorPalette();
  const { author, message, createdAt } = comment;
  if (!message) return null;

  const isLong = message.length > LONG && !search;
  const shown = isLong && !isOpen ? `${shorten(message, LONG)} ` : message;
  const age = commentAge(createdAt);
  const [more, less] = isBrief ? ['more', ' less'] : ['See More', ' See Less'];
  const linkColour = isBrief && { color: readableOn(backgroundColor, buttonColor, SMALL_TEXT_CONTRAST) };
  return (
    <View style={styles.row}>
      <View aria-hidden style={[styles.face, { backgroundColor: primaryColor }]}>
        <Text bold style={{ color: readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST), fontSize: 13 }}>
          {initialsOf(author)}
        </Text>
      </View>
      <View style={styles.words}>
        {/* Two texts: in one, a name that is written from the right would take the other side of the time. */}
        <View style={styles.head}>
          <Text bold numberOfLines={1} style={styles.author}>
            {sign}
            {author}
          </Text>
          {age && <Text quiet style={styles.age}>{` • ${age}`}</Text>}
        </View>
        <Text style={styles.message}>
          {markedParts(shown, search).map((part, index) =>
            index % 2 ? (
              <Text bold key={index} style={styles.marked}>
                {part}
              </Text>
            ) : (
              part
            ),
          )}
          {isLong && !isPreview && (
            <Text bold accessibilityRole="button" onPress={() => setIsOpen(!isOpen)} style={[styles.message, linkColour]}>
              {isOpen ? less : more}
            </Text>
          )}
        </Text>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingVertical: 12 },
  face: { width: 35, height: 35, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  words: { flex: 1, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'baseline' },
  author: { flexShrink: 1, fontSize: 14 },
  age: { fontSize: 13 },
  message: { fontSize: 15, lineHeight: 21 },
  marked: { backgroundColor: '#ffe45c', color: '#000000' },
});
