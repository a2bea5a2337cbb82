import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Icon } from '../component/UI/icon/Icon';
import { ConfirmModal } from '../component/UI/modal/ConfirmModal';
import { FormScroll } from '../component/UI/page/FormScroll';
import { Spinner } from '../component/UI/spinner/Spinner';
import { useDataContext } from '../core/context/DataContext';
import { useIsDesktop } from '../core/form';
import { useColorPalette, useIconText } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { storedUser } from '../services/store/session';
import { deleteAccount } from './editor/deleteAccount';
import { ProfileForm } from './editor/ProfileForm';
import { ProfilePicture } from './editor/ProfilePicture';

/** Each visit begins with what is stored, and nobody stays here signed out. */
function useVisits(): number {
  const navigation = useAppNavigation();
  const isSignedIn = useDataContext(({ isUserAuthorized }) => isUserAuthorized);
  const [visit, setVisit] = useState(0);
  useEffect(() => navigation.addListener('focus', () => setVisit((count) => count + 1)), [navigation]);
  useEffect(() => {
    if (isSignedIn) return;
    // The context learns of a stored session a moment after the start.
    void storedUser().then((user) => {
      if (!user && navigation.isFocused()) navigation.replace(RouteNames.LOGIN);
    });
  }, [isSignedIn, navigation, visit]);
  return visit;
}

/** The viewer's name, number, address, birthday and picture, and the end of the account. */
export default function MyProfileScreen() {
  const navigation = useAppNavigation();
  const user = useDataContext((data) => data.user);
  const title = useIconText('profile');
  const { iconColor } = useColorPalette();
  const visit = useVisits();
  const [asksToDelete, setAsksToDelete] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);
  const isDesktop = useIsDesktop();

  return (
    <LinearGradientWidget>
      {!isDesktop && <ScreenHeader title={title} showDeleteIcon={Boolean(user)} iconOnPress={() => setAsksToDelete(true)} />}
      {user ? (
        <FormScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
          <View style={isDesktop ? styles.card : styles.column}>
            {isDesktop && (
              <View style={styles.head}>
                <View style={styles.back}>
                  <Icon iconType="SimpleLineIcons" iconName="arrow-left" size={18} color="#ffffff" accessibilityLabel="Back" onPress={() => NavigationUtility.goBack(navigation)} />
                </View>
                <Text bold accessibilityRole="header" style={styles.title}>
                  {title}
                </Text>
                <Icon iconType="AntDesign" iconName="delete" size={20} color={iconColor} accessibilityLabel="Delete account" onPress={() => setAsksToDelete(true)} />
              </View>
            )}
            <ProfilePicture />
            <ProfileForm key={`${user._id} ${visit}`} user={user} />
          </View>
        </FormScroll>
      ) : (
        <Spinner visible />
      )}
      <ConfirmModal
        titleAlias="deleteAccountMsg"
        title="Delete Account?"
        message="Do you wish to delete your account?"
        visible={asksToDelete}
        onClose={() => setAsksToDelete(false)}
        onConfirm={async () => {
          setIsDeleting(true);
          await deleteAccount();
          setIsDeleting(false);
        }}
      />
      {isDeleting && (
        <View style={styles.cover}>
          <Spinner visible />
        </View>
      )}
    </LinearGradientWidget>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 32 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  column: { width: '100%', maxWidth: 560, alignSelf: 'center', padding: 16, gap: 24 },
  card: {
    width: 760,
    maxWidth: '92%',
    alignSelf: 'center',
    marginTop: 32,
    padding: 32,
    gap: 24,
    borderRadius: 16,
    backgroundColor: 'rgba(128,128,128,0.12)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  back: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.6)' },
  title: { flex: 1, fontSize: 24 },
});
