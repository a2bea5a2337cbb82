import type { VideoFailure } from './contract';
import { failureOfStatus } from './failureOf';

const isStream = (address: string) => /\.m3u8(\?|$)/.test(address);

const FAILURES: Record<number, VideoFailure> = { 2: 'unreachable', 3: 'unplayable', 4: 'unplayable' };
/** Without a connection a browser calls every address unplayable. */
export const elementFailure = ({ code }: MediaError): VideoFailure => (navigator.onLine ? (FAILURES[code] ?? 'unplayable') : 'unreachable');

/** The element's own word for having more than the picture that shows. */
const CAN_GO_ON = 3;

/**
 * Lets a browser's film or sound element play the address. What ends that comes back. A stream is left to the browser only
 * where the app can't feed the element: some browsers say that they play streams, and don't.
 */
export function loadMedia(element: HTMLMediaElement, address: string, onFailure: (failure: VideoFailure) => void): () => void {
  const leaveToBrowser = () => {
    element.src = address;
    return () => {
      // Without this the browser goes on loading a film that nobody sees.
      element.removeAttribute('src');
      element.load();
    };
  };
  if (!isStream(address)) return leaveToBrowser();
  let end: (() => void) | undefined;
  let isGone = false;
  import('hls.js/light').then(
    ({ default: Hls }) => {
      if (isGone) return;
      if (!Hls.isSupported()) {
        end = leaveToBrowser();
        return;
      }
      // Where the element has been told to begin.
      const stream = new Hls({ startPosition: element.currentTime || -1 });
      end = () => stream.destroy();
      stream.on(Hls.Events.ERROR, (_event, { fatal, type, response }) => {
        const failure = type === Hls.ErrorTypes.NETWORK_ERROR ? failureOfStatus(response?.code) : 'unplayable';
        // It would ask for half a minute more, and be refused each time. What is in store plays first.
        const isOver = failure === 'refused' && element.readyState < CAN_GO_ON;
        if (isOver) stream.stopLoad();
        if (fatal || isOver) onFailure(failure);
      });
      stream.loadSource(address);
      stream.attachMedia(element);
    },
    () => onFailure('unreachable'),
  );
  return () => {
    isGone = true;
    end?.();
  };
}
