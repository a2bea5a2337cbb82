/*
 * Draws the profile page: picture, form and the row that ends the account, or grey shapes until
 * the owner is known. The keys of its children decide how long their state lives: the picture's
 * lasts as long as the owner, the form's until the screen loses focus. Deleting goes from the row
 * to a question and then to a cover with a spinner over the page.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { ConfirmModal } from '../component/UI/modal/ConfirmModal';
import { FormScroll } from '../component/UI/page/FormScroll';
import { Loading } from '../component/UI/shape/Loading';
import { Shape } from '../component/UI/shape/Shape';
import { Spinner } from '../component/UI/spinner/Spinner';
import { useColumn } from '../component/UI/useColumn';
import { formStyles, measures } from '../core/form';
import { useIconText } from '../core/hooks/ThemeHooks';
import { useAppNavigation } from '../routes/navigation';
import { ActionRow } from './editor/ActionRow';
import { deleteAccount } from './editor/deleteAccount';
import { ProfileForm } from './editor/ProfileForm';
import { ProfilePicture } from './editor/ProfilePicture';
import { useOwner } from './useOwner';

/** Each visit begins with what is stored: it is another one as soon as the last has ended. */
function useVisits(): number {
  // Counts up when the screen is left rather than when it is entered, so the fresh form is already
  // in place on return. As part of the form's key, a step from "asha 0" to "asha 1" makes React
  // drop the old form with whatever was typed in it. The listener's own unsubscribe function
  // serves as the clean-up of the effect.
  const navigation = useAppNavigation();
  const [visit, setVisit] = useState(0);
  useEffect(() => navigation.addListener('blur', () => setVisit((count) => count + 1)), [navigation]);
  return visit;
}

const BIN = { iconType: 'AntDesign', iconName: 'delete' } as const;

/** The viewer's name, number, address, birthday and picture, and the end of the account. */
export default function MyProfileScreen() {
  const styles = useStyles();
  const column = useColumn();
  const visit = useVisits();
  // While this gives nobody, the shapes are drawn, so the form is not mounted without a user.
  const user = useOwner();
  const title = useIconText('profile');
  // Two separate flags: the first belongs to the question, the second to the work that follows a
  // yes.
  const [asksToDelete, setAsksToDelete] = useState(false);
  const [isDeleting, setIsDeleting] = useState(false);

  return (
    <LinearGradientWidget>
      <View style={column.content}>
        <ScreenHeader title={title} />
      </View>
      {user ? (
        <FormScroll showsVerticalScrollIndicator={false} style={column.list} contentContainerStyle={[column.content, styles.page]}>
          <View style={styles.card}>
            <ProfilePicture key={user._id} />
            <ProfileForm key={`${user._id} ${visit}`} user={user} />
            {/* In words: a bin beside the picture would seem to be the picture's. */}
            <ActionRow title="Delete account" icon={BIN} onPress={() => setAsksToDelete(true)} />
          </View>
        </FormScroll>
      ) : (
        <ProfileShapes />
      )}
      <ConfirmModal
        titleAlias="deleteAccountMsg"
        title="Delete Account?"
        message="Do you wish to delete your account?"
        visible={asksToDelete}
        onClose={() => setAsksToDelete(false)}
        onConfirm={async () => {
          // Set before the request starts, so that the cover lies over the form while the account
          // is being deleted.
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

/** The picture and the fields, before it is known whose they are. */
function ProfileShapes() {
  // Uses the same column and styles as the page itself. The radius of 60 is half of the picture's
  // 120, which makes it a circle.
  const styles = useStyles();
  const column = useColumn();
  return (
    <Loading style={[column.content, styles.shapes]}>
      <Shape style={styles.picture} />
      {[1, 2, 3, 4].map((field) => (
        <Shape key={field} style={styles.field} />
      ))}
    </Loading>
  );
}

/**
 * Built per layout: the card has its padding, corners and tint on a desktop, and on a phone just a
 * little space above. The cover fills its parent and is drawn last, which puts it on top of the
 * page.
 */
const useStyles = formStyles((isDesktop) => ({
  page: { flexGrow: 1, paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right, paddingBottom: 32 },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  card: isDesktop ? { padding: 32, borderRadius: 16, backgroundColor: 'rgba(128,128,128,0.12)' } : { paddingTop: 8 },
  shapes: { gap: 28, alignItems: 'center', paddingTop: 8, paddingHorizontal: measures(isDesktop).edge },
  picture: { width: 120, height: 120, borderRadius: 60 },
  field: { width: '100%', height: 48, borderRadius: 4 },
}));
