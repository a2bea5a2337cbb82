import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard, View, type KeyboardEvent, type ViewProps } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { inBrowser } from '../../../platform/target';

const NEWS = PlatformUtility.isIOS() ? (['keyboardWillChangeFrame'] as const) : (['keyboardDidShow', 'keyboardDidHide'] as const);

/**
 * Ends where a phone's keyboard begins, for as long as one is there. The toolkit's own view counts from its parent, and
 * leaves covered as much as stands above that. Browsers make room by themselves.
 */
export function KeyboardRoom({ style, children, ...rest }: ViewProps) {
  const view = useRef<View>(null);
  const keyboardTop = useRef(inBrowser ? undefined : Keyboard.metrics()?.screenY);
  const [covered, setCovered] = useState(0);

  const measure = useCallback(() => {
    const top = keyboardTop.current;
    if (top === undefined) return;
    view.current?.measureInWindow((_x, y, _width, height) => setCovered(Math.max(y + height - top, 0)));
  }, []);
  useEffect(() => {
    const hear = (event: KeyboardEvent) => {
      keyboardTop.current = event.endCoordinates.screenY;
      // iOS tells how the keyboard moves, so that the room moves with it.
      if (event.duration) Keyboard.scheduleLayoutAnimation(event);
      measure();
    };
    const subscriptions = NEWS.map((name) => Keyboard.addListener(name, hear));
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, [measure]);

  return (
    <View ref={view} {...rest} onLayout={measure} style={[style, covered > 0 && { paddingBottom: covered }]}>
      {children}
    </View>
  );
}
