import { useEffect, useState } from 'react';
import { Animated, Easing, View } from 'react-native';
import type { LoopingProps, Round } from './LoopingProps';

const slowly = Easing.bezier(0.42, 0, 0.58, 1);

/** The same round once more behind itself, for who begins in the middle of one: nothing jumps back on the way. */
const twice = (values: readonly number[]) => [...values, ...values.slice(1).map((value) => value + values.at(-1)! - values[0]!)];

/** Moves without end. The native side gets the whole round at once, and needs nobody for it afterwards. */
function Moving({ round, ahead = 0, size, style, children }: LoopingProps & { round: Round }) {
  const { seconds, at, steps, isEven } = round;
  const [place] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const stops = twice(at);
    const easing = (share: number) => {
      const time = ((ahead / seconds) % 1) + share;
      const next = stops.findIndex((stop) => stop > time);
      const [from, to] = [stops[next - 1]!, stops[next]!];
      return isEven ? time : from + slowly((time - from) / (to - from)) * (to - from);
    };
    const loop = Animated.loop(
      Animated.timing(place, { toValue: 1, duration: seconds * 1000, easing, isInteraction: false, useNativeDriver: true }),
    );
    loop.start();
    return () => loop.stop();
  }, [place, ahead, seconds, at, isEven]);

  const { opacity, ...moves } = steps;
  const along = (values: readonly number[], written: (value: number) => number | string = Number) =>
    place.interpolate({ inputRange: twice(at), outputRange: twice(values).map(written) as number[] });
  const transform = Object.entries(moves).map(([name, values]) => ({
    [name]: along(values, (value) => (name === 'rotate' ? `${value}deg` : name.startsWith('translate') ? value * size : value)),
  }));
  return <Animated.View style={[style, { transform } as object, opacity && { opacity: along(opacity) }]}>{children}</Animated.View>;
}

export const Looping = ({ round, ...rest }: LoopingProps) =>
  round ? <Moving {...rest} round={round} /> : <View style={rest.style}>{rest.children}</View>;
