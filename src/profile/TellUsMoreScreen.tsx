/*
 * Asks for a first and a last name, joins them into one and stores it before the viewer may go on.
 * The typed names live in a draft, which is forgotten after a successful save, so a failed one can
 * be repeated without typing again. The back key does not leave the screen: it opens the same
 * question as the button for logging out. A yes there signs out first and resets to home
 * afterwards.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../base/Toast';
import { Button } from '../component/UI/button/Button';
import { FieldError } from '../component/UI/input/FieldError';
import { Input } from '../component/UI/input/Input';
import { FormScroll } from '../component/UI/page/FormScroll';
import { ActionSheet } from '../component/UI/sheet/ActionSheet';
import { DataContext } from '../core/context/DataContext';
import { resetTo } from '../core/context/resetTo';
import { useDraft } from '../core/hooks/useDraft';
import { useHideBottomBar, useHideStatusBar, useTextStyles } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { backKey } from '../platform/backKey';
import { Form, onReturn } from '../platform/form';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { SDKFactory } from '../services/SDKFactory';
import { logout } from '../services/session/signOut';
import { useOwner } from './useOwner';

/** Asks a new viewer for a name. The only other way out is signing out. */
export default function TellUsMoreScreen() {
  const navigation = useAppNavigation();
  const owner = useOwner();
  const quiet = useTextStyles('normal', true);
  const [names, setNames, forgetNames] = useDraft('own name', { first: '', last: '' });
  const [isMissing, setIsMissing] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const [asksToLeave, setAsksToLeave] = useState(false);
  useHideBottomBar();
  useHideStatusBar();

  // The listener hears the key even while another screen lies on top, hence the question about
  // focus. False leaves the key to others, and true says that it has been dealt with here. What
  // listen returns is handed to React, which calls it when the screen goes.
  useEffect(
    () =>
      backKey.listen(() => {
        if (!navigation.isFocused()) return false;
        setAsksToLeave(true);
        return true;
      }),
    [navigation],
  );

  const save = async () => {
    // The disabled button is not enough: the return key and the form's submit call this too, and
    // would send the name a second time.
    if (isBusy) return;
    // Many people have one name only, and it may be short.
    const name = [names.first, names.last]
      .map((part) => part.trim())
      .filter(Boolean)
      .join(' ');
    // " Asha " with an empty last name gives "Asha", and "Asha" with "Rao" gives "Asha Rao".
    // Spaces alone give an empty string, which shows the message and sends nothing.
    if (!name) {
      setIsMissing(true);
      return;
    }
    setIsBusy(true);
    try {
      // The order matters. The back end takes the name first, then the user is set anew, and the
      // screen closes after both, because home sends a viewer without a name back here.
      await new SDKFactory().create('user').updateProfile({ name });
      await DataContext.get().setUser();
      Toast.showInfo('Profile Updated Successfully');
      // Reached when both calls above have succeeded. After a failure the draft keeps what was
      // typed.
      forgetNames();
      NavigationUtility.goBack(navigation);
    } catch (error) {
      // Also reached when the name was stored but setting the user failed. Saving again then sends
      // the same name once more.
      console.error('error while saving the name: ', error);
      Toast.showWarning('Something went wrong. Try again.');
    }
    // The catch lets nothing through, so this runs after success and failure alike and frees the
    // button.
    setIsBusy(false);
  };

  const leave = async () => {
    // The question closes at once, without waiting for the sign-out.
    setAsksToLeave(false);
    // Before home shows again: it would send a viewer without a name straight back here.
    await logout(true, DataContext.get());
    resetTo({ name: RouteNames.HOME });
  };

  // Called as a function, not used as a component. A component defined in here would be a new type
  // on each draw, and React would mount the input afresh, losing the focus while somebody types.
  const field = (part: keyof typeof names, placeholder: string) => (
    <Input
      placeholder={placeholder}
      accessibilityLabel={placeholder}
      autoComplete={part === 'first' ? 'given-name' : 'family-name'}
      value={names[part]}
      onChangeText={(text) => {
        // Changes one part and copies the other from the latest state, so typing a last name keeps
        // the first.
        setNames((before) => ({ ...before, [part]: text }));
        setIsMissing(false);
      }}
      onSubmitEditing={onReturn(() => void save())}
      blurOnSubmit={false}
    />
  );

  // Stands below the hooks, since an earlier return would change how many of them run from one
  // draw to the next.
  if (!owner) return null;
  return (
    <View style={styles.fill}>
      <FormScroll contentContainerStyle={styles.page}>
        <View style={styles.column}>
          <Text style={styles.eyebrow}>ALMOST THERE</Text>
          <Text bold isScreenTitle style={styles.title}>
            Tell us more about you
          </Text>
          <Form onSubmit={() => void save()}>
            {field('first', 'First Name')}
            {field('last', 'Last Name')}
          </Form>
          <FieldError text={isMissing ? 'Please enter your name.' : ''} />
          <View style={styles.half}>
            <Button title={isBusy ? 'Please wait...' : 'Save'} titleSize={20} disabled={isBusy} onPress={() => void save()} />
          </View>
          <Button type="text" title="Log Out" textStyle={{ color: quiet.color, fontSize: 16 }} onPress={() => setAsksToLeave(true)} />
        </View>
      </FormScroll>
      <ActionSheet
        visible={asksToLeave}
        label="Log Out"
        closeHandler={() => setAsksToLeave(false)}
        actionSheetBgColor="#00000080"
        actionSheetStyle={styles.sheet}
        renderItem={() => (
          <>
            <Text bold style={styles.question}>
              Are you sure you want to Log out ?
            </Text>
            <Text style={styles.note}>You will be asked to complete your profile on your next login</Text>
            <View style={styles.half}>
              <Button title="Log Out" titleSize={20} onPress={() => void leave()} />
            </View>
            <Button type="text" title="Cancel" textStyle={styles.cancel} onPress={() => setAsksToLeave(false)} />
          </>
        )}
      />
    </View>
  );
}

/**
 * The buttons take half the width within limits. On a screen 320 wide the padding leaves 288, half
 * of that is 144, and the minimum lifts it to 180; in the full column of 420 it is 210. The sheet
 * has its own dark ground, so the texts on it have fixed light colours.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', padding: 16 },
  column: { width: '100%', maxWidth: 420, alignItems: 'center', gap: 16 },
  eyebrow: { fontSize: 15, letterSpacing: 1 },
  title: { fontSize: 25, marginBottom: 8, textAlign: 'center' },
  half: { width: '50%', minWidth: 180, maxWidth: 280 },
  sheet: {
    width: '100%',
    minHeight: '25%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 24,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: 'rgba(20,20,20,0.94)',
  },
  question: { fontSize: 15, color: '#ffffff', textAlign: 'center' },
  note: { color: '#c8c8c8', textAlign: 'center' },
  cancel: { fontSize: 20, color: '#ffffff', paddingVertical: 8 },
});
