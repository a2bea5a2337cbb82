import { useEffect } from 'react';
import { BackHandler, Pressable, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';
import { DataContext } from '../core/context/DataContext';
import { resetTo } from '../core/context/resetTo';
import {
  useColorPalette,
  useHideBottomBar,
  useHideStatusBar,
  useNavigate,
  useOnButtonColour,
  useScreenEnabled,
  useUserAuthenticated,
} from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { backKey } from '../platform/backKey';
import { network } from '../platform/network';
import { pose } from '../playback/usePose';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';

const container = () => DataContext.get().navigationRef.current;

/** Steps off this screen; it may lie under the downloads. The others stay as the viewer left them. */
function leave() {
  const navigation = container();
  // A film from the phone needs no connection, nor its return.
  if (!navigation || navigation.getCurrentRoute()?.name === RouteNames.PLAYER) return;
  if (navigation.getCurrentRoute()?.name !== RouteNames.OFFLINE_VIDEOS) {
    if (navigation.canGoBack()) navigation.goBack();
    else resetTo({ name: RouteNames.HOME });
    return;
  }
  const state = navigation.getRootState();
  const routes = state?.routes.filter(({ name }) => name !== RouteNames.NO_INTERNET);
  if (routes) navigation.reset({ ...state!, index: routes.length - 1, routes });
}

function pressBack() {
  const name = container()?.getCurrentRoute()?.name;
  if (name === RouteNames.OFFLINE_VIDEOS || name === RouteNames.PLAYER) container()?.goBack();
  else BackHandler.exitApp();
  return true;
}

/** Shown while the device has no connection. It leaves by itself when there is one again. */
export default function NoInternetScreen() {
  useHideBottomBar();
  useHideStatusBar();
  const navigate = useNavigate();
  const navigation = useAppNavigation();
  const { buttonColor } = useColorPalette();
  const onButton = useOnButtonColour();
  const [signedIn] = useUserAuthenticated();
  const isOn = useScreenEnabled('downloadScreen');
  // A browser keeps no films.
  const offersDownloads = isOn && signedIn && PlatformUtility.isNative();

  useEffect(() => {
    pose.standUp();
    const unwatch = network.watch((connected) => connected && leave());
    // Whoever comes back from a film may have had a connection for long.
    const unfocus = navigation.addListener(
      'focus',
      () => void network.isConnected().then((connected) => connected && navigation.isFocused() && leave()),
    );
    const unlisten = backKey.listen(pressBack);
    return () => {
      unwatch();
      unfocus();
      unlisten();
    };
  }, [navigation]);

  return (
    <View style={styles.screen}>
      <View style={styles.card}>
        <Text bold isScreenTitle style={styles.title}>
          No Internet !
        </Text>
        <Text style={styles.text}>Please check your internet connection and try again.</Text>
        {offersDownloads && (
          <Pressable
            accessibilityRole="button"
            onPress={() => navigate(RouteNames.OFFLINE_VIDEOS)}
            style={[styles.button, { backgroundColor: buttonColor }]}
          >
            <Text style={{ color: onButton }}>Go to Downloads</Text>
          </Pressable>
        )}
        {PlatformUtility.isAndroid() && (
          <Pressable accessibilityRole="button" onPress={() => BackHandler.exitApp()} style={[styles.button, styles.outlined]}>
            <Text style={styles.onGrey}>Exit from the App</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

// The notice keeps its own grey whatever the theme, so its texts are white whatever the theme.
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#45474B' },
  card: {
    width: 350,
    maxWidth: '94%',
    alignItems: 'center',
    gap: 12,
    padding: 24,
    borderRadius: 16,
    backgroundColor: 'rgba(255, 255, 255, 0.12)',
  },
  title: { fontSize: 20, color: '#ffffff' },
  text: { fontSize: 15, textAlign: 'center', color: '#ffffff' },
  onGrey: { color: '#ffffff' },
  button: { width: 330, maxWidth: '100%', minHeight: 48, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  outlined: { borderWidth: 1, borderColor: '#ffffff' },
});
