import { Directory, File, Paths } from 'expo-file-system';
import { open as view } from 'react-native-file-viewer-turbo';
import type { Documents } from './contract';

export const documents = {
  async open(address, name) {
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
    await view(file.uri, { showOpenWithDialog: true });
    return true;
  },
} satisfies Documents;
