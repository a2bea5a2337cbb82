/*
 * Has the phone's native module shrink the app.
 */
import { requireOptionalNativeModule } from 'expo';
import type { PictureInPicture } from './contract';

interface PIPModule {
  enterPIPMode(width: number, height: number): Promise<void>;
}

export const pictureInPicture = {
  async enter(width, height) {
    // Looked up at each call and null where it is absent, so the import never fails, only `enter`.
    const module = requireOptionalNativeModule<PIPModule>('PIPModule');
    if (!module) throw new Error('This phone has no picture in picture.');
    await module.enterPIPMode(width, height);
  },
} satisfies PictureInPicture;
