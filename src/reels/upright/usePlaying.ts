import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useIsSeen } from '../../core/data/useIsSeen';
import { spaceKey } from '../../platform/spaceKey';
import { useSound } from '../../playback/useSound';
import { useAppNavigation } from '../../routes/navigation';

/**
 * Whether the film in view plays. It pauses when its screen is left and when something else begins to sound, and plays
 * again when the viewer comes back to it.
 */
export function usePlaying(isAudible: boolean) {
  const navigation = useAppNavigation();
  const [isPlaying, setIsPlaying] = useState(true);
  const [isInFront, setIsInFront] = useState(true);

  const hear = useSound(() => setIsPlaying(false));
  const isHeard = isAudible && isPlaying && isInFront;
  useEffect(() => hear(isHeard), [hear, isHeard]);

  const isSeen = useIsSeen();
  useEffect(() => (isSeen ? spaceKey.listen(() => setIsPlaying((before) => !before)) : undefined), [isSeen]);

  useEffect(() => navigation.addListener('focus', () => setIsPlaying(true)), [navigation]);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (now) => {
      setIsInFront(now === 'active');
      // Whoever leaves an Android phone's app comes back to a film that waits for them.
      if (now === 'background' && PlatformUtility.isAndroid()) setIsPlaying(false);
    });
    return () => subscription.remove();
  }, []);

  return { isPlaying, setIsPlaying, /** The viewer looks at the app. */ isInFront };
}
