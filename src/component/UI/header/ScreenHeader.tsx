/*
 * Draws a title bar from the theme's colours and font settings: a back arrow except on desktop,
 * the title, then up to three buttons. The profile button opens an external page, while delete and
 * help both report to the caller through `iconOnPress`. Spacing depends on the desktop form, and
 * the top inset is added here, so a screen need not add it above the bar again.
 */
import { type ColorValue, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { formStyles, measures, useIsDesktop, usePlatform } from '../../../core/form';
import { useEdges } from '../../../core/hooks/edges';
import { useColorPalette, useIconColour, useThemeConfig, useTitleColour } from '../../../core/hooks/ThemeHooks';
import { useWayBack } from '../../../core/hooks/useWayBack';
import { Text } from '../../../core/text/Text';
import { TextUtility } from '../../../core/text/TextUtility';
import { NavigationUtility } from '../../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../../routes/navigation';
import { Icon } from '../icon/Icon';
import { Touchable } from '../Touchable';
import { HeaderBack } from './HeaderBack';

/**
 * On a phone the arrow is 48 high, and with 2 of padding above and below it fills the minimum of
 * 52 exactly. On desktop no arrow is drawn, so the title takes the page's edge as its left padding
 * instead of 4.
 */
const useHeaderStyles = formStyles((isDesktop) => ({
  titleContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: isDesktop ? 64 : 52,
    // Felt by titles of two lines.
    paddingVertical: 2,
    paddingRight: measures(isDesktop).right,
  },
  // The back arrow brings its own room.
  title: { flex: 1, paddingLeft: isDesktop ? measures(isDesktop).edge : 4 },
}));

interface ScreenHeaderProps {
  title?: string;
  visible?: boolean;
  /** Replaces the way back. */
  onGoBack?: () => void;
  /** Asks for the button to the customer's own profile page; the theme must have one. */
  thirdPartyProfileUpdate?: boolean;
  /**
   * Both buttons call the same `iconOnPress` without saying which was pressed, so a screen would
   * normally show just one of them.
   */
  showDeleteIcon?: boolean;
  showHelpIcon?: boolean;
  /** A press on the delete or the help button. */
  iconOnPress?: () => void;
  /** Taken for their callers' sake: the header finds its navigation by itself and has one style. */
  navigation?: unknown;
  style?: unknown;
}

/** The title bar of most screens. */
export function ScreenHeader({
  title,
  visible = true,
  onGoBack,
  thirdPartyProfileUpdate,
  showDeleteIcon,
  showHelpIcon,
  iconOnPress,
}: ScreenHeaderProps) {
  const headerStyles = useHeaderStyles();
  const navigation = useAppNavigation();
  const { bgGradient, playlistConfiguration, sso } = useThemeConfig();
  const { top } = useEdges();
  const { backgroundColor } = useColorPalette();
  const iconColor = useIconColour();
  const isDesktop = useIsDesktop();
  const platform = usePlatform();
  const titleColour = useTitleColour('iconColor');
  // Called before the visibility check, so it runs for a hidden header too. Moving it below the
  // return would change the number of hooks between renders.
  useWayBack();
  if (!visible) return null;

  // This holds the address itself, not a flag: the caller must ask, the theme must allow it, and
  // the last operand then becomes the value that the button opens.
  const profilePage = thirdPartyProfileUpdate && sso?.thirdPartyProfileUpdate && sso.thirdPartyProfileURL;
  // The screen's own gradient shows through.
  const ground = bgGradient && bgGradient.length > 4 ? 'transparent' : backgroundColor;
  // The inset is a margin, not padding, so the bar's own colour does not reach into it.
  return (
    <View style={[headerStyles.titleContainer, { marginTop: top, backgroundColor: ground }]}>
      {!isDesktop && <HeaderBack onPress={onGoBack ?? (() => NavigationUtility.goBack(navigation))} />}
      <View style={headerStyles.title}>
        <Text
          bold
          isScreenTitle
          numberOfLines={2}
          selectable={false}
          style={[
            {
              color: titleColour,
              fontSize: platform.select(TextUtility.getFontSize(playlistConfiguration)),
              textTransform: TextUtility.getFontTransform(playlistConfiguration),
            },
          ]}
        >
          {title}
        </Text>
      </View>
      {profilePage && (
        <HeaderButton
          label="Edit profile"
          glyph="account-edit"
          color={iconColor}
          onPress={() => NavigationUtility.navigateToExternalLink(navigation, profilePage)}
        />
      )}
      {showDeleteIcon && <HeaderButton label="Delete" glyph="delete" color="red" onPress={iconOnPress} />}
      {showHelpIcon && <HeaderButton label="Help" glyph="help-circle" color={iconColor} onPress={iconOnPress} />}
    </View>
  );
}

interface HeaderButtonProps {
  label: string;
  glyph: string;
  color: ColorValue;
  /**
   * A button without a handler is still drawn, but a press has nothing to call.
   */
  onPress?: () => void;
}

/**
 * The press belongs to the `Touchable`, and `Icon` gets no `onPress`, since it would otherwise
 * wrap itself in a second one. The label goes on the `Touchable` too, which leaves the glyph
 * hidden from screen readers.
 */
function HeaderButton({ label, glyph, color, onPress }: HeaderButtonProps) {
  return (
    <Touchable
      small
      accessibilityLabel={label}
      onPress={onPress}
      style={{
        height: 50,
        width: PlatformUtility.isWeb() ? 30 : 50,
        alignItems: 'center',
        justifyContent: 'center',
      }}
    >
      <Icon iconType="MaterialCommunityIcons" iconName={glyph} size={30} color={color} />
    </Touchable>
  );
}
