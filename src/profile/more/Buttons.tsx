import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { RouteNames } from '../../base/RouteNames';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { useColorPalette, useConfiguration, useNavigate, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { appVersion } from '../../platform/appVersion';
import { NativeStorage } from '../../services/store/NativeStorage';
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
  const offered = useOffered();
  const theme = useThemeConfig();
  const configuration = useConfiguration() ?? {};
  const navigate = useNavigate();

  const press = ({ opens }: MoreEntry) => {
    if (opens === 'logout') openLogoutDialog();
    else if (opens === 'cities') DataContext.get().setOpenCity(true);
    // Whoever asks for the sign-in here wants no page of an earlier visit after it.
    else if (opens === 'login') void resetLastTempUrls().then(() => navigate(RouteNames.LOGIN));
    else navigate(opens.route, opens.params);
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

/** Whether there are cities and languages to choose from, as the screens that asked for them noted. */
function useOffered() {
  const [offered, setOffered] = useState({ cityAvailable: false, languageAvailable: false });
  useEffect(() => {
    void NativeStorage.getItems(['cityAvailable', 'languageAvailable']).then(([city, language]) =>
      setOffered({ cityAvailable: city === true, languageAvailable: language === true }),
    );
  }, []);
  return offered;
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
  // The tab bar lies over the end of the page.
  list: { width: '100%', maxWidth: 640, alignSelf: 'center', paddingHorizontal: 12, paddingTop: 12, paddingBottom: PlatformUtility.isWeb() ? 52 : 100 },
  version: { marginVertical: 4 },
});
