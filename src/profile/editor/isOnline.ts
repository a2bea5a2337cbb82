import { Toast } from '../../base/Toast';
import { network } from '../../platform/network';

/** Whether a change can reach the back end now; the viewer hears when it can't. */
export async function isOnline(): Promise<boolean> {
  const connected = await network.isConnected();
  if (!connected) Toast.showWarning('You are not connected to internet');
  return connected;
}
