import { pause } from '../../base/pause';
import type { AppUpdate } from './contract';

const STEP_TIME = 300;

/** The store has a newer version while the page keeps "vantor:update" in its session storage. */
export const appUpdate: AppUpdate = {
  isAvailable: async () => sessionStorage.getItem('vantor:update') !== null,
  async start(onProgress) {
    for (const downloaded of [0, 25, 50, 75, 100]) {
      onProgress({ downloaded });
      await pause(STEP_TIME);
    }
    onProgress({ installed: true });
  },
};
