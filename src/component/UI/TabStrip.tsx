import { useRef, useState, type ReactNode, type RefObject } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsDesktop } from '../../core/form';
import { fading } from './gradient/fading';
import { SideArrows } from './carousel/SideArrows';

interface Props {
  /** Of `useStrip`. */
  strip: RefObject<ScrollView | null>;
  label: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Of what shows, so much makes way at a press of an arrow. */
const SHARE = 0.7;
/** Notches of the wheel within so many milliseconds are one turn. */
const TURN = 300;

/** A name that is cut is seen to go on, under the arrow that leads there. */
const runsOut = (towards: 'left' | 'right') => `linear-gradient(to ${towards}, transparent 16px, black 64px)`;

/**
 * A row of tabs that may be wider than its room. On a desktop a plain mouse gets to all of them, by its wheel and by an arrow
 * wherever the row goes on.
 */
export function TabStrip({ strip, label, style, contentStyle, children }: Props) {
  const isDesktop = useIsDesktop();
  const place = useRef({ x: 0, width: 0, whole: 0 });
  const turn = useRef({ time: 0, aim: 0 });
  const [{ back, forward }, setEnds] = useState({ back: false, forward: false });

  const follow = (change: Partial<typeof place.current>) => {
    const { x, width, whole } = Object.assign(place.current, change);
    const now = { back: x > 1, forward: x + width < whole - 1 };
    setEnds((ends) => (ends.back === now.back && ends.forward === now.forward ? ends : now));
  };
  const moveTo = (x: number) => strip.current?.scrollTo({ x, animated: true });
  const roll = ({ deltaX, deltaY, timeStamp }: { deltaX: number; deltaY: number; timeStamp: number }) => {
    // What goes sideways the browser does by itself.
    if (Math.abs(deltaX) >= Math.abs(deltaY)) return;
    const { x, width, whole } = place.current;
    const from = timeStamp - turn.current.time < TURN ? turn.current.aim : x;
    const aim = Math.min(Math.max(from + deltaY, 0), whole - width);
    turn.current = { time: timeStamp, aim };
    moveTo(aim);
  };

  return (
    <View style={style} {...(isDesktop && { onWheel: roll })}>
      <ScrollView
        ref={strip}
        horizontal
        role="tablist"
        aria-label={label}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow({ x: nativeEvent.contentOffset.x })}
        onLayout={({ nativeEvent }) => follow({ width: nativeEvent.layout.width })}
        onContentSizeChange={(whole) => follow({ whole })}
        style={
          isDesktop &&
          (back || forward) && [styles.clear, fading(...(back ? [runsOut('right')] : []), ...(forward ? [runsOut('left')] : []))]
        }
        contentContainerStyle={contentStyle}
      >
        {children}
      </ScrollView>
      {isDesktop && (
        <SideArrows
          back={back}
          forward={forward}
          onMove={(direction) => moveTo(place.current.x + direction * place.current.width * SHARE)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // The keyboard brings a tab into sight beside the arrows, and not under them.
  clear: { scrollPaddingLeft: 64, scrollPaddingRight: 64 } as ViewStyle,
});
