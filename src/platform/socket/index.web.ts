import { connect } from './connect';
import type { OpenSocket } from './contract';

/** A browser keeps the page that somebody leaves, and shows it on the way back as it was; but none with an open connection. */
export const openSocket: OpenSocket = async (address, path) => {
  const socket = await connect(address, path);
  window.addEventListener('pagehide', () => void socket.disconnect());
  window.addEventListener('pageshow', ({ persisted }) => void (persisted && socket.connect()));
  return socket;
};
