import type { TextStyle, ViewStyle } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';

interface Colours {
  buttonColor: string;
  primaryColor: string;
  textColor: string;
}

interface TabLook {
  inactive: ViewStyle;
  active: (colours: Colours) => ViewStyle;
  activeText?: (colours: Colours) => TextStyle;
}

const DIMMED: ViewStyle = { opacity: 0.5 };

const underlined: TabLook = {
  inactive: DIMMED,
  active: ({ buttonColor }) => ({ borderBottomWidth: 3, borderBottomColor: buttonColor, borderRadius: 0 }),
};
const filled = (box: ViewStyle): TabLook => ({
  inactive: DIMMED,
  active: ({ buttonColor }) => ({ backgroundColor: buttonColor, ...box }),
  activeText: ({ buttonColor, textColor }) => ({ color: readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) }),
});
const plain: TabLook = { inactive: DIMMED, active: () => ({ borderRadius: 50, zIndex: 1 }) };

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
  {
    inactive: { borderRadius: 0 },
    active: () => ({ borderRadius: 0 }),
    activeText: ({ primaryColor }) => ({ color: primaryColor }),
  },
];

export const CREATOR_LOOK = 6;

/** Texts are no numbers here: "1" is plain. */
export const tabLook = (look: unknown): TabLook => (typeof look === 'number' && LOOKS[look]) || plain;
