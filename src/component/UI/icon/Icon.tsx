import { Text, type ColorValue, type StyleProp, type TextProps, type ViewStyle } from 'react-native';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Touchable } from '../Touchable';
import { currentGlyph } from './currentGlyph';
import { ICON_NAME_MAPS, type IconName } from './ICON_NAME_MAPS';
import { iconFamily } from './iconFamilies';
import { useGlyph } from './useGlyph';

export interface IconProps extends Omit<TextProps, 'children' | 'onPress'> {
  /** What the icon stands for; drawn in the theme's icon family. Counts only without `iconType`. */
  name?: IconName | (string & {});
  /** A family of the caller's own choice, and the glyph in it. */
  iconType?: number;
  iconName?: string;
  size?: number;
  color?: ColorValue;
  onPress?: () => void;
  disabled?: boolean;
}

/** "arrow-back" and "myList" as a screen reader should say them. */
const toWords = (name: string) => name.replace(/([A-Z])/g, ' $1').replace(/[-_]+/g, ' ').trim().toLowerCase();

/** An icon by its meaning or by its glyph. It keeps its place while its font loads; an unknown one stays blank. */
export function Icon({ name = '', iconType, iconName = '', size, onPress, disabled, style, ...rest }: IconProps) {
  const { icons = 0 } = useThemeConfig();
  const family = iconType ?? icons;
  const chosen = iconType == null ? (ICON_NAME_MAPS[icons]?.[name as IconName] ?? '') : iconName;
  const glyph = currentGlyph(family, chosen);
  const side = size ?? iconFamily(family).size;

  if (!onPress) return <Glyph {...rest} family={family} glyph={glyph} side={side} style={style} />;

  const label = rest.accessibilityLabel ?? toWords(name || chosen);
  return (
    <Touchable small onPress={onPress} disabled={disabled} accessibilityLabel={label} style={style as StyleProp<ViewStyle>}>
      <Glyph {...rest} accessibilityLabel={undefined} family={family} glyph={glyph} side={side} />
    </Touchable>
  );
}

/** Takes no width, yet holds the line's height. */
const NOTHING = '\u200B';

interface GlyphProps extends TextProps {
  family: number;
  glyph: string;
  side: number;
  color?: ColorValue;
}

function Glyph({ family, glyph, side, color, style, ...rest }: GlyphProps) {
  const { iconColor } = useColorPalette();
  const drawn = useGlyph(family, glyph);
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
