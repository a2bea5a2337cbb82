/*
 * Edits the viewer's profile. Changes are kept as a draft beside the stored user, and the fields
 * show the one laid over the other. Saving runs in steps: updateProfile checks the edits and the
 * connection, the modal asks for consent, and save sends the merged record, reloads the user and
 * goes to the home screen. The draft is dropped when the form unmounts while the user is still
 * authorized.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { getContrastingColor, quietOn } from '../../base/colours';
import { Toast } from '../../base/Toast';
import { Button } from '../../component/UI/button/Button';
import { EditableInputComponent } from '../../component/UI/input/EditableInputComponent';
import { FieldError } from '../../component/UI/input/FieldError';
import { ConfirmModal } from '../../component/UI/modal/ConfirmModal';
import { DataContext } from '../../core/context/DataContext';
import { person } from '../../core/context/person';
import { resetTo } from '../../core/context/resetTo';
import { formStyles } from '../../core/form';
import { useAlias, useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useDraft } from '../../core/hooks/useDraft';
import { Form } from '../../platform/form';
import { RouteNames } from '../../routes/RouteNames';
import { stay } from '../../services/base/stay';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { ActionRow } from './ActionRow';
import { BirthDateField } from './BirthDateField';
import { isOnline } from './isOnline';
import { PhoneField } from './PhoneField';
import { digitsOf, editedUser, fieldsOf, isEdited, locksOf, problemsOf, type ProfileEdits, type ProfileProblems } from './profileForm';
import { useChangePassword } from './useChangePassword';

const ONWARDS = { iconType: 'MaterialIcons', iconName: 'arrow-forward-ios' } as const;
const CONFIRM = 'Once email or phone is updated, you will not be able to change it back. Do you wish to update your profile?';

/** What can't be changed any more says so, and steps back. */
function useLocked() {
  const { backgroundColor, textColor } = useColorPalette();
  // Two hex digits of opacity are appended, 0x26 of 0xff or about 15 per cent, so the text colour
  // has to be in six-digit hex.
  const borderColor = `${textColor}26`;
  // A field's ground stands out a little from the theme's.
  const color = quietOn(getContrastingColor(backgroundColor, 30), textColor);
  // These props are spread after a field's own, so that they win over its editable and style.
  // Spread earlier, they would leave a locked field open to typing.
  return {
    editable: false,
    rightIconConfig: {
      enabled: true,
      iconType: 'MaterialCommunityIcons',
      iconName: 'lock-outline',
      size: 18,
      accessibilityLabel: 'Can not be changed',
    },
    style: { marginBottom: 0, color, borderColor, borderBottomColor: borderColor },
  } as const;
}

/** They go with the visit, unless that was cut short: whoever has to sign in again finds what they had changed. */
function useEdits() {
  const [edits, write, forget] = useDraft<ProfileEdits>('profile', {});
  const end = useRef(forget);
  // The work is in the cleanup, which runs on unmounting and asks about authorization at that
  // moment, not when the form was opened. As a layout effect it is done before the passive effects
  // of a form mounted in the same commit, which is what the notice about unsaved changes relies
  // on.
  useLayoutEffect(() => () => void (DataContext.get().isUserAuthorized && end.current()), []);
  return [edits, write] as const;
}

export function ProfileForm({ user }: { user: UserRecord }) {
  const styles = useStyles();
  const { iconText } = useThemeConfig();
  const alias = useAlias();
  const [edits, setEdits] = useEdits();
  // Asked once it has mounted: those of the visit before have gone by then.
  const tellOfEdits = useEffectEvent(() => {
    // Reads the store itself, not the edits of this render, which may still hold a draft that has
    // since been dropped. A draft that comes to the same as the stored user gives no notice.
    const kept = person.get().drafts.get('profile') as ProfileEdits | undefined;
    if (kept && isEdited(user, kept)) Toast.showInfo('Your changes are not saved yet.');
  });
  useEffect(() => tellOfEdits(), []);
  const [problems, setProblems] = useState<ProfileProblems>({});
  const [asksToSave, setAsksToSave] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const changePassword = useChangePassword(user);
  const locked = useLocked();

  // The edits hold only the fields that were touched, and the later spread wins: a changed name
  // covers the stored one, while an untouched email still comes from the user.
  const fields = { ...fieldsOf(user), ...edits };
  const locks = locksOf(user);
  // Guards the submit of the form, which the return key can reach without the button. The button
  // has its own conditions: it is there only when something was edited, and is disabled while
  // busy.
  const canSave = isEdited(user, edits) && !isBusy;
  // Merges into the edits as they stand at that time, so a change to one field doesn't drop those
  // of the others.
  const edit = (change: ProfileEdits) => setEdits((before) => ({ ...before, ...change }));

  // Saves nothing yet. The problems found replace those of the last attempt, so messages that no
  // longer apply go away. Any problem stops it before the connection is tried; only with none, and
  // online, does the modal open, and its answer calls save.
  const updateProfile = async () => {
    const found = problemsOf(user, edits);
    setProblems(found);
    if (Object.keys(found).length === 0 && (await isOnline())) setAsksToSave(true);
  };

  const save = async () => {
    // Taken before the first await, so that the checks further down ask about the signal that was
    // current when saving began.
    const { signal } = stay;
    setIsBusy(true);
    try {
      const client = new SDKFactory().create('user');
      // It goes back as a whole: what they have changed elsewhere since the form was opened stays as it is.
      const now = (await client.refreshUserAuth()) ?? user;
      await client.updateProfile(editedUser(now, edits));
      // The update has been sent by now. What is skipped is the reload, the message and the move
      // to the home screen, which would otherwise reach into whatever came after this stay.
      if (signal.aborted) return;
      // Awaited before the success message, so a failure here leads to the warning instead, and
      // the form stays open.
      await DataContext.get().setUser();
      Toast.showInfo('Profile Updated Successfully');
      resetTo({ name: RouteNames.HOME });
    } catch (error) {
      console.error('error while updating user profile', error);
      if (!signal.aborted) Toast.showWarning((error as Error).message);
    }
    setIsBusy(false);
  };

  return (
    <View>
      <Form onSubmit={() => canSave && void updateProfile()}>
        <View style={styles.fields}>
          <Field problem={problems.name}>
            <EditableInputComponent
              label={iconText.userName}
              placeholder={iconText.name}
              maxLength={100}
              autoFocus={false}
              autoComplete="name"
              value={fields.name}
              onChangeText={(name) => edit({ name })}
              style={styles.input}
            />
          </Field>
          <Field problem={problems.mobile}>
            <PhoneField
              code={fields.phoneCountryCode}
              onCode={(phoneCountryCode) => edit({ phoneCountryCode })}
              number={{
                placeholder: iconText.phoneNumber,
                autoComplete: 'tel-national',
                value: fields.mobile,
                // The draft gets what digitsOf returns for the current country code, not the raw
                // text, so the field shows that result straight away.
                onChangeText: (text) => edit({ mobile: digitsOf(text, fields.phoneCountryCode) }),
                keyboardType: 'number-pad',
                autoCorrect: false,
                style: styles.input,
                ...(locks.mobile && locked),
              }}
            />
          </Field>
          <Field problem={problems.email}>
            <EditableInputComponent
              label={iconText.userEmail}
              placeholder={iconText.email}
              maxLength={50}
              autoCapitalize="none"
              autoComplete="email"
              value={fields.email}
              onChangeText={(email) => edit({ email })}
              editable
              style={styles.input}
              {...(locks.email && locked)}
            />
          </Field>
          <Field>
            <BirthDateField day={fields.dob} onChange={(dob) => edit({ dob })} />
          </Field>
        </View>
      </Form>
      {changePassword && (
        <ActionRow
          title={alias('changePassword') || 'Change password'}
          icon={ONWARDS}
          isBusy={changePassword.isBusy}
          onPress={changePassword.start}
        />
      )}
      {isEdited(user, edits) && (
        <View style={styles.save}>
          <Button
            title={isBusy ? 'Please wait...' : alias('saveProfile') || 'Save'}
            disabled={isBusy}
            onPress={() => void updateProfile()}
          />
        </View>
      )}
      <ConfirmModal
        title="Confirm Profile Update"
        message={CONFIRM}
        visible={asksToSave}
        onClose={() => setAsksToSave(false)}
        onConfirm={save}
      />
    </View>
  );
}

/**
 * Gives a field its share of the layout and the place for its problem below. Without a problem the
 * FieldError is still rendered, just with no text.
 */
function Field({ problem, children }: { problem?: string; children: React.ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.field}>
      {children}
      <FieldError text={problem} style={styles.problem} />
    </View>
  );
}

/**
 * On a desktop two fields share a line. At a width of 1000 they take 480 each and the gap 24,
 * together 984, so a third one wraps; flexGrow then hands out the rest. Below a width of 600 the
 * gap no longer fits beside them and each field gets its own line.
 */
const useStyles = formStyles((isDesktop) => ({
  fields: { flexDirection: isDesktop ? 'row' : 'column', flexWrap: isDesktop ? 'wrap' : 'nowrap', columnGap: 24 },
  field: isDesktop ? { width: '48%', flexGrow: 1 } : { width: '100%' },
  input: { marginBottom: 0 },
  problem: { minHeight: 28, paddingTop: 4 },
  save: { width: '100%', maxWidth: 360, alignSelf: 'center', marginVertical: 16 },
}));
