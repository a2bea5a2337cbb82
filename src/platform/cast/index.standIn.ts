import { pause } from '../../base/pause';
import type { Cast, CastDevice, CastStatus } from './contract';

/**
 * Two televisions in the house. What plays shows on a small one in the corner of the page. "vantor:cast" in the page's
 * session storage can be "none", so that no television answers, or "refuses", so that they take no film.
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

function switchOff() {
  television?.remove();
  television = undefined;
}

export const cast: Cast = {
  watch(listener) {
    listeners.add(listener);
    tell({ devices: mode() === 'none' ? [] : TELEVISIONS });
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

  async load({ address, title }, onEnd) {
    if (!status.device || mode() === 'refuses') throw new Error('The television did not take the film.');
    switchOff();
    const film = document.createElement('video');
    Object.assign(film, { src: address, muted: true, autoplay: true, onended: onEnd });
    film.style.cssText = 'display:block;width:100%;aspect-ratio:16/9;background:#000';
    television = document.createElement('div');
    television.setAttribute('role', 'img');
    television.setAttribute('aria-label', `${status.device.name}: ${title}`);
    television.style.cssText = SCREEN;
    television.append(film, `${status.device.name}: ${title}`);
    document.body.append(television);
  },

  stop: async () => switchOff(),
};
