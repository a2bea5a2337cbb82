/*
 * Links views to a scroll view through an observable number. Scrolling sets it, and each linked
 * view subscribes to it and writes opacity and transform straight onto its DOM element, without a
 * React render.
 */
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { createSource } from '../../base/createSource';
import { blend } from './blend';
import type { LinkedLook, LinkedScrollViewProps, LinkedViewProps, ScrollLinks } from './contract';

export type ScrollLink = ReturnType<typeof createSource<number>>;

export const createScrollLink = (start = 0): ScrollLink => createSource(start);

export function heldWithin(link: ScrollLink, range: number): ScrollLink {
  const held = createScrollLink(Math.min(Math.max(link.get(), 0), range));
  let last = link.get();
  link.subscribe(() => {
    // Only the step since the last change is added to the clamped value. With a range of 60, going
    // from 200 back to 180 turns 60 into 40 at once.
    const next = held.get() + link.get() - last;
    last = link.get();
    held.set(Math.min(Math.max(next, 0), range));
  });
  return held;
}

export const LinkedScrollView = ({ link, onScroll, ...rest }: LinkedScrollViewProps<ScrollLink>) => (
  <ScrollView
    {...rest}
    onScroll={({ nativeEvent }) => {
      link.set(nativeEvent.contentOffset[rest.horizontal ? 'x' : 'y']);
      onScroll?.(nativeEvent);
    }}
  />
);

function dress(element: HTMLElement, { places, opacity, translateX, translateY, scale, rotate }: LinkedLook, at: number) {
  // The transform is written whole each time, so a part without values needs its neutral one.
  const value = (looks: number[] | undefined, usual: number) => (looks ? blend(places, looks, at) : usual);
  element.style.opacity = String(value(opacity, 1));
  element.style.transform = `translate(${value(translateX, 0)}px, ${value(translateY, 0)}px) scale(${value(scale, 1)}) rotate(${value(rotate, 0)}deg)`;
}

export function LinkedView({ link, look, ...rest }: LinkedViewProps<ScrollLink>) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const follow = () => dress(view.current as unknown as HTMLElement, look, link.get());
    // Runs before the browser paints, so the view has the look of the current place before anybody
    // scrolls.
    follow();
    return link.subscribe(follow);
  }, [link, look]);
  return <View ref={view} {...rest} />;
}

({ createScrollLink, heldWithin, LinkedScrollView, LinkedView }) satisfies ScrollLinks<ScrollLink>;
