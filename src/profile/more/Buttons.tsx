import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useOffers } from '../../choices/useChoice';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { useColorPalette, useConfiguration, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { appVersion } from '../../platform/appVersion';
import { open, useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { resetLastTempUrls } from '../../services/store/resetLastTempUrls';
import { BaseButton } from './BaseButton';
import { moreEntries, type MoreEntry } from './moreEntries';

interface Props {
  openLogoutDialog: () => void;
  /** Signed in by the page that the app lies in. */
  inIframe: boolean;
}

export function Buttons({ openLogoutDialog, inIframe }: Props) {
  const session = useDataContext(({ isUserAuthorized, restrictionEnabled, user }) => ({
    isUserAuthorized,
    restrictionEnabled,
    userId: user?._id,
  }));
  const offered = { cityAvailable: useOffers('cities'), languageAvailable: useOffers('languages') };
  const theme = useThemeConfig();
  const configuration = useConfiguration() ?? {};
  const navigation = useAppNavigation();

  const press = ({ opens }: MoreEntry) => {
    if (opens === 'logout') openLogoutDialog();
    else if (opens === 'cities') DataContext.get().setOpenCity(true);
    // Whoever asks for the sign-in here wants no page of an earlier visit after it.
    else if (opens === 'login') void resetLastTempUrls().then(() => navigation.navigate(RouteNames.LOGIN));
    else open(navigation, opens);
  };

  const entries = moreEntries({ theme, configuration, ...session, ...offered, inIframe, isPhone: !PlatformUtility.isWeb() });
  return (
    <View style={styles.list}>
      {entries.map((entry) => (
        <BaseButton key={entry.icon} icon={entry.icon} title={entry.title} onPress={() => press(entry)} />
      ))}
      <Version />
    </View>
  );
}

function Version() {
  const { iconColor } = useColorPalette();
  if (PlatformUtility.isWeb()) return null;
  const build = `2.0.${appVersion.build}`;
  return (
    <View accessible accessibilityLabel="App Version" accessibilityValue={{ text: build }} style={styles.version}>
      <Text style={{ color: iconColor, fontSize: 16, textAlign: 'center' }}>
        {PlatformUtility.isIOS() ? appVersion.version : build}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: 12, paddingVertical: 12 },
  version: { marginVertical: 4 },
});
