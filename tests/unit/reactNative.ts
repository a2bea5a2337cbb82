/*
 * Answers as the web platform with a fixed 1280 by 800 window, where listeners are dropped and
 * nothing is opened or shown; only the colour conversion is real, borrowed from react-native-web.
 */
import processColor from 'react-native-web/dist/cjs/exports/processColor';

/** The little of the toolkit that plain modules ask for. */
export const Platform = { OS: 'web' as const, select: <T>(choices: { web?: T; default?: T }) => choices.web ?? choices.default };
export const Dimensions = {
  get: () => ({ width: 1280, height: 800, scale: 1, fontScale: 1 }),
  addEventListener: () => ({ remove() {} }),
};
/**
 * Styles stay as given, so `flatten` leaves a nested array nested.
 */
export const StyleSheet = { create: <T>(styles: T) => styles, absoluteFill: {}, flatten: <T>(style: T) => style };
export const Linking = { getInitialURL: async () => null, openURL: async () => undefined };
export const AppState = { currentState: 'active', addEventListener: () => ({ remove() {} }) };
export const Alert = { alert() {} };
export const AccessibilityInfo = { isReduceMotionEnabled: async () => false };
export { processColor };
