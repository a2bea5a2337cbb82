import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { HeaderBack } from '../../component/UI/header/HeaderBack';
import { Modal } from '../../component/UI/modal/Modal';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useIconText, useNavigate, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useHostSignsIn } from '../../core/hooks/useHostSignsIn';
import { Text } from '../../core/text/Text';
import { network } from '../../platform/network';
import { type Go, useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { logout } from '../../services/session/signOut';
import { Buttons } from './Buttons';

/**
 * Signs the viewer out, with or without a connection: a phone may have to change hands anywhere. They then find the
 * sign-in, or stay where the menu still offers something to choose, or nobody could sign in.
 */
async function leave(navigate: Go): Promise<void> {
  const { checkAuthStatus, miniPlayer, setIsPlaying, setMiniPlayer, showHideMiniPlayer, themeConfig } = DataContext.get();
  setMiniPlayer({ ...miniPlayer, show: false });
  showHideMiniPlayer(false);
  setIsPlaying(false);
  await logout();
  await checkAuthStatus();
  if (!themeConfig?.screens?.languages && (await network.isConnected())) navigate(RouteNames.LOGIN);
}

/** The app's menu: the viewer's own pages, the customer's pages, and the way out. */
export default function MoreScreen() {
  const insideIframe = useHostSignsIn();
  const [isLogoutDialogOpen, setLogoutDialogOpen] = useState(false);
  const [leaving, setLeaving] = useState(false);
  const title = useIconText('logout');
  const message = useAlias()('logoutPopupMsg');
  const navigate = useNavigate();

  const closeLogoutDialog = () => setLogoutDialogOpen(false);
  const confirm = async () => {
    if (leaving) return;
    setLeaving(true);
    try {
      await leave(navigate);
      closeLogoutDialog();
    } catch (error) {
      console.error('error while logging out', error);
      Toast.showWarning('Something went wrong. Try again.');
    }
    setLeaving(false);
  };

  return (
    <LinearGradientWidget>
      <BackArrow />
      {insideIframe !== undefined && (
        <ScrollView contentContainerStyle={styles.page}>
          <Buttons openLogoutDialog={() => setLogoutDialogOpen(true)} inIframe={insideIframe} />
          <Modal
            showButtons
            height={240}
            title={title}
            message={<Text style={styles.message}>{message}</Text>}
            visible={isLogoutDialogOpen}
            successHandler={confirm}
            closeHandler={closeLogoutDialog}
            onRequestClose={closeLogoutDialog}
          />
        </ScrollView>
      )}
    </LinearGradientWidget>
  );
}

/** With a see-through status bar, an iPhone's screen has no header to go back from. */
function BackArrow() {
  const navigation = useAppNavigation();
  const { transparentStatusBar } = useThemeConfig();
  if (!PlatformUtility.isIOS() || !transparentStatusBar) return null;
  return <HeaderBack onPress={() => navigation.goBack()} />;
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  message: { fontSize: 16, paddingVertical: 16 },
});
