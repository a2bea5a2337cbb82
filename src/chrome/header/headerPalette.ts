import { createContext, use } from 'react';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';

/** What a top bar is painted with where that is not the theme's own ground. */
export const HeaderGround = createContext<string | undefined>(undefined);

/** The theme's colours as they can be read on the bar: some looks are black whatever the palette. */
export function useHeaderPalette() {
  const palette = useColorPalette();
  const iconColor = useIconColour();
  const backgroundColor = use(HeaderGround);
  if (!backgroundColor) return { ...palette, iconColor };
  return {
    ...palette,
    backgroundColor,
    textColor: readableOn(backgroundColor, palette.textColor, SMALL_TEXT_CONTRAST),
    iconColor: readableOn(backgroundColor, palette.iconColor),
  };
}
