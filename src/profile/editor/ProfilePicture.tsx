/*
 * Shows the viewer's picture and replaces or deletes it. Both actions run through change, which
 * blocks a second one, shows the messages and clears the progress, while uploadImage and
 * deleteImage do the work and return the text to show. Each ends in save, which stores the new
 * address and reloads the user; the picture on screen follows from that stored value.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppConstants } from '../../base/AppConstants';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { Button } from '../../component/UI/button/Button';
import { buttonLook } from '../../component/UI/button/buttonLooks';
import { ProgressRing } from '../../component/UI/ProgressRing';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { FilesUtility } from '../../core/utilities/FilesUtility';
import { FileUploadUtility } from '../../core/utilities/FileUploadUtility';
import { filePicker } from '../../platform/filePicker';
import { Picture } from '../../platform/picture';
import { stay } from '../../services/base/stay';
import { SDKFactory } from '../../services/SDKFactory';
import { isOnline } from './isOnline';

/**
 * Stands for having no picture: it is shown when none is stored, is written on deleting, and hides
 * the delete button.
 */
const NONE = AppConstants.defaultProfilePicture;
const SIZE = 120;

/** An address whose picture may have changed under it, so that no cache answers for it. */
const renewed = (address: string, stamp: number) => `${address}${address.includes('?') ? '&' : '?'}t=${stamp}`;

/**
 * Sends img alone, so the other fields of the profile play no part in this update. The user is
 * reloaded only once that has succeeded.
 */
async function save(img: string) {
  await new SDKFactory().create('user').updateProfile({ img });
  await DataContext.get().setUser();
}

/** The viewer's picture, with the buttons that replace and delete it. */
export function ProfilePicture() {
  const stored = useDataContext(({ user }) => user?.img);
  // Anything but a non-empty string counts as no picture.
  const img = (typeof stored === 'string' && stored) || NONE;
  const { textColor } = useColorPalette();
  const { radius } = buttonLook(useThemeConfig().buttonShape);
  // Passed as a function, so the clock is read on the first render only and the address stays the
  // same between renders. With a stamp of 5, "a.png" is asked for as "a.png?t=5" and "a.png?v=2"
  // as "a.png?v=2&t=5".
  const [stamp, setStamp] = useState(Date.now);
  /** How much has been sent, in per cent; nothing while nobody waits. */
  const [progress, setProgress] = useState<number>();
  // Compared with undefined because a progress of 0 is already busy.
  const isBusy = progress !== undefined;

  // Runs one piece of work at a time. Work that returns undefined ended early, and no message is
  // shown. A failure is logged, and the viewer is told of it unless the stay has ended. Either way
  // the progress is cleared at the end, which enables the buttons again.
  const change = async (work: (signal: AbortSignal) => Promise<string | undefined>, isChoosing = false) => {
    if (isBusy) return;
    const { signal } = stay;
    // Not every browser tells that its chooser was closed.
    if (!isChoosing || PlatformUtility.isNative()) setProgress(0);
    try {
      const done = await work(signal);
      if (done) Toast.showInfo(done);
      setStamp(Date.now());
    } catch (error) {
      console.error('error while changing the profile picture: ', error);
      if (!signal.aborted) Toast.showWarning('Failed to update profile picture');
    }
    setProgress(undefined);
  };

  const uploadImage = async (signal: AbortSignal) => {
    const file = await filePicker.pick('image');
    if (!file || !(await isOnline()) || signal.aborted) return undefined;
    // In a browser the progress starts here, once a file is in hand, since change left it unset
    // while the chooser was open.
    setProgress(0);
    // A file with no type is let through; only one that names a type other than an image is
    // refused. The error lands in change, which shows its general warning.
    if (file.type && !file.type.startsWith('image/')) throw new Error('No picture was chosen.');
    // The time in the name gives uploads made at different moments different names.
    const name = `profile_img_${Date.now()}.${FilesUtility.getFileExtension(file.name)}`;
    const address = await FileUploadUtility.uploadOwnFile({ ...file, name }, { onProgress: setProgress, signal });
    // If the stay ended during the upload, the address is dropped and the profile keeps its old
    // picture.
    if (signal.aborted) return undefined;
    await save(address);
    return 'Profile picture updated successfully';
  };

  // Nothing is uploaded or removed here: the default picture is written over the stored address.
  const deleteImage = async (signal: AbortSignal) => {
    if (!(await isOnline()) || signal.aborted) return undefined;
    await save(NONE);
    return 'Profile picture deleted successfully';
  };

  return (
    <View style={styles.block}>
      <View style={[styles.picture, { borderColor: `${textColor}40` }]}>
        <Picture
          uri={img === NONE ? img : renewed(img, stamp)}
          fit="cover"
          accessibilityLabel="Profile picture"
          style={StyleSheet.absoluteFill}
        />
        {isBusy && (
          <View style={styles.progress}>
            <ProgressRing value={progress} size={72} thickness={6} color="#ffffff" />
          </View>
        )}
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <Button title="Edit" height={40} disabled={isBusy} onPress={() => void change(uploadImage, true)} />
        </View>
        {img !== NONE && (
          <Touchable
            disabled={isBusy}
            onPress={() => void change(deleteImage)}
            style={[styles.button, styles.remove, { borderRadius: radius }]}
          >
            <Text style={styles.removeText}>Delete</Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 16, marginBottom: 24 },
  picture: { width: SIZE, height: SIZE, borderRadius: SIZE / 2, borderWidth: 1, overflow: 'hidden' },
  progress: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.6)' },
  // The theme may want the first one higher.
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { width: 104 },
  remove: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#c62828' },
  removeText: { color: '#ffffff', fontSize: 16 },
});
