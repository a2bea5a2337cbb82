import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { ScreenHeader } from '../../component/UI';

/** The title bar with room for a few buttons at its end. */
export function MediaHeader({ title, children }: { title?: string; children?: ReactNode }) {
  // A desk has no way back in it: without a title or buttons there is nothing to show.
  if (isWide && !title && !children) return <View style={styles.edge} />;
  return (
    <View style={styles.bar}>
      <View style={styles.title}>
        <ScreenHeader title={title} />
      </View>
      {children}
    </View>
  );
}

const isWide = PlatformUtility.isDesktopWeb();
const styles = StyleSheet.create({
  edge: { height: 32 },
  bar: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: isWide ? 18 : 0,
    paddingRight: isWide ? 32 : 8,
  },
  title: { flex: 1 },
});
