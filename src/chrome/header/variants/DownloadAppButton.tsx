/*
 * Shows a button that opens the app's address outside the page, with an Android icon and, where
 * there is room, the words. The address comes from useAppAddress, and without one nothing is
 * drawn. Sign-in state and window width together decide between the short and the full form.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { openExternal } from '../../../base/openExternal';
import { Button } from '../../../component/UI/button/Button';
import { useButtonPaint } from '../../../component/UI/button/useButtonPaint';
import { Icon } from '../../../component/UI/icon/Icon';
import { useUserAuthenticated } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useAppAddress } from '../../useAppAddress';

/** Sends a browser's visitor to the phone app. */
export function DownloadAppButton() {
  const address = useAppAddress();
  const { color } = useButtonPaint();
  const { width } = useWindowDimensions();
  const [signedIn] = useUserAuthenticated();
  // Beside the icons of a signed-in viewer, a phone has no room for the words.
  const short = signedIn && width < 480;
  // Must stay below the hooks: React needs them called in the same order on every render, also
  // when the address arrives later.
  if (!address) return null;
  return (
    <View style={[styles.place, short && styles.short]}>
      <Button
        accessibilityLabel="Download App"
        height={44}
        onPress={() => void openExternal(address)}
        title={
          <View style={[styles.title, !short && styles.whole]}>
            <Icon iconType="FontAwesome" iconName="android" size={24} color={color} />
            {!short && <Text style={{ color, fontSize: 16, marginLeft: 8 }}>Download App</Text>}
          </View>
        }
      />
    </View>
  );
}

/**
 * The short form takes 8 + 48 + 12 = 68 of the bar's width, the full one 8 + 172 + 16 = 196. A
 * width of exactly 480 still gets the full form.
 */
const styles = StyleSheet.create({
  place: { width: 172, marginLeft: 8, marginRight: 16 },
  short: { width: 48, marginRight: 12 },
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  whole: { minWidth: 164 },
});
