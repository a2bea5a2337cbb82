import type { Ref } from 'react';
import { ScrollView, StyleSheet, type ScrollViewProps } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { KeyboardRoom } from './KeyboardRoom';

/** What scrolls around fields that somebody types into: the one that is typed into stays in sight above the keyboard. */
export function FormScroll(props: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  // On an iPhone the list itself gives way and brings the field into sight; on Android it does so when it gets smaller.
  const list = (
    <ScrollView keyboardShouldPersistTaps="handled" automaticallyAdjustKeyboardInsets={PlatformUtility.isIOS() || undefined} {...props} />
  );
  return PlatformUtility.isAndroid() ? <KeyboardRoom style={styles.room}>{list}</KeyboardRoom> : list;
}

const styles = StyleSheet.create({ room: { flexGrow: 1, flexShrink: 1 } });
