import type { ViewStyle } from 'react-native';
import { BgColorTool } from '../../base/colours';
import type { ColorPalette } from '../../core/context/dataStore';

interface Frame {
  /** Round the button, for a look with a shadow. */
  box?: ViewStyle;
  button?: ViewStyle;
}

/** How a hero's slides are framed, by the theme's kind of card. */
export function slideFrame(cardType: number | undefined, { backgroundColor, primaryColor }: ColorPalette): Frame {
  switch (cardType) {
    case 1:
      return {
        box: {
          width: '100%',
          borderRadius: 15,
          marginBottom: 8,
          shadowColor: BgColorTool(backgroundColor),
          shadowOffset: { width: 0, height: 3 },
          shadowRadius: 10,
          shadowOpacity: 1,
        },
      };
    case 3:
      return { button: { borderWidth: 2, borderColor: primaryColor, borderRadius: 11, overflow: 'hidden' } };
    case 0:
    case 2:
    case 4:
      return { button: { borderRadius: 11, overflow: 'hidden' } };
    default:
      return {};
  }
}
