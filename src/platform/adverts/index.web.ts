import { useEffect } from 'react';
import type { Adverts } from './contract';

/** The advert network serves phones alone. */
const none: Adverts = {
  load: async () => null,
  Banner({ onFailed }) {
    useEffect(() => onFailed?.(), [onFailed]);
    return null;
  },
};

export const adverts: Adverts = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').adverts : none;
