/*
 * Keeps the words of a comment in a draft and sends them through the post that it is given. The
 * button, the return key and the form all lead to submit, which lets one comment through at a
 * time. The draft is shortened only after post has answered true; a refusal leaves text and
 * keyboard as they were, ready for another try.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Input } from '../../component/UI/input/Input';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useDraft } from '../../core/hooks/useDraft';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import type { Comments } from './useComments';

interface Props {
  /**
   * Just the two members that are used, so a caller needs no loaded list to offer the field.
   */
  comments: Pick<Comments, 'videoId' | 'post'>;
  placeholder?: string;
  /** Takes the keyboard as soon as it shows. */
  autoFocus?: boolean;
  /** The word on the button; without one it is a paper aeroplane. */
  label?: string;
}

const LONGEST = 300;

/** Where a comment is written. The words stay until the back end has taken them. */
export function CommentField({ comments, placeholder = 'Write a comment...', autoFocus, label }: Props) {
  const { videoId, post } = comments;
  const { buttonColor, buttonTextColor, iconColor } = useColorPalette();
  // The id in the key gives each video a draft of its own, which is still there when the field is
  // mounted again.
  const [text, write] = useDraft(`comment ${videoId}`, '');
  const [isSending, setIsSending] = useState(false);

  const submit = async () => {
    // One press of return can reach submit by more than one path, and a viewer may press twice.
    if (isSending) return;
    setIsSending(true);
    // The text of this moment is what was sent, even if the draft grows during the wait: with
    // Lovely sent and "Lovely, and" in the field, ", and" remains. If the start was edited
    // meanwhile, the draft stays whole. Post has to resolve, with false for a failure, since
    // isSending is cleared only after it.
    const isTaken = await post(text);
    setIsSending(false);
    if (!isTaken) return;
    // Whoever typed on meanwhile keeps what came after.
    write((now) => (now.startsWith(text) ? now.slice(text.length) : now));
    // Reached only after success. The input itself doesn't blur on submit, so the viewer can type
    // on while the comment is under way.
    Keyboard.dismiss();
  };

  // An empty buttonTextColor falls back to iconColor as well. The result colours spinner, word and
  // glyph alike.
  const color = readableOn(buttonColor, buttonTextColor || iconColor);
  return (
    <Form onSubmit={() => void submit()}>
      <View style={styles.row}>
        <View style={styles.field}>
          <Input
            value={text}
            onChangeText={write}
            maxLength={LONGEST}
            placeholder={placeholder}
            autoFocusOnlayout={autoFocus}
            returnKeyType="send"
            blurOnSubmit={false}
            onSubmitEditing={onReturn(() => void submit())}
          />
        </View>
        <Touchable
          accessibilityLabel={label ?? 'Post'}
          aria-busy={isSending}
          onPress={() => void submit()}
          style={[styles.button, label ? styles.worded : styles.round, { backgroundColor: buttonColor }]}
        >
          {isSending ? (
            <SpinnerAnimation type="Circle" size={20} color={color} />
          ) : label ? (
            <Text bold style={{ color, fontSize: 15 }}>
              {label}
            </Text>
          ) : (
            <Icon iconType="Octicons" iconName="paper-airplane" size={20} color={color} />
          )}
        </Touchable>
      </View>
    </Form>
  );
}

/**
 * The button is 48 high in both shapes: round is a circle of that width, while worded grows with
 * its label from 64 on.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  button: { height: 48, alignItems: 'center', justifyContent: 'center' },
  worded: { minWidth: 64, borderRadius: 10, paddingHorizontal: 16 },
  round: { width: 48, borderRadius: 24 },
});
