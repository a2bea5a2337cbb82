import type { Volume } from './contract';

const library = () => import('react-native-volume-manager');

export const volume = {
  async set(level) {
    const { VolumeManager } = await library();
    await VolumeManager.setVolume(level);
  },

  watch(listener) {
    let ended = false;
    let end = () => {
      ended = true;
    };
    void library().then(({ VolumeManager }) => {
      if (ended) return;
      const subscription = VolumeManager.addVolumeListener(({ volume, type = 'music' }) => {
        // Android also tells of its ring tone, its alarm and calls.
        if (type === 'music') listener(volume);
      });
      end = () => subscription.remove();
    });
    return () => end();
  },
} satisfies Volume;
