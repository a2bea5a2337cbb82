import type { ReactNode } from 'react';
import { Pressable, type GestureResponderEvent, type PressableStateCallbackType, type StyleProp, type ViewStyle } from 'react-native';
import { addressOf } from '../../routes/addresses';
import type { Target } from '../../routes/navigation';
import { answersMouse } from './Touchable';

interface Props {
  /** The route that the link leads to; without one it is a button. */
  target?: Target;
  /** It leads to the page that shows. */
  current?: boolean;
  onPress: () => void;
  /** Browsers also tell when the pointer or the focus is on it. */
  style?: (state: PressableStateCallbackType & { hovered?: boolean; focused?: boolean }) => StyleProp<ViewStyle>;
  children: ReactNode;
}

const asksForNewTab = ({ nativeEvent }: GestureResponderEvent) => {
  const { metaKey, ctrlKey, shiftKey } = nativeEvent as unknown as MouseEvent;
  return metaKey || ctrlKey || shiftKey;
};

/** A link as a browser knows it: with an address to copy or to open beside this page. A plain press stays in the app. */
export function RouteLink({ target, current, onPress, style, children }: Props) {
  const href = target && addressOf(target);
  const link = { href, 'aria-current': current ? 'page' : undefined };
  return (
    <Pressable
      {...(link as object)}
      {...answersMouse()}
      role={href ? 'link' : 'button'}
      onPress={(event) => {
        if (href && asksForNewTab(event)) return;
        event.preventDefault();
        onPress();
      }}
      style={style}
    >
      {children}
    </Pressable>
  );
}
