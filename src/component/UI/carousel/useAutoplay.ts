import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Calls `step` every `delay` milliseconds while its screen has the focus; never for a delay of 0, or for who wants less motion. */
export function useAutoplay(delay: number, step: () => void) {
  const navigation = use(NavigationContext);
  const latest = useRef(step);
  useEffect(() => {
    latest.current = step;
  });
  useEffect(() => {
    if (!delay) return;
    const timer = setInterval(() => {
      if (!navigation || navigation.isFocused()) latest.current();
    }, delay);
    const stop = () => clearInterval(timer);
    void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => isReduced && stop());
    return stop;
  }, [delay, navigation]);
}
