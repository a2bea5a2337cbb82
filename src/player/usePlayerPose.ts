import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { orientation } from '../platform/orientation';
import type { Orientation } from '../platform/orientation/contract';
import { systemBars } from '../platform/statusBar';
import type { ContentRecord } from '../services/records';
import { attempt } from './attempt';

const turn = (to: Orientation) => void attempt('The screen could not be turned:', () => orientation.lock(to));

function setImmersive(on: boolean) {
  if (PlatformUtility.isAndroid()) void attempt('The system bars did not change:', () => systemBars.setImmersive(on));
}

/** Lays the phone down for a film while the screen is in view, and gives the whole screen to it. */
export function usePlayerPose(content: Pick<ContentRecord, 'isPortrait'> | undefined) {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    setImmersive(true);
    return () => {
      turn('portrait');
      setImmersive(false);
    };
  }, [isFocused]);

  // Between two episodes nothing is known of the next one, and the phone stays as it is.
  const pose = content && (content.isPortrait ? 'portrait' : 'landscape');
  useEffect(() => {
    if (isFocused && pose) turn(pose);
  }, [isFocused, pose]);
}
