/*
 * Draws a pressable strip that opens the app's address outside the page, and draws nothing when
 * the configuration yields no address.
 */
import { StyleSheet } from 'react-native';
import { openExternal } from '../../base/openExternal';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useAppAddress } from '../useAppAddress';

/** Offers the phone app, under the tab bar, to those who visit with a phone's browser. */
export function DownloadBanner() {
  const address = useAppAddress();
  const { backgroundColor, textColor } = useColorPalette();
  if (!address) return null;
  // The appended `30` is a hex alpha, 48 of 255 or about 19 %, so `textColor` has to be a
  // six-digit hex colour for the border to be valid.
  return (
    <Touchable onPress={() => void openExternal(address)} style={[styles.banner, { backgroundColor, borderTopColor: `${textColor}30` }]}>
      <Text bold style={styles.text}>
        Download App
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    height: 49,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopWidth: 1,
  },
  text: { fontSize: 15 },
});
