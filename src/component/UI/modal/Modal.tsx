/*
 * Draws a dialog in a `Window`: a title row, then a body, then two buttons if they are asked for.
 * The body is the owner's `content` or, without it, the message between two lines. It keeps no
 * state and never closes itself, so each handler has to make its owner change `visible`. The
 * dialog grows with its body up to a limit, and from there the body scrolls.
 */
import { isValidElement, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { useIsDesktop } from '../../../core/form';
import { useAlias, useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Button } from '../button/Button';
import { Icon } from '../icon/Icon';
import { KeyboardRoom } from '../page/KeyboardRoom';
import { Window } from './Window';

function HorizontalLine() {
  const { textColor } = useColorPalette();
  return <View style={{ width: '100%', height: 2, backgroundColor: textColor }} />;
}

interface Props {
  title?: string;
  color?: string;
  size?: 'md' | (string & {});
}

function Heading({ title, color, size }: Props) {
  // The box stays even without a title: in a row with `space-between`, a close icon left alone
  // would move to the left edge.
  return (
    <View style={{ flexShrink: 1 }}>
      {Boolean(title) && (
        <Text bold accessibilityRole="header" style={[{ fontSize: size === 'md' ? 24 : 28 }, color && { color }]}>
          {title}
        </Text>
      )}
    </View>
  );
}

interface ModalProps {
  visible?: boolean;
  /** The way back, or Escape. */
  onRequestClose: () => void;
  title?: string;
  titleColor?: string;
  showCrossButton?: boolean;
  /** The close icon and the No button. */
  closeHandler?: () => void;
  /** Drawn in place of message and buttons. */
  content?: ReactNode;
  /** The content has a list of its own, which gives way where the window is low. Anything else scrolls as a whole. */
  hasList?: boolean;
  /**
   * A string is wrapped in styled text here. An element is drawn as it is and brings its own
   * style.
   */
  message?: ReactNode;
  /**
   * Has no effect when `content` is given, which must then bring buttons of its own.
   */
  showButtons?: boolean;
  /** What the buttons say, in place of the theme's yes and no. */
  answers?: readonly [yes: string, no: string];
  successHandler?: () => void;
  /**
   * A string has to be a plain number, as it goes through `Number`: '300' becomes 300. Zero or
   * nothing leaves the height to the content.
   */
  height?: number | string;
}

/** The app's dialog. Its owner shows and hides it. */
export function Modal({
  visible = false,
  onRequestClose,
  title,
  titleColor,
  showCrossButton,
  closeHandler,
  content,
  hasList,
  message,
  showButtons,
  answers,
  successHandler,
  height,
}: ModalProps) {
  // The border adds `26` to `textColor` as its opacity, so the colour has to be written with six
  // hex digits: '#ffffff' becomes '#ffffff26', about 15% opaque.
  const { backgroundColor, textColor } = useColorPalette();
  const alias = useAlias();
  const paddingHorizontal = useIsDesktop() ? 32 : 24;
  // The backdrop fills the whole screen, so these insets become its padding and keep the dialog
  // clear of notch and home bar.
  const { top, bottom } = useSafeAreaInsets();
  // Without a title a plain message names the window. A message that is an element can't, and the
  // label stays undefined.
  const label = title || (typeof message === 'string' ? message : undefined);
  return (
    <Window transparent visible={visible} label={label} animationType="fade" onRequestClose={onRequestClose}>
      <KeyboardRoom style={[styles.backdrop, { paddingTop: top, paddingBottom: bottom }]}>
        <View
          style={[
            styles.dialog,
            { backgroundColor, paddingHorizontal, borderColor: `${textColor}26` },
            height ? { height: Number(height) } : undefined,
          ]}
        >
          <View style={styles.titleRow}>
            <Heading title={title} color={titleColor} size="md" />
            {showCrossButton && (
              <Icon iconType="MaterialCommunityIcons" iconName="close" color={textColor} onPress={closeHandler ?? (() => {})} />
            )}
          </View>
          {hasList ? (
            content
          ) : (
            <ScrollView keyboardShouldPersistTaps="handled" style={styles.body} contentContainerStyle={styles.inBody}>
              {content ?? (
                <View style={styles.message}>
                  <HorizontalLine />
                  {isValidElement(message) ? message : <Text style={styles.messageText}>{message}</Text>}
                  <HorizontalLine />
                </View>
              )}
            </ScrollView>
          )}
          {content == null && showButtons && (
            // The keyboard begins with the answer that changes nothing, which stands at the right.
            <View style={styles.buttons}>
              <View style={styles.half}>
                <Button wired title={answers?.[1] ?? (alias('logoutNo') || 'No')} onPress={closeHandler} />
              </View>
              <View style={styles.half}>
                <Button title={answers?.[0] ?? (alias('logoutYes') || 'Yes')} onPress={successHandler} />
              </View>
            </View>
          )}
        </View>
      </KeyboardRoom>
    </Window>
  );
}

const isWeb = PlatformUtility.isWeb();
/**
 * `body` doesn't grow but may shrink, so a short message keeps the dialog small and a long one
 * scrolls once `maxHeight` is reached. Its margin of -8 and the padding of 8 in `inBody` cancel
 * out, which keeps the text in line with the title; change them together.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(18,18,18,0.83)' },
  dialog: {
    width: 450,
    maxWidth: '94%',
    maxHeight: '96%',
    minHeight: isWeb ? '20%' : '30%',
    justifyContent: 'center',
    paddingVertical: 16,
    borderRadius: 8,
    borderWidth: 1,
  },
  titleRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, borderRadius: 8 },
  // What has the focus is outlined, and would be cut at the edge of its buttons.
  body: { flexGrow: 0, flexShrink: 1, marginHorizontal: -8 },
  inBody: { paddingHorizontal: 8 },
  message: { marginVertical: 16 },
  messageText: { fontSize: 16, paddingVertical: 16, overflow: 'hidden' },
  buttons: { flexDirection: 'row-reverse', gap: 16, marginBottom: isWeb ? 0 : 12 },
  half: { flex: 1 },
});
