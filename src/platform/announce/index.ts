import { AccessibilityInfo } from 'react-native';
import type { Announce } from './contract';

/** An iPhone reads nothing out by itself, and would break off what it is saying. */
const say = (words: string) => AccessibilityInfo.announceForAccessibilityWithOptions(words, { queue: true });

export const announce = { message: say, screen: (_title: unknown, words: string) => say(words) } satisfies Announce;
