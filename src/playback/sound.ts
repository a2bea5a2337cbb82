import { eventBus } from '../base/eventBus';
import { headphones } from '../platform/headphones';

/** Something that can be heard: a film, a song, a trailer in a card. */
interface Sounding {
  /** Somebody else begins, or nobody may listen any more. */
  stop(): void;
}

let current: Sounding | undefined;

/** Who sounds. There is never more than one: whoever begins stops the other. */
export const sound = {
  get isOn() {
    return Boolean(current);
  },
  begin(next: Sounding) {
    if (next === current) return;
    const before = current;
    current = next;
    before?.stop();
  },
  /** It has stopped by itself. */
  end(ended: Sounding) {
    if (ended === current) current = undefined;
  },
  stop() {
    const before = current;
    current = undefined;
    before?.stop();
  },
};

// However somebody is signed out, here or from another device.
eventBus.on('LOGOUT', sound.stop);
headphones.onRemoved(sound.stop);
