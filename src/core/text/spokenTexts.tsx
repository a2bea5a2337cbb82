import { useEffect, useRef } from 'react';
import { Text, type TextProps } from 'react-native';
import { announce } from '../../platform/announce';
import { useIsSeen } from '../data/useIsSeen';
import { headingText } from './headingProps';
import { wordsOf } from './wordsOf';

/** Tells where they are whoever comes to the screen without seeing it. */
export function ScreenTitle(props: TextProps) {
  const title = useRef<Text>(null);
  const isSeen = useIsSeen();
  const words = wordsOf(props.children).trim();
  useEffect(() => {
    if (isSeen && words) announce.screen(title.current, words);
  }, [isSeen, words]);
  return <Text {...(words && { accessibilityRole: 'header', ...headingText(1) })} {...props} ref={title} />;
}

/** Read out as soon as it is there. */
export function Alert(props: TextProps) {
  const words = wordsOf(props.children).trim();
  useEffect(() => {
    if (words) announce.message(words);
  }, [words]);
  return <Text {...props} />;
}
