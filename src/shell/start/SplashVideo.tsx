import { useEffect } from 'react';
import { View } from 'react-native';
import film from '../../assets/splash.mp4';
import { AppConstants } from '../../base/AppConstants';
import { Video } from '../../platform/video';

/** Longer than the video lasts: one that never ends must not keep the app shut. */
const TIME_LIMIT = 3000;

/** The opening video, played once. */
export default function SplashVideo({ closeHandler }: { closeHandler(showing: boolean): void }) {
  useEffect(() => {
    const timer = setTimeout(() => closeHandler(false), TIME_LIMIT);
    return () => clearTimeout(timer);
  }, [closeHandler]);

  return (
    <View style={{ flex: 1, backgroundColor: AppConstants.splashVideoBackgroundColor }}>
      <Video
        source={film}
        fit="cover"
        onEnd={() => closeHandler(false)}
        onFailure={(failure) => {
          console.warn('The splash video could not be played:', failure);
          closeHandler(false);
        }}
      />
    </View>
  );
}
