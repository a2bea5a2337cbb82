/*
 * Offers an item's trailer in one of three looks: a bordered square, a main button of the page, or
 * the usual reaction button. All three share one press, which sets the pose and then opens the
 * player, and one title, which the square uses only as its accessibility label.
 */
import { StyleSheet } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { hasTrailer } from '../../playback/hosted/embedAddress';
import { pose } from '../../playback/usePose';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { useAppNavigation } from '../../routes/navigation';
import { ButtonLabel } from './PlayButton';

interface Props extends ButtonConfig {
  /** A small square, for the corner of a picture. */
  squircle?: boolean;
  /** The look of the page's main buttons. */
  inline?: boolean;
}

const GLYPH = { iconType: 'Ionicons', iconName: 'videocam' } as const;

/** Plays the item's trailer. An item without one has no such button. */
export function TrailerButton(props: Props) {
  const { content, contentId, squircle, inline } = props;
  const navigation = useAppNavigation();
  // An empty alias falls back to the word too, as || is used and not ??.
  const title = useThemeConfig().alias.trailer || 'Trailer';
  const { textColor, iconColor } = useColorPalette();
  // The square is also left out without a contentId; the other two looks are drawn even then.
  if (!content || !hasTrailer(content) || (squircle && !contentId)) return null;

  const navigateToPlayer = () => {
    pose.lieDown();
    NavigationUtility.navigateToPlayer(navigation, contentId, ContentUtility.getContentUrlTitle(content), true);
  };

  // Checked first, so the square wins when both squircle and inline are set.
  if (squircle) {
    return (
      <Touchable accessibilityLabel={title} onPress={navigateToPlayer} style={[styles.square, { borderColor: textColor }]}>
        <Icon {...GLYPH} size={24} color={iconColor} />
      </Touchable>
    );
  }
  // Takes the text colour for glyph and word alike, where the square keeps the icon colour for its
  // glyph.
  if (inline) {
    return (
      <Button
        quiet
        accessibilityLabel={title}
        onPress={navigateToPlayer}
        title={
          <ButtonLabel text={title} color={textColor}>
            <Icon {...GLYPH} size={24} color={textColor} />
          </ButtonLabel>
        }
      />
    );
  }
  // Here the glyph goes without a size, which is left to BaseButton; the looks above ask for 24.
  return <BaseButton {...props} title={title} glyph={GLYPH} onPress={navigateToPlayer} />;
}

const styles = StyleSheet.create({
  square: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 4 },
});
