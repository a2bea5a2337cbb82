/*
 * Puts a question with an "Ok" and a "Cancel" in a modal. It keeps no state of its own: the modal
 * is visible for as long as the caller renders this, so `onClose` has to take it away.
 */
import { StyleSheet, View } from 'react-native';
import { Button, Modal, Text } from '../../component/UI';

interface Props {
  title?: string;
  question: string;
  onAgree: () => void;
  onClose: () => void;
}

/** Asks once more before something ends that was paid for. */
export function ConfirmDialog({ title, question, onAgree, onClose }: Props) {
  // Closes first, so that whatever `onAgree` starts comes after. `onClose` therefore runs on
  // agreement too and can't be read as a refusal.
  const agree = () => {
    onClose();
    onAgree();
  };
  const content = (
    <View style={styles.content}>
      <Text bold style={styles.question}>
        {question}
      </Text>
      <View style={styles.buttons}>
        <View style={styles.half}>
          <Button title="Ok" onPress={agree} />
        </View>
        <View style={styles.half}>
          <Button wired title="Cancel" onPress={onClose} />
        </View>
      </View>
    </View>
  );
  return <Modal visible title={title} onRequestClose={onClose} content={content} />;
}

const styles = StyleSheet.create({
  content: { gap: 24, paddingVertical: 16 },
  question: { fontSize: 18, lineHeight: 26, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
