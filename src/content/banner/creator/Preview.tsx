import { useEffect, useRef, useState, type ReactNode } from 'react';
import { Modal, Pressable, StyleSheet } from 'react-native';
import { useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { pageHistory } from '../../../platform/pageHistory';
import type { HistoryStep } from '../../../platform/pageHistory/contract';
import { Picture } from '../../../platform/picture';
import { useAppNavigation } from '../../../routes/navigation';

/**
 * Enlarges a picture over the page. In a browser that is a step of its own: back closes the picture, back again leaves
 * the page.
 */
export function usePreview(ratio: number): [open: (uri: string) => void, preview: ReactNode] {
  const navigation = useAppNavigation();
  const { transparentStatusBar } = useThemeConfig();
  const [uri, setUri] = useState<string>();
  const step = useRef<HistoryStep>(undefined);

  useEffect(() => {
    const end = () => {
      step.current?.forget();
      step.current = undefined;
      setUri(undefined);
    };
    const unsubscribe = navigation.addListener('blur', end);
    return () => {
      unsubscribe();
      step.current?.forget();
    };
  }, [navigation]);

  const hide = () => {
    step.current = undefined;
    setUri(undefined);
  };
  const open = (chosen: string) => {
    if (step.current) return;
    step.current = pageHistory.step('preview', chosen, hide);
    setUri(chosen);
  };
  const close = () => {
    void step.current?.close();
    hide();
  };

  const preview = (
    <Modal
      transparent
      visible={Boolean(uri)}
      animationType="fade"
      statusBarTranslucent={Boolean(transparentStatusBar)}
      onRequestClose={close}
    >
      <Pressable accessibilityLabel="Close the picture" onPress={close} style={styles.backdrop}>
        {/* A press on the picture itself is no wish to close it. */}
        <Pressable
          accessibilityRole="image"
          accessibilityLabel="Preview"
          style={[styles.picture, ratio < 1 ? styles.tall : styles.wide, { aspectRatio: ratio }]}
        >
          <Picture uri={uri} fit="contain" style={StyleSheet.absoluteFill} />
        </Pressable>
      </Pressable>
    </Modal>
  );
  return [open, preview];
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  picture: { borderRadius: 16, overflow: 'hidden' },
  tall: { height: '64%', maxWidth: '90%' },
  wide: { width: '90%', maxWidth: 1000, maxHeight: '80%' },
});
