import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { network } from '../../platform/network';
import { loadFirstChannel } from '../../services/firstChannel';

// Only Android plays it, so nobody else downloads it.
const SplashVideo = loadedPart(() => import('./SplashVideo'));
const showsVideo = AppConstants.showSplashVideo && PlatformUtility.isAndroid();

/** After this, the app's own loading states say more than an empty cover, and the other tabs can be used. */
const PATIENCE = 1500;

/** Covers the phone app at its start: with the splash video on Android, else until the first channel is there. */
export function AppLoader() {
  const [loading, setLoading] = useState(true);
  const [splash, setSplash] = useState(showsVideo);
  const { backgroundColor } = useColorPalette();

  useEffect(() => {
    // A browser's page has a logo of its own, and asks ahead for what its address shows.
    if (PlatformUtility.isWeb()) return undefined;
    const done = () => setLoading(false);
    void network.isConnected().then((connected) => connected || done());
    void loadFirstChannel().then(done);
    const timer = setTimeout(done, PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  if (showsVideo ? !splash : !loading || PlatformUtility.isWeb()) return null;
  return (
    <View style={[StyleSheet.absoluteFill, styles.cover, { backgroundColor }]}>
      {showsVideo && <SplashVideo closeHandler={setSplash} />}
    </View>
  );
}

const styles = StyleSheet.create({ cover: { zIndex: 1000 } });
