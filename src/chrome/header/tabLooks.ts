import type { TextStyle, ViewStyle } from 'react-native';
import { accentOn, readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';

interface Colours {
  backgroundColor: string;
  buttonColor: string;
  primaryColor: string;
  textColor: string;
}

interface TabLook {
  /** The names of the other channels step back. */
  quiet?: boolean;
  active: (colours: Colours) => ViewStyle;
  activeText?: (colours: Colours) => TextStyle;
}

const underlined: TabLook = {
  quiet: true,
  active: ({ buttonColor }) => ({ borderBottomWidth: 3, borderBottomColor: buttonColor, borderRadius: 0 }),
};
const filled = (box: ViewStyle): TabLook => ({
  quiet: true,
  active: ({ buttonColor }) => ({ backgroundColor: buttonColor, ...box }),
  activeText: ({ buttonColor, textColor }) => ({ color: readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) }),
});
const plain: TabLook = { quiet: true, active: () => ({ borderRadius: 50, zIndex: 1 }) };

/** How the chosen channel stands out, by the theme's `mobileTabs` or `webTabs`. Any other number is plain. */
const LOOKS: TabLook[] = [
  underlined,
  {
    ...filled({ borderRadius: 80, minWidth: 60, justifyContent: 'center' }),
    activeText: ({ buttonColor, textColor }) => ({ fontSize: 15, color: readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) }),
  },
  underlined,
  filled({ borderRadius: 7 }),
  filled({ borderRadius: 50, alignItems: 'center', justifyContent: 'center' }),
  plain,
  { active: () => ({}), activeText: ({ backgroundColor, primaryColor }) => ({ color: accentOn(backgroundColor, primaryColor) }) },
];

export const CREATOR_LOOK = 6;

/** Texts are no numbers here: "1" is plain. */
export const tabLook = (look: unknown): TabLook => (typeof look === 'number' && LOOKS[look]) || plain;
