import type { ViewStyle } from 'react-native';
import { readableOn } from '../../base/colours';
import type { ColorPalette } from '../context/dataStore';

/** Below this, what is painted can't be told from its ground. */
const LOST_CONTRAST = 1.2;

/** The edge of what is painted in these colours, where they are those of the ground. */
export const edgeOf = ({ backgroundColor, textColor }: ColorPalette, ...colours: readonly string[]): ViewStyle | undefined =>
  colours.some((colour) => readableOn(backgroundColor, colour, LOST_CONTRAST) === colour)
    ? undefined
    : { borderWidth: 1, borderColor: `${textColor}73` };
