import { createContext, use } from 'react';
import { StyleSheet, type ImageStyle, type TextStyle, type ViewStyle } from 'react-native';
import { PlatformUtility } from '../base/PlatformUtility';

/** Whether the window is wide enough for a desktop's layout, as it is now. `DimensionsProvider` tells. */
export const IsDesktopContext = createContext(PlatformUtility.isDesktopWeb());

/**
 * What a component asks to choose between a desktop's and a phone's layout: it is drawn anew when the window becomes the
 * other, without losing what it holds.
 */
export const useIsDesktop = () => use(IsDesktopContext);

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
