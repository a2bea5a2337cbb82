import { pause } from '../../base/pause';
import type { Cast, CastDevice, CastMedia, CastStatus } from './contract';

/**
 * Two televisions in the house. What plays shows on a small one in the corner of the page, and goes on when the page is
 * loaded anew. "vantor:cast" in the page's session storage can be "none", so that no television answers, or "refuses", so
 * that they take no film.
 */
const mode = () => sessionStorage.getItem('vantor:cast');
const TELEVISIONS: CastDevice[] = [
  { id: 'living-room', name: 'Living room' },
  { id: 'bedroom', name: 'Bedroom' },
];
const CONNECTING = 300;
const SCREEN =
  'position:fixed;top:8px;right:8px;z-index:2147483646;width:150px;padding:4px;border-radius:8px;background:#222;' +
  'color:#fff;font:11px system-ui;pointer-events:none;box-shadow:0 2px 12px #000';

let status: CastStatus = { devices: [], connection: 'none' };
const listeners = new Set<(status: CastStatus) => void>();
let television: HTMLElement | undefined;

function tell(change: Partial<CastStatus>) {
  status = { ...status, ...change };
  listeners.forEach((listener) => listener(status));
}

/** Where the television keeps what it plays, which is none of the page's business. */
const ON_AIR = 'vantor:television';

function switchOff() {
  television?.remove();
  television = undefined;
  sessionStorage.removeItem(ON_AIR);
  tell({ playing: undefined });
}

function switchOn(device: CastDevice, media: CastMedia) {
  switchOff();
  sessionStorage.setItem(ON_AIR, JSON.stringify([device, media]));
  const film = document.createElement('video');
  Object.assign(film, { src: media.address, muted: true, autoplay: true, onended: switchOff });
  film.style.cssText = 'display:block;width:100%;aspect-ratio:16/9;background:#000';
  television = document.createElement('div');
  television.setAttribute('role', 'img');
  television.setAttribute('aria-label', `${device.name}: ${media.title}`);
  television.style.cssText = SCREEN;
  television.append(film, `${device.name}: ${media.title}`);
  document.body.append(television);
  tell({ connection: 'connected', device, playing: media });
}

export const cast: Cast = {
  watch(listener) {
    listeners.add(listener);
    tell({ devices: mode() === 'none' ? [] : TELEVISIONS });
    const onAir = sessionStorage.getItem(ON_AIR);
    if (onAir && !television) switchOn(...(JSON.parse(onAir) as [CastDevice, CastMedia]));
    return () => void listeners.delete(listener);
  },

  async connect(deviceId) {
    tell({ connection: 'connecting' });
    await pause(CONNECTING);
    tell({ connection: 'connected', device: TELEVISIONS.find(({ id }) => id === deviceId) });
  },

  async disconnect(stopsReceiver) {
    if (stopsReceiver) switchOff();
    tell({ connection: 'none', device: undefined });
  },

  async load(media) {
    if (!status.device || mode() === 'refuses') throw new Error('The television did not take the film.');
    switchOn(status.device, media);
  },

  stop: async () => switchOff(),
};
