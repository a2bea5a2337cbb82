import type { TextStyle } from 'react-native';
import { pickVariant } from '../../../base/pickVariant';
import type { ColorPalette } from '../../../core/context/dataStore';

interface Field {
  palette: ColorPalette;
  focused: boolean;
  /** A field that only shows the account's email or phone. */
  fixedAccount: boolean;
}

export interface InputLook {
  style(field: Field): TextStyle;
  /** Set after the caller's own style, which it overrules. */
  ground?(field: Field): TextStyle;
  /** Draws its focus, and so keeps the focus handlers to itself. */
  showsFocus?: boolean;
  /** The field gives up the focus when it is submitted, whatever its caller says. */
  leavesOnSubmit?: boolean;
}

const veil = ({ palette }: Field) => `${palette.textColor}20`;

/** The theme's `inputBoxStyle` is an index into this list. */
export const INPUT_LOOKS: [InputLook, ...InputLook[]] = [
  {
    style: ({ palette, fixedAccount }) => ({
      borderBottomWidth: fixedAccount ? 0 : 2,
      borderBottomColor: palette.buttonColor,
    }),
    ground: (field) => ({ backgroundColor: veil(field) }),
  },
  { style: ({ palette }) => ({ borderWidth: 2, borderColor: palette.primaryColor, borderRadius: 10 }) },
  {
    style: ({ palette, fixedAccount }) => ({
      borderBottomWidth: fixedAccount ? 0 : 1,
      borderBottomColor: palette.iconColor,
    }),
    ground: (field) => ({ backgroundColor: veil(field) }),
  },
  {
    style: ({ palette }) => ({
      backgroundColor: palette.buttonColor,
      borderRadius: 25,
      borderBottomWidth: 3,
      borderBottomColor: 'black',
    }),
    leavesOnSubmit: true,
  },
  { style: ({ palette }) => ({ backgroundColor: palette.primaryColor, borderRadius: 12 }) },
  {
    style: (field) => ({
      borderRadius: 4,
      borderWidth: 1,
      borderColor: 'grey',
      backgroundColor: field.focused ? field.palette.buttonColor : veil(field),
    }),
    showsFocus: true,
  },
  {
    style: (field) => ({
      borderRadius: 4,
      borderWidth: 3,
      borderColor: field.focused ? field.palette.buttonColor : 'transparent',
      // Without it, nobody would see a field before they press it.
      backgroundColor: veil(field),
    }),
    showsFocus: true,
  },
];

/** What stands under the words of a field that nobody is in: its own fill or, where that lets the page through, the page. */
export function fieldGround(palette: ColorPalette, inputBoxStyle: number | undefined): string {
  const look = pickVariant(INPUT_LOOKS, inputBoxStyle, INPUT_LOOKS[0]);
  const fill = String(look.style({ palette, focused: false, fixedAccount: false }).backgroundColor);
  return /^#.{6}$/.test(fill) ? fill : palette.backgroundColor;
}
