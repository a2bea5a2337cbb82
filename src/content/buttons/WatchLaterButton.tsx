import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { useButtonPaint } from '../../component/UI/button/useButtonPaint';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { BaseButton, switchState, type ButtonConfig } from '../../reactions/BaseButton';
import { useWatchLaterToggle } from '../../reactions/useWatchLaterToggle';
import { RouteNames } from '../../routes/RouteNames';
import { ButtonLabel } from './PlayButton';

interface Props extends ButtonConfig {
  /** What the page was opened with: a guest who signs in from here comes back to it. */
  routeParams?: object;
  /** The look of the page's main buttons. */
  regular?: boolean;
  /** A look with words, which name the button. */
  customWatchLaterButton?: (isAdded: boolean) => ReactNode;
  iconColor?: string;
  /** The list's name stands beside the glyph. */
  web?: boolean;
  textStyles?: StyleProp<TextStyle>;
}

/** Keeps the item in the viewer's own list, or takes it out. */
export function WatchLaterButton(props: Props) {
  const { content, contentId, routeParams, regular, customWatchLaterButton, iconColor, web, textStyles } = props;
  const [isAdded, press] = useWatchLaterToggle(contentId, content, { name: RouteNames.CONTENT, params: routeParams });
  const title = useThemeConfig().iconText.myList || 'My List';
  const { iconColor: usual } = useColorPalette();
  const { color } = useButtonPaint();

  const glyph = { iconType: 'MaterialIcons', iconName: isAdded ? 'check' : 'add' } as const;
  const says = { ...switchState(isAdded), onPress: press };
  if (regular) {
    return (
      <Button
        {...says}
        accessibilityLabel={title}
        title={
          <ButtonLabel text={title} color={color}>
            <Icon {...glyph} size={30} color={color} />
          </ButtonLabel>
        }
      />
    );
  }
  if (customWatchLaterButton) {
    return (
      <Touchable {...says} pressedOpacity={1}>
        {customWatchLaterButton(isAdded)}
      </Touchable>
    );
  }
  return (
    <BaseButton {...props} title={title} isOn={isAdded} glyph={{ ...glyph, color: iconColor || usual }} onPress={press}>
      {web && <Text style={textStyles}>{title}</Text>}
    </BaseButton>
  );
}
