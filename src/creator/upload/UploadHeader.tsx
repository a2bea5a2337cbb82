/*
 * Draws the bar above the upload form, with a way back, the title and a button that starts the
 * upload. It keeps no state: its owner says through two flags when the button can be pressed and
 * when a spinner stands in for its word.
 */
import { StyleSheet, View } from 'react-native';
import { addAlpha, readableOn } from '../../base/colours';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  /** The film has arrived and has its words. */
  isReady: boolean;
  isBusy: boolean;
  onUpload: () => void;
  onBack: () => void;
}

export function UploadHeader({ isReady, isBusy, onUpload, onBack }: Props) {
  const { textColor, buttonColor, buttonTextColor } = useColorPalette();
  // Being busy turns the button off even when the film is ready, so a press during an upload does
  // not reach onUpload again.
  const isOff = !isReady || isBusy;
  // While off, the button is only a 0.35 tint over the page, so the page's own text colour is
  // used. At full strength the word needs a colour that suits the button; an empty buttonTextColor
  // falls back to textColor.
  const color = isOff ? textColor : readableOn(buttonColor, buttonTextColor || textColor);
  return (
    <View style={styles.bar}>
      <HeaderBack onPress={onBack} />
      <Text bold isScreenTitle numberOfLines={1} style={styles.title}>
        Upload Video
      </Text>
      <Touchable
        accessibilityLabel="Upload"
        accessibilityState={{ busy: isBusy, disabled: isOff }}
        disabled={isOff}
        onPress={onUpload}
        style={[styles.upload, { backgroundColor: isOff ? addAlpha(buttonColor, 0.35) : buttonColor }]}
      >
        {isBusy ? (
          <SpinnerAnimation type="Circle" size={20} color={color} />
        ) : (
          <Text bold style={{ color, fontSize: 16, opacity: isOff ? 0.7 : 1 }}>
            Upload
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingRight: 12, minHeight: 52 },
  title: { flex: 1, fontSize: 22 },
  upload: { minWidth: 92, height: 44, paddingHorizontal: 16, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
