import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { addAlpha, BgColorTool } from '../../base/colours';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { useColorPalette, useConfiguration } from '../../core/hooks/ThemeHooks';
import { Picture } from '../../platform/picture';

/** How much of the theme's ground lies over the picture. Pictures are mostly dark: on a light ground they grey it more. */
const VEIL = { '#ffffff': 0.8, '#000000': 0.9 };
/** Under the form there is more of it: most fields are as good as transparent, and are read and typed into. */
const FORM_VEIL = { card: 0.85, page: 0.8 };
const FORM_WIDTH = 420;
/** From here on the picture is seen beside it. */
const ROOM_FOR_BOTH = 600;

/** Nobody waits longer for a picture before they can sign in. */
const PATIENCE = 1500;

/** The picture that has been shown already: from one step to the next the ground stays where it is. */
let shown: string | undefined;

interface Props {
  children?: ReactNode;
}

/** The ground of the sign-in screens: the customer's picture, or the theme's colours. */
export function BackgroundUI({ children }: Props) {
  const picture = useConfiguration()?.backgroundImage;
  const { backgroundColor } = useColorPalette();
  const [ready, setReady] = useState(!picture || picture === shown);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);
  const show = () => {
    shown = picture;
    setReady(true);
  };

  if (!picture) {
    return (
      <View style={[styles.fill, { backgroundColor }]}>
        <LinearGradientWidget>{children && <Column>{children}</Column>}</LinearGradientWidget>
      </View>
    );
  }
  return (
    // Both appear together: a form that lies on nothing for a moment would jump out of the page.
    <View style={[styles.fill, { backgroundColor, opacity: ready ? 1 : 0 }]}>
      <Picture uri={picture} style={StyleSheet.absoluteFill} onLoad={show} onError={show} />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: addAlpha(backgroundColor, VEIL[BgColorTool(backgroundColor)]) }]} />
      {children && <Column ground={backgroundColor}>{children}</Column>}
    </View>
  );
}

/** Stays above the keyboard, and scrolls where that leaves too little room. */
function Column({ ground, children }: Props & { ground?: string }) {
  const { width, height } = useWindowDimensions();
  const isCard = width >= ROOM_FOR_BOTH;
  const veil = ground && { backgroundColor: addAlpha(ground, FORM_VEIL[isCard ? 'card' : 'page']) };
  return (
    // Without room beside it, the form's ground is the page's.
    <FormScroll style={!isCard && veil} contentContainerStyle={styles.page}>
      <View style={styles.above} />
      <View style={[styles.column, { paddingVertical: Math.min(60, height * 0.06) }, isCard && [styles.card, veil]]}>{children}</View>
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
  column: { width: '100%', maxWidth: FORM_WIDTH + 40, paddingHorizontal: 20, gap: 20 },
  card: { maxWidth: FORM_WIDTH + 64, paddingHorizontal: 32, borderRadius: 16 },
});
