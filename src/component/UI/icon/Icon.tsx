import { Text, type ColorValue, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { useIconColour, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { ICON_FAMILIES, type IconFamily } from '../../../platform/iconFonts';
import { Touchable } from '../Touchable';
import type { IconName } from './ICON_NAME_MAPS';
import { useGlyph } from './useGlyph';

export interface IconProps extends Omit<TextProps, 'children' | 'onPress'> {
  /** What the icon stands for. Counts only without `iconName`. */
  name?: IconName | (string & {});
  /** A family of the caller's own choice, in place of the theme's, and the glyph in it. */
  iconType?: IconFamily;
  iconName?: string;
  size?: number;
  color?: ColorValue;
  onPress?: () => void;
  disabled?: boolean;
}

/** "arrow-back" and "myList" as a screen reader should say them. */
const toWords = (name: string) =>
  name
    .replace(/([A-Z])/g, ' $1')
    .replace(/[-_]+/g, ' ')
    .trim()
    .toLowerCase();

/** The size of an icon whose caller gives none. */
const SIZES: Record<IconFamily, number> = {
  FontAwesome: 20,
  FontAwesome5: 20,
  Ionicons: 21,
  MaterialCommunityIcons: 23,
  AntDesign: 21,
  Entypo: 26,
  EvilIcons: 26,
  Feather: 21,
  Fontisto: 19,
  MaterialIcons: 25,
  Octicons: 20,
  SimpleLineIcons: 19,
  Zocial: 17,
};

/** An icon by its meaning or by its glyph. It keeps its place while its font loads; an unknown one stays blank. */
export function Icon({ name = '', iconType, iconName = '', size, onPress, disabled, style, ...rest }: IconProps) {
  const { icons = 0 } = useThemeConfig();
  const known = iconType ?? ICON_FAMILIES[icons];
  const family = known ?? 'FontAwesome';
  const sign = { family, name, iconName: iconType == null ? '' : iconName };
  const side = size ?? (known ? SIZES[known] : 22);

  if (!onPress) return <Glyph {...rest} {...sign} side={side} style={style} />;

  const label = rest.accessibilityLabel ?? toWords(name || iconName);
  return (
    <Touchable small onPress={onPress} disabled={disabled} accessibilityLabel={label} style={style as StyleProp<ViewStyle>}>
      <Glyph {...rest} accessibilityLabel={undefined} {...sign} side={side} />
    </Touchable>
  );
}

/** Takes no width, yet holds the line's height. */
const NOTHING = '\u200B';

interface GlyphProps extends TextProps {
  family: IconFamily;
  name: string;
  iconName: string;
  side: number;
  color?: ColorValue;
}

function Glyph({ family, name, iconName, side, color, style, ...rest }: GlyphProps) {
  const iconColor = useIconColour();
  const drawn = useGlyph(family, name, iconName);
  return (
    <Text
      aria-hidden={!rest.accessibilityLabel}
      selectable={false}
      allowFontScaling={false}
      {...rest}
      style={[
        { minWidth: side, lineHeight: side, fontSize: side, textAlign: 'center' },
        { color: color ?? iconColor, fontFamily: drawn?.fontFamily },
        style,
      ]}
    >
      {drawn?.character ?? NOTHING}
    </Text>
  );
}
