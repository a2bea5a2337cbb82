import type { ReactNode, Ref } from 'react';
import {
  ScrollView,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollViewProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useIsDesktop } from '../../core/form';

type ScrollHandler = (event: NativeSyntheticEvent<NativeScrollEvent>, scrollRef?: Ref<ScrollView>) => void;

interface Props {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Phones take all of it, the web its scroll handler and how the content lies. */
  scrollViewConfig?: Omit<ScrollViewProps, 'onScroll'> & { onScroll?: ScrollHandler };
  /** Of the web; phones scroll with the handler in `scrollViewConfig`. */
  onScroll?: ScrollHandler;
  scrollEventThrottle?: number;
  scrollRef?: Ref<ScrollView>;
}

/** A screen's scroll view: with a scroll bar only where there is a mouse. */
export function ScrollViewElementWithScrollbar({
  children,
  style,
  scrollViewConfig = {},
  onScroll = scrollViewConfig.onScroll,
  scrollEventThrottle = 16,
  scrollRef,
}: Props) {
  const isDesktop = useIsDesktop();
  if (!PlatformUtility.isWeb()) {
    return (
      <ScrollView ref={scrollRef} style={style} showsVerticalScrollIndicator={false} {...scrollViewConfig}>
        {children}
      </ScrollView>
    );
  }
  return (
    <ScrollView
      ref={scrollRef}
      style={style}
      contentContainerStyle={scrollViewConfig.contentContainerStyle}
      showsVerticalScrollIndicator={isDesktop}
      scrollEventThrottle={scrollEventThrottle}
      onScroll={(event) => onScroll?.(event, scrollRef)}
    >
      {children}
    </ScrollView>
  );
}
