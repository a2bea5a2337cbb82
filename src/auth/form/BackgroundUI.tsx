import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { addAlpha, BgColorTool } from '../../base/colours';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { useColorPalette, useConfiguration } from '../../core/hooks/ThemeHooks';
import { Picture } from '../../platform/picture';

/** How much of the theme's ground lies over the picture. Pictures are mostly dark: on a light ground they grey it more. */
const VEIL = { '#ffffff': 0.8, '#000000': 0.9 };

/** Nobody waits longer for a picture before they can sign in. */
const PATIENCE = 1500;

interface Props {
  children: ReactNode;
}

/** The ground of the sign-in screens: the customer's picture, or the theme's colours. */
export function BackgroundUI({ children }: Props) {
  const picture = useConfiguration()?.backgroundImage;
  const { backgroundColor } = useColorPalette();
  const [ready, setReady] = useState(!picture);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  if (!picture) {
    return (
      <View style={[styles.fill, { backgroundColor }]}>
        <LinearGradientWidget>
          <Column>{children}</Column>
        </LinearGradientWidget>
      </View>
    );
  }
  return (
    // Both appear together: a form that lies on nothing for a moment would jump out of the page.
    <View style={[styles.fill, { backgroundColor, opacity: ready ? 1 : 0 }]}>
      <Picture uri={picture} style={StyleSheet.absoluteFill} onLoad={() => setReady(true)} onError={() => setReady(true)} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: addAlpha(backgroundColor, VEIL[BgColorTool(backgroundColor)]) }]} />
      <Column>{children}</Column>
    </View>
  );
}

/** Stays above the keyboard, and scrolls where that leaves too little room. */
function Column({ children }: Props) {
  const { height } = useWindowDimensions();
  return (
    <FormScroll contentContainerStyle={styles.page}>
      <View style={styles.above} />
      <View style={[styles.column, { paddingVertical: Math.min(60, height * 0.06) }]}>{children}</View>
      <View style={styles.below} />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center' },
  // In the upper part: whoever is sent here is told why by a message in the lower one, which must not lie on a way in.
  above: { flexGrow: 1 },
  below: { flexGrow: 4 },
  column: { width: '100%', maxWidth: 460, paddingHorizontal: 20, gap: 20 },
});
