/*
 * Keeps the address of one picture in state and shows that picture in a window for as long as
 * there is one. A caller gets back a function that opens it and an element, which it must place in
 * its own tree or nothing will appear.
 */
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Window } from '../../../component/UI/modal/Window';
import { useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Picture } from '../../../platform/picture';

/** Enlarges a picture over the page. */
export function usePreview(ratio: number): [open: (uri: string) => void, preview: ReactNode] {
  const { transparentStatusBar } = useThemeConfig();
  const [uri, setUri] = useState<string>();
  const close = () => setUri(undefined);

  // A ratio under 1 is sized by its height and any other by its width, so that aspectRatio can
  // work out the missing side within the maximum given.
  const preview = (
    <Window
      transparent
      visible={Boolean(uri)}
      label="Preview"
      place={uri ? ['preview', uri] : undefined}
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
    </Window>
  );
  // The state setter itself serves as `open`: it stays the same function between renders, and
  // calling it again swaps the picture.
  return [setUri, preview];
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.7)' },
  picture: { borderRadius: 16, overflow: 'hidden' },
  tall: { height: '64%', maxWidth: '90%' },
  wide: { width: '90%', maxWidth: 1000, maxHeight: '80%' },
});
