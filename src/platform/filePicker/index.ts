/*
 * Opens one of the phone's choosers after `roomForSystem` has resolved: the photo library for
 * images on iOS, the file picker otherwise. Both answers are brought into the same `PickedFile`
 * shape, and a cancelled choice gives undefined.
 */
import { File } from 'expo-file-system';
import { roomForSystem } from '../../base/leavingWindows';
import { platformName } from '../target';
import type { FilePicker, PickedFile } from './contract';

/** On an iPhone pictures are in the photo library, and hardly ever among the files. */
async function pickPhoto(): Promise<PickedFile | undefined> {
  // Loaded only here, so the file picker's path never needs this library.
  const { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } = await import('expo-image-picker');
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    quality: 0.8,
    // Browsers can't show the phone's own format.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  });
  // Null assets mean that nothing was chosen; `photo` is then undefined and is returned as such.
  const [photo] = assets ?? [];
  return photo && { name: photo.fileName ?? 'photo.jpg', type: photo.mimeType ?? 'image/jpeg', size: photo.fileSize ?? 0, uri: photo.uri };
}

export const filePicker = {
  async pick(kind) {
    await roomForSystem();
    if (platformName === 'ios' && kind === 'image') return pickPhoto();
    const { result } = await File.pickFileAsync({ mimeTypes: `${kind}/*` });
    return result ? { name: result.name, type: result.type, size: result.size, uri: result.uri } : undefined;
  },
} satisfies FilePicker;
