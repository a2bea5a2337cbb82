import { BgColorTool, readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { useColorPalette } from '../core/hooks/ThemeHooks';

/** What words are written in that tell how something went. The bright shades can't be read on a light ground. */
export function useSignals() {
  const { backgroundColor } = useColorPalette();
  const isLight = BgColorTool(backgroundColor) === '#000000';
  const shade = (bright: string, deep: string) => readableOn(backgroundColor, isLight ? deep : bright, SMALL_TEXT_CONTRAST);
  return { good: shade('#66ff00', '#2c6e00'), bad: shade('#ff5c5c', '#b3261e') };
}
