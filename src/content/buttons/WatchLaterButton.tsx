import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Toast } from '../../base/Toast';
import { Button, Icon, Text } from '../../component/UI';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { requireUser } from '../../core/hooks/requireUser';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useOptimisticToggle } from '../../core/hooks/useOptimisticToggle';
import { useWatchLater } from '../../core/lists/WatchLaterContext';
import { decodeContentId } from '../../core/utilities/contentKey';
import { getSeries } from '../../core/utilities/contentLoading';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { BaseButton, switchState, type ButtonConfig } from './BaseButton';
import { ButtonLabel } from './PlayButton';

interface Props extends ButtonConfig {
  /** What the page was opened with: a guest who signs in from here comes back to it. */
  routeParams?: object;
  /** The look of the page's main buttons. */
  regular?: boolean;
  customWatchLaterButton?: (isAdded: boolean) => ReactNode;
  iconColor?: string;
  /** The list's name stands beside the glyph. */
  web?: boolean;
  textStyles?: StyleProp<TextStyle>;
}

/** Keeps the item in the viewer's own list, or takes it out. */
export function WatchLaterButton(props: Props) {
  const { content, contentId, routeParams, regular, customWatchLaterButton, iconColor, web, textStyles } = props;
  const { addToWatchLater, removeFromWatchLater } = useWatchLater((list) => ({
    addToWatchLater: list.addToWatchLater,
    removeFromWatchLater: list.removeFromWatchLater,
  }));
  const isListed = useWatchLater((list) => Boolean(content && list.alreadyInWatchLater(content)));
  const title = useThemeConfig().iconText.myList || 'My List';
  const palette = useColorPalette();

  const [isAdded, toggle] = useOptimisticToggle(content?.isAddedToWatchLater ?? isListed, async (wanted) => {
    const entry = await listEntry(contentId, content!);
    const happened = entry && (wanted ? await addToWatchLater(entry) : await removeFromWatchLater(entry));
    if (!happened) Toast.showWarning('Something went wrong. Try again.');
    return Boolean(happened);
  });

  const press = () => {
    if (!content) return;
    if (content.live) DataContext.get().showToaster("Live Streaming Can't be added to Watch Later");
    else if (requireUser({ returnTo: { name: RouteNames.CONTENT, params: routeParams } })) void toggle();
  };

  const glyph = { iconType: 9, iconName: isAdded ? 'check' : 'add' };
  const says = { accessibilityLabel: title, ...switchState(isAdded), onPress: press };
  if (regular) {
    const color = palette.buttonTextColor || palette.iconColor;
    return (
      <Button
        {...says}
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
    <BaseButton {...props} title={title} isOn={isAdded} glyph={{ ...glyph, color: iconColor || palette.iconColor }} onPress={press}>
      {web && <Text style={textStyles}>{title}</Text>}
    </BaseButton>
  );
}

/** The list keeps a series as the series service knows it. */
async function listEntry(key: string, content: ContentRecord): Promise<ContentRecord | undefined> {
  const { contentType, contentId } = decodeContentId(key);
  return contentType === 'series' && contentId ? getSeries(contentId) : content;
}
