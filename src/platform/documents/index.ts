import { Linking } from 'react-native';
import type { Documents } from './contract';

export const documents: Documents = {
  async open(address) {
    const { ok } = await fetch(address, { method: 'HEAD' });
    // The system's browser shows the file, or keeps it where the phone's other apps find it.
    if (ok) await Linking.openURL(address);
    return ok;
  },
};
