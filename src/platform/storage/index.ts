/*
 * Keeps short values in AsyncStorage and long ones in text files of the document directory. The
 * wrapper decides by length which of the two a value goes to.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { withLargeEntries } from './withLargeEntries';

async function fileOf(key: string) {
  const { File, Paths } = await import('expo-file-system');
  // Encoded, since a key may hold what a file name can't: "a/b" becomes "a%2Fb.txt".
  return new File(Paths.document, 'entries', `${encodeURIComponent(key)}.txt`);
}

export const storage = withLargeEntries(
  {
    get: (key) => AsyncStorage.getItem(key),
    set: (key, value) => AsyncStorage.setItem(key, value),
    remove: (key) => AsyncStorage.removeItem(key),
    keys: async () => [...(await AsyncStorage.getAllKeys())],
    clear: () => AsyncStorage.clear(),
  },
  {
    async write(key, text) {
      const file = await fileOf(key);
      // `idempotent` lets later writes find the directory already there without failing.
      file.parentDirectory.create({ intermediates: true, idempotent: true });
      file.write(text);
    },
    read: async (key) => (await fileOf(key)).text(),
  },
);
