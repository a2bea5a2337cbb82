/*
 * Draws a full-page sign-in over a dimmed background picture, with everything in one centred
 * column. Data flows through the Google pill alone: its provider is looked up in PROVIDERS and
 * handed to signIn from useProviderSignIn when it is pressed. The other texts and signs are fixed
 * in the markup.
 */
import { StyleSheet, View } from 'react-native';
import logo from '../../assets/images/favicon.png';
import { AppConstants } from '../../base/AppConstants';
import { shorten } from '../../base/shorten';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { Input } from '../../component/UI/input/Input';
import { Touchable } from '../../component/UI/Touchable';
import { useIconText } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Picture } from '../../platform/picture';
import { PROVIDERS } from '../social/providers';
import { useProviderSignIn } from '../social/useProviderSignIn';

/** A design for the sign-in that was never connected: of all that it shows, Google alone works. */
export default function FixedLogin() {
  const { signIn } = useProviderSignIn();
  // The search gives undefined when the list has no such entry, which is why the press handler
  // checks google before it calls signIn.
  const google = PROVIDERS.find(({ name }) => name === 'google');
  // The full title goes to the accessibility label, while the pill shows it after shorten with a
  // limit of 10, as there is little room beside the sign.
  const title = useIconText('signInWithGoogle') || 'Sign In With Google';
  // The background picture comes first and is positioned absolutely, so the column is painted over
  // it. Its opacity of 0.35 lets the dark page colour through and keeps the white text readable.
  return (
    <View style={styles.page}>
      <Picture uri={AppConstants.defaultVerticalThumbnail} style={[StyleSheet.absoluteFill, { opacity: 0.35 }]} />
      <View style={styles.column}>
        <Picture uri={logo} fit="contain" style={styles.logo} />
        <Text bold isScreenTitle style={styles.title}>
          Let's Get <Text style={[styles.title, { color: 'yellow' }]}>Started</Text>
        </Text>
        <Text style={styles.heading}>Signup/Login</Text>
        <Text style={styles.white}>Enter Phone Number or Email ID</Text>
        <Input placeholder="" accessibilityLabel="Enter Phone Number or Email ID" value="" />
        <Button title="Signup/Login" titleSize={20} />
        <View style={styles.row}>
          <Icon iconType="MaterialIcons" iconName="radio-button-off" size={20} color="#ffffff" />
          <Text style={styles.white}>I Agree To Terms and Conditions and Privacy Policy</Text>
        </View>
        <Text style={styles.white}>Or use one of the following options</Text>
        <View style={styles.row}>
          <Touchable accessibilityLabel={title} onPress={() => google && void signIn(google)} style={styles.pill}>
            <Icon iconType="FontAwesome5" iconName="google" size={24} color="#DB4437" />
            <Text style={styles.white}>{shorten(title, 10)}</Text>
          </Touchable>
          <View style={styles.pill}>
            <Icon iconType="FontAwesome5" iconName="facebook-f" size={24} color="#4267B2" />
            <Text style={styles.white}>Facebook</Text>
          </View>
        </View>
        <View style={[styles.pill, styles.wide]}>
          <Text style={styles.white}>SSO Login</Text>
        </View>
      </View>
    </View>
  );
}

/**
 * The column fills a narrow screen and stops at 600: on a page 1000 wide it leaves 200 free on
 * each side, and on one 400 wide its padding leaves 360 for the content. Where pill and wide are
 * combined, wide stands later in the array, so its height of 50 wins over 44.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: '#101014' },
  column: { width: '100%', maxWidth: 600, gap: 16, padding: 20, paddingTop: 60 },
  logo: { height: 90, width: 90, alignSelf: 'center' },
  title: { fontSize: 34, color: '#ffffff', textAlign: 'center' },
  heading: { fontSize: 20, color: '#ffffff', textAlign: 'center' },
  white: { fontSize: 14, color: '#ffffff' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 12 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minWidth: 110,
    height: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#ffffff',
    borderRadius: 40,
  },
  wide: { width: '100%', height: 50 },
});
