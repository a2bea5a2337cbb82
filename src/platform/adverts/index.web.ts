import { useEffect } from 'react';
import type { Adverts } from './contract';

/** The advert network serves phones alone. */
export const adverts: Adverts = {
  load: async () => null,
  Banner({ onFailed }) {
    useEffect(() => onFailed?.(), [onFailed]);
    return null;
  },
};
