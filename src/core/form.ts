import { createContext, use } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { createPlatformUtility, DESKTOP_WIDTH, PlatformUtility } from '../base/PlatformUtility';
import { platformName } from '../platform/target';

/** Whether the window is wide enough for a desktop's layout, as it is now. `DimensionsProvider` tells. */
export const IsDesktopContext = createContext(PlatformUtility.isDesktopWeb());

/**
 * What a component asks to choose between a desktop's and a phone's layout: it is drawn anew when the window becomes the
 * other, without losing what it holds.
 */
export const useIsDesktop = () => use(IsDesktopContext);

const PHONE = createPlatformUtility(platformName, () => 0);
const DESKTOP = createPlatformUtility(platformName, () => DESKTOP_WIDTH);

/** `PlatformUtility` as this window answers it, for the functions that choose a look by more than one of its questions. */
export const usePlatform = () => (useIsDesktop() ? DESKTOP : PHONE);

/**
 * Where a screen's titles begin, and all that is under them; what stays clear on the right; and how far cards stand from each
 * other. Every screen takes them from here: one that pads by a number of its own is seen beside the others.
 */
export const measures = (isDesktop: boolean) =>
  isDesktop ? { edge: 16, right: 24, across: 20, down: 24 } : { edge: 12, right: 12, across: 12, down: 12 };

/** From this width on a phone lies down, or is a tablet: an upright picture would fill its whole window. */
export const TABLET_WIDTH = 600;

/** The rail on the left of a desktop's screens. */
export const RAIL_WIDTH = 64;

/** No wider gets a column of text or of fields: longer lines are hard to follow. `Column` centres it. */
export const COLUMN = 720;

export const useMeasures = () => measures(useIsDesktop());

type Named<Sheet> = { [Name in keyof Sheet]: ViewStyle | TextStyle | ImageStyle };

/** Styles that differ between a desktop and a phone. Each form's are made when they are first needed. */
export function formStyles<Sheet extends Named<Sheet>>(make: (isDesktop: boolean) => Sheet & Named<Sheet>): () => Sheet {
  const made = new Map<boolean, Sheet>();
  return () => {
    const isDesktop = useIsDesktop();
    const known = made.get(isDesktop) ?? StyleSheet.create(make(isDesktop));
    made.set(isDesktop, known);
    return known;
  };
}
