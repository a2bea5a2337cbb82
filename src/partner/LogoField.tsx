/*
 * Lets the applicant pick a logo, uploads it and hands the stored address to the parent, which
 * passes it back as value for the preview. A file of another type is refused before anything is
 * uploaded, and the earlier logo stays. While an upload runs the button is disabled, so a second
 * one can't start from it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { Touchable } from '../component/UI/Touchable';
import { DataContext } from '../core/context/DataContext';
import { Text } from '../core/text/Text';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { filePicker } from '../platform/filePicker';
import { Picture } from '../platform/picture';
import { GREEN } from './pieces';

const ACCEPTED = new Set(['image/png', 'image/jpeg', 'image/jpg']);
const FAILED = 'The logo could not be uploaded. Try again.';

interface Props {
  /** The stored logo's address. */
  value: string;
  onChange: (address: string) => void;
  /**
   * The parent shows this message under the field until the logo changes.
   */
  onError: (message: string) => void;
}

export function LogoField({ value, onChange, onError }: Props) {
  const [isBusy, setIsBusy] = useState(false);

  const choose = async () => {
    const picked = await filePicker.pick('image');
    // Nothing was picked, so neither the logo nor an earlier error is touched.
    if (!picked) return;
    if (!ACCEPTED.has(picked.type)) {
      onError('Please upload a valid image (PNG/JPEG/JPG).');
      return;
    }
    setIsBusy(true);
    try {
      // The picker gives only an address, so its content is fetched and wrapped as a File with the
      // picked name and type.
      const file = new File([await (await fetch(picked.uri)).blob()], picked.name, { type: picked.type });
      const address = await FileUploadUtility.uploadFile(file, DataContext.get().configuration?._id ?? '');
      // The order matters: the parent clears the logo's error on every change, so a message given
      // first would vanish. Without an address the logo becomes empty.
      onChange(address ?? '');
      if (!address) onError(FAILED);
    } catch (error) {
      console.error('error while uploading channel logo: ', error);
      onError(FAILED);
    }
    // Reached after a failure too, since the catch does not throw again.
    setIsBusy(false);
  };

  return (
    <View style={styles.row}>
      <Touchable disabled={isBusy} accessibilityState={{ busy: isBusy }} onPress={() => void choose()} style={styles.area}>
        <Icon iconType="AntDesign" iconName="cloud-upload" size={30} color={GREEN} />
        <Text style={styles.label}>{isBusy ? 'Uploading…' : value ? 'Replace channel logo' : 'Upload channel logo'}</Text>
      </Touchable>
      {value !== '' && (
        <View style={styles.preview}>
          <Picture uri={value} fit="contain" accessibilityLabel="Channel Logo" style={styles.logo} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  area: {
    flex: 1,
    minHeight: 84,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#a0a0a5',
  },
  label: { color: '#5c5c61' },
  preview: { padding: 2, borderWidth: 1, borderStyle: 'dotted', borderColor: '#a0a0a5' },
  logo: { width: 80, height: 80 },
});
