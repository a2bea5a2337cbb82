/*
 * Draws the full-screen offer of an update and hands every decision to its caller through
 * callbacks. It holds no state: a press on the button calls out, and the download shows only as
 * the caller draws the page again with a new progress. Whether a close callback is given decides
 * both whether there is a cross and where the way back leads.
 */
import { Button, Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import picture from '../../assets/images/in_app_update.png';
import { Layer } from '../../component/UI/modal/Layer';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { pageHistory } from '../../platform/pageHistory';

interface Props {
  /** Per cent of the download. */
  progress: number;
  onUpdate(): void;
  /** Missing when the viewer must update: the way back then leads out of the app. */
  onClose?(): void;
}

/**
 * Serves as the layer's label and as the visible heading, so the two can't drift apart.
 */
const TITLE = 'Time to Update';

export default function UpdatePage({ progress, onUpdate, onClose }: Props) {
  const { backgroundColor, buttonColor, iconColor } = useColorPalette();
  // The top inset is used twice: as padding for the page, and as the offset of the cross, which is
  // positioned absolutely and so isn't moved by that padding.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Layer
      label={TITLE}
      onBack={onClose ?? pageHistory.leave}
      style={[styles.page, { backgroundColor, paddingTop: top, paddingBottom: bottom }]}
    >
      {onClose && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="Close"
          onPress={onClose}
          style={({ pressed }) => [styles.close, { top, opacity: pressed ? 0.6 : 1 }]}
        >
          {/* Two bars: the icon font would have to load first. */}
          <View style={[styles.bar, { backgroundColor: iconColor, transform: [{ rotate: '45deg' }] }]} />
          <View style={[styles.bar, { backgroundColor: iconColor, transform: [{ rotate: '-45deg' }] }]} />
        </Pressable>
      )}
      <Image source={picture} resizeMode="contain" style={styles.picture} />
      <Text bold style={styles.title} accessibilityRole="header">
        {TITLE}
      </Text>
      <Text style={styles.text}>{"We've made a bunch of performance fixes that\nimprove the speed and stability of this app."}</Text>
      <Button title="Update Now" color={buttonColor} onPress={onUpdate} />
      <Text style={styles.progress}>{progress > 0 && progress < 100 ? `Downloading: ${Math.round(progress)}%` : ''}</Text>
    </Layer>
  );
}

/**
 * Both bars of the cross are absolute, so they lie on one another in the middle of the 48 by 48
 * press area instead of side by side. The progress line keeps its height while empty, so the
 * centred content doesn't jump when the first percentage appears.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', gap: 16 },
  close: { position: 'absolute', right: 8, width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', width: 26, height: 3, borderRadius: 2 },
  picture: { width: '100%', height: 250 },
  title: { fontSize: 26, textAlign: 'center' },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', paddingHorizontal: 16 },
  progress: { minHeight: 20 },
});
