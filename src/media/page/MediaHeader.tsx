import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { formStyles, measures, useIsDesktop } from '../../core/form';

/** The title bar with room for a few buttons at its end. */
export function MediaHeader({ title, children }: { title?: string; children?: ReactNode }) {
  const isWide = useIsDesktop();
  const styles = useStyles();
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

const useStyles = formStyles((isDesktop) => ({
  edge: { height: measures(isDesktop).down },
  // The last button's glyph ends where the screen does; its own room reaches further.
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: measures(isDesktop).right - 12 },
  title: { flex: 1 },
}));
