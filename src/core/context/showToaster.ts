import { Toast } from '../../base/Toast';
import { dataStore } from './dataStore';

const TIME = 3000;
const clear = { toasterType: '', toasterTitle: '', toasterDescription: '' };
let timer: ReturnType<typeof setTimeout> | undefined;

/** Keeps a message for the context's readers and shows it. Most callers pass its text alone, as the first argument. */
export function showToaster(toasterType: string, toasterTitle = '', toasterDescription = '') {
  dataStore.set({ toasterType, toasterTitle, toasterDescription });
  Toast.showWarning(toasterTitle || toasterType);
  clearTimeout(timer);
  timer = setTimeout(() => dataStore.set(clear), TIME);
}
