import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LoopingProps, Round } from './LoopingProps';

function framesOf({ at, steps: { opacity, ...moves }, isEven }: Round, size: number): Keyframe[] {
  const inUnits = (name: string, value: number) =>
    name === 'rotate' ? `${value}deg` : name.startsWith('translate') ? `${value * size}px` : value;
  return at.map((offset, index) => ({
    offset,
    easing: isEven ? 'linear' : 'ease-in-out',
    transform: Object.entries(moves)
      .map(([name, values]) => `${name}(${inUnits(name, values[index]!)})`)
      .join(' '),
    ...(opacity && { opacity: opacity[index] }),
  }));
}

/**
 * Moves without end, left to the browser. Moved frame by frame from JavaScript, one spinner took most of a slow phone's
 * time just while the page had to load; as a style sheet's animation still a third, since the page is told of every round.
 */
export function Looping({ round, ahead = 0, size, style, children }: LoopingProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    if (!round) return;
    const element = view.current as unknown as HTMLElement;
    const animation = element.animate(framesOf(round, size), {
      duration: round.seconds * 1000,
      iterations: Infinity,
      iterationStart: ahead / round.seconds,
    });
    // The page holds on to whatever moves, and through it to the whole screen that it stood on.
    return () => animation.cancel();
  }, [round, ahead, size]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
