import { type ColorValue, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { formStyles, useIsDesktop } from '../../../core/form';
import { useColorPalette, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { TextUtility } from '../../../core/text/TextUtility';
import { NavigationUtility } from '../../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../../routes/navigation';
import { Icon } from '../icon/Icon';
import { Touchable } from '../Touchable';

const useHeaderStyles = formStyles((isDesktop) => ({
  titleContainer: { flexDirection: 'row', marginLeft: 1, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, justifyContent: 'center', padding: isDesktop ? 10 : 0 },
  titleText: { textTransform: 'capitalize', padding: 4 },
  backArrow: { padding: 10, marginTop: PlatformUtility.isIOS() ? 4 : 1 },
}));

export interface ScreenHeaderProps {
  title?: string;
  visible?: boolean;
  /** Replaces the way back. */
  onGoBack?: () => void;
  /** Colour of the arrow and the title. */
  customColor?: string;
  profileHeader?: boolean;
  /** Asks for the button to the customer's own profile page; the theme must have one. */
  thirdPartyProfileUpdate?: boolean;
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
  customColor,
  profileHeader,
  thirdPartyProfileUpdate,
  showDeleteIcon,
  showHelpIcon,
  iconOnPress,
}: ScreenHeaderProps) {
  const headerStyles = useHeaderStyles();
  const navigation = useAppNavigation();
  const { bgGradient, playlistConfiguration, sso, transparentStatusBar } = useThemeConfig();
  const { backgroundColor, iconColor } = useColorPalette();
  const isDesktop = useIsDesktop();
  if (!visible) return null;

  const colour = customColor || iconColor;
  const profilePage = thirdPartyProfileUpdate && sso?.thirdPartyProfileUpdate && sso.thirdPartyProfileURL;
  // The screen's own gradient shows through.
  const ground = bgGradient && bgGradient.length > 4 ? 'transparent' : backgroundColor;
  return (
    // The root keeps clear of the system's edges, unless the theme draws under the status bar.
    <SafeAreaView edges={PlatformUtility.isIOS() && transparentStatusBar ? ['top'] : []}>
      <View style={[headerStyles.titleContainer, { backgroundColor: ground }]}>
        {!isDesktop && (
          <Touchable
            accessibilityLabel="Go back"
            onPress={onGoBack ?? (() => NavigationUtility.goBack(navigation))}
            style={headerStyles.backArrow}
          >
            <Icon iconType="Ionicons" iconName="arrow-back" size={32} color={colour} />
          </Touchable>
        )}
        <View style={headerStyles.title}>
          <Text
            bold
            accessibilityRole={title ? 'header' : undefined}
            numberOfLines={2}
            selectable={false}
            style={[
              headerStyles.titleText,
              styles.title,
              {
                color: playlistConfiguration?.titleTextColor || colour,
                marginLeft: isDesktop && profileHeader ? -8 : 0,
                fontSize: PlatformUtility.select(TextUtility.getFontSize(playlistConfiguration)),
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
    </SafeAreaView>
  );
}

interface HeaderButtonProps {
  label: string;
  glyph: string;
  color: ColorValue;
  onPress?: () => void;
}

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

// A browser would show the top of the line that was cut inside a padding.
const styles = StyleSheet.create({ title: { paddingVertical: 0, marginVertical: 4 } });
