import { Directory, File, Paths } from 'expo-file-system';
import { open as view } from 'react-native-file-viewer-turbo';
import { roomForSystem } from '../../base/leavingWindows';
import type { Documents } from './contract';

export const documents: Documents = {
  async open(address, name, onHere) {
    // A folder to themselves: a name from outside can't take the place of one of the app's own files.
    const folder = new Directory(Paths.document, 'attachments');
    folder.create({ intermediates: true, idempotent: true });
    const file = new File(folder, name);
    try {
      await File.downloadFileAsync(address, file, { idempotent: true });
    } catch (error) {
      // Half a file may be there.
      if (file.exists) file.delete();
      if (String(error).includes('status')) return false;
      throw error;
    }
    onHere?.();
    await roomForSystem();
    await view(file.uri, { showOpenWithDialog: true });
    return true;
  },
};
