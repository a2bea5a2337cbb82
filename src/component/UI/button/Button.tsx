/*
 * Draws a button in one of four ways: as a bare label, an outline, or a pressable area inside a
 * radial or a linear gradient. The outer component only splits off the bare label; the shaped one
 * asks `useThemeConfig` and `useButtonPaint` for shape and colours and picks among the rest.
 * Whatever it doesn't use itself travels on to `Touchable`, so presses, `disabled` and
 * accessibility props work alike in each form.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { pickVariant } from '../../../base/pickVariant';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { LinearGradientDirection } from '../gradient/LinearGradientDirection';
import { RadialGradientButton } from '../gradient/RadialGradientButton';
import { Icon } from '../icon/Icon';
import type { IconName } from '../icon/ICON_NAME_MAPS';
import { Touchable, type TouchableProps } from '../Touchable';
import { useButtonPaint } from './useButtonPaint';

export interface ButtonProps extends Omit<TouchableProps, 'children'> {
  /** The label, or what is drawn in its place: in the colour of `useButtonPaint`. */
  title?: ReactNode;
  /** "text" draws a bare label; "disabled" dims the button, `disabled` stops its presses. */
  type?: 'text' | 'disabled' | (string & {});
  /**
   * With an icon the label stands left-aligned beside it, and the content page's corner placing
   * doesn't apply.
   */
  icon?: IconName | (string & {});
  /**
   * Left out, it is 16, or 18 beside an icon.
   */
  titleSize?: number;
  /** An outline, for the lesser of two answers. */
  wired?: boolean;
  /** The theme's paint laid on thinly: for a list of buttons, and beside the one that matters. */
  quiet?: boolean;
  /**
   * 55 if left out. A look with `fixedHeight` ignores it.
   */
  height?: number;
  /**
   * Reaches the "text" button only, and there only a title that isn't an element.
   */
  textStyle?: StyleProp<TextStyle>;
  /** The content page's play button, which one of its layouts draws smaller. */
  onContentPage?: boolean;
  /** Only the "text" button takes it: the theme decides about the others. */
  style?: StyleProp<ViewStyle>;
}

/** The one action button of the app, in the theme's shape and paint. */
export function Button({ title, type, textStyle, style, ...rest }: ButtonProps) {
  // `style` and `textStyle` end here for a shaped button. Dimming is looks alone: `disabled` is
  // still in `rest`.
  if (type !== 'text') return <ShapedButton {...rest} title={title} dimmed={type === 'disabled'} />;
  return (
    <Touchable {...rest} small style={style}>
      {isValidElement(title) ? (
        title
      ) : (
        <Text bold style={[{ padding: 0 }, textStyle]}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

type ShapedProps = Omit<ButtonProps, 'type' | 'textStyle' | 'style'> & { dimmed: boolean };

function ShapedButton({ title, icon, titleSize, wired, height = 55, onContentPage, quiet, dimmed, ...rest }: ShapedProps) {
  const { btnConfig, playerPage } = useThemeConfig();
  const { buttonColor, textColor } = useColorPalette();
  // Asked before the branches below, since hooks have to run in the same order at each render,
  // also for an outline that uses only `look`.
  const { look, radial, colours, hasFill, color, edge } = useButtonPaint(quiet);

  if (wired) {
    // A height of 40 stays 40 in the pill but becomes 55 in the rim look. The appended 73 is the
    // alpha pair of an eight-digit hex colour, 115 of 255 or about 45%, so `textColor` has to be
    // in six-digit hex.
    const outline = { height: look.fixedHeight ? 55 : height, borderRadius: look.radius, borderColor: `${textColor}73` };
    return (
      <Touchable {...rest} style={[styles.outline, outline, dimmed && { opacity: 0.5 }]}>
        {icon ? (
          <IconLabel icon={icon} title={title} size={titleSize} color={textColor} />
        ) : (
          <Label title={title} size={titleSize} color={textColor} />
        )}
      </Touchable>
    );
  }

  // The inner part, shared by both gradients. Its margin of 2 leaves the gradient visible around a
  // flat fill, which is why the filled look rounds it by 10 inside an outer 11. A quiet button has
  // no such fill, and the gradient shows through the whole of it.
  const press = (
    <Touchable
      {...rest}
      style={[
        styles.press,
        { borderRadius: look.filled ? 10 : look.radius },
        !radial && styles.inset,
        hasFill && { backgroundColor: buttonColor },
        look.filled && radial && { height: 50 },
      ]}
    >
      {icon ? (
        <IconLabel icon={icon} title={title} size={titleSize} color={color} />
      ) : (
        <Label title={title} size={titleSize} color={color} style={onContentPage && playerPage === 2 && styles.corner} />
      )}
    </Touchable>
  );

  if (radial) {
    return (
      <RadialGradientButton colorList={colours} radius={look.radialRadius}>
        {press}
      </RadialGradientButton>
    );
  }
  // A direction that the list doesn't have falls back to entry 3. The cast below only satisfies
  // the gradient's type; the list may hold more than two colours.
  const { start, end } = pickVariant(LinearGradientDirection, btnConfig.direction, LinearGradientDirection[3]);
  return (
    <LinearGradient
      colors={colours as [string, string]}
      start={start}
      end={end}
      style={[styles.box, { height: look.fixedHeight ? 55 : height, borderRadius: look.radius }, edge, { opacity: dimmed ? 0.5 : 1 }]}
    >
      {press}
    </LinearGradient>
  );
}

interface LabelProps {
  title: ReactNode;
  size?: number;
  color: string;
  style?: StyleProp<TextStyle>;
}

/**
 * An element is returned untouched, without size or colour, so whoever passes one has to colour it
 * to suit the paint.
 */
function Label({ title, size = 16, color, style }: LabelProps) {
  if (!title || isValidElement(title)) return title;
  return (
    <Text numberOfLines={2} style={[styles.label, { color, fontSize: size }, style]}>
      {title}
    </Text>
  );
}

/**
 * The two columns share the width 2 to 8. Margins of 10 and -16 let the label's column begin 6
 * points inside the icon's.
 */
function IconLabel({ icon, title, size = 18, color }: LabelProps & { icon: string }) {
  return (
    <View style={styles.iconRow}>
      <View style={styles.icon}>
        <Icon name={icon} size={24} color={color} style={{ padding: 8 }} />
      </View>
      <View style={styles.iconLabel}>
        <Label title={title} size={size} color={color} style={{ textAlign: 'left', paddingRight: 18 }} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', justifyContent: 'center', backgroundColor: 'transparent' },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', margin: 2, height: 55 },
  // As wide a rim all round, where the look has one.
  inset: { alignSelf: 'stretch' },
  outline: { width: '100%', alignItems: 'center', justifyContent: 'center', borderWidth: 1 },
  label: { textAlign: 'center' },
  corner: { position: 'absolute', top: 8, left: 4 },
  iconRow: { flex: 1, flexDirection: 'row', height: '100%' },
  icon: { flex: 2, alignItems: 'center', justifyContent: 'center', marginRight: 10 },
  iconLabel: { flex: 8, justifyContent: 'center', marginLeft: -16 },
});
