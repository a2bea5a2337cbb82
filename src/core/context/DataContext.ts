import type { TextStyle } from 'react-native';
import { Toast } from '../../base/Toast';
import { sha256 } from '../../platform/digest';
import { fonts } from '../../platform/fonts';
import { stay } from '../../services/base/stay';
import { SDKFactory } from '../../services/SDKFactory';
import { PAYMENTS_KEY } from '../../services/store/storageKeys';
import { usePicked } from '../hooks/usePicked';
import { type DataState, dataStore, type MiniPlayer } from './dataStore';
import { initializeSocket } from './deviceRoom';
import { getConfigData } from './getConfigData';
import { checkAuthStatus, getAuthData, refreshUserAuth, setCities, setUser } from './session';
import { base64URLEncode, setKeycloakValues } from './singleSignOn';

/** Marks the reels that the user likes. Without them the hearts are merely empty. */
async function userLikedVideos() {
  const { signal } = stay;
  const reelsLiked = await new SDKFactory()
    .create('likes')
    .userlikedVideos()
    .catch(() => undefined);
  if (reelsLiked && !signal.aborted) dataStore.set({ reelsLiked });
}

stay.onEnd(() => dataStore.set({ reelsLiked: [] }));

const TIME = 3000;
const clear = { toasterType: '', toasterTitle: '', toasterDescription: '' };
let timer: ReturnType<typeof setTimeout> | undefined;

/** Keeps a message for the context's readers and shows it. Most callers pass its text alone, as the first argument. */
function showToaster(toasterType: string, toasterTitle = '', toasterDescription = '') {
  dataStore.set({ toasterType, toasterTitle, toasterDescription });
  Toast.showWarning(toasterTitle || toasterType);
  clearTimeout(timer);
  timer = setTimeout(() => dataStore.set(clear), TIME);
}

type Setter<Key extends keyof DataState> = (value: DataState[Key]) => void;

const setter =
  <Key extends keyof DataState>(key: Key): Setter<Key> =>
  (value) =>
    dataStore.set({ [key]: value });

const textStyle = (pickFace: (names: DataState) => Pick<TextStyle, 'fontFamily' | 'fontWeight'>) => () => {
  const state = dataStore.get();
  return { ...pickFace(state), color: state.colorPallete?.textColor || '#ffffff' };
};

/** What the app may ask of its context. None of these ever changes. */
const operations = {
  navigationRef: dataStore.navigationRef,
  headerRef: dataStore.headerRef,
  /** The raw device-store key of a pending store purchase, and how long it counts as pending. */
  ACTIVE_IAP_FOR_PENDING_REQUESTS: {
    EVENT_NAME: 'ACTIVE_IAP_FOR_PENDING_REQUESTS',
    TIME: 300000,
    STORAGE_KEY: PAYMENTS_KEY,
  },

  getConfigData,
  getAuthData,
  checkAuthStatus,
  setUser,
  refreshUserAuth,
  setCities,
  initializeSocket,
  userLikedVideos,
  showToaster,
  setKeycloakValues,
  base64URLEncode,
  sha256,

  getDefaultTextStyles: textStyle(fonts.regular),
  getBoldTextStyles: textStyle(fonts.bold),

  toggleInternetConnection: setter('internetConnected'),
  showHideSidebar: setter('showSidebar'),
  setOpenCity: setter('openCity'),
  setNotification: setter('notification'),
  setShowPopover: setter('showPopover'),
  setsearchedContentPlayerUrl: (address = '', contentId = '') =>
    dataStore.set({ searchedContentPlayerUrl: address, searchedContentId: contentId }),
  // A copy, so that readers see a change even when the caller changed the record that it passed before.
  setMiniPlayer: (miniPlayer: MiniPlayer) => dataStore.set({ miniPlayer: { ...miniPlayer } }),
  setNewsLetter: (newsLetter: DataState['newsLetter']) => dataStore.set({ newsLetter: { ...newsLetter } }),
  showHideMiniPlayer: setter('showMiniPlayer'),
  setIsPlaying: setter('isPlaying'),
  selectTrack: setter('selectedTrack'),
  setNavigation: setter('navigation'),
};

export type DataContextValue = DataState & typeof operations;

let value: DataContextValue = { ...dataStore.get(), ...operations };
dataStore.subscribe(() => {
  value = { ...dataStore.get(), ...operations };
});

/** The application context: the configuration with its theme, the session, and the operations on them. */
export const DataContext = {
  get: () => value,
  subscribe: dataStore.subscribe,
};

/**
 * What a component needs of the context. It redraws only when that changes, so pick little:
 * `useDataContext(({ user }) => user?.name)`. A record of picked fields may be made afresh each time.
 */
export const useDataContext = <Picked>(pick: (data: DataContextValue) => Picked): Picked => usePicked(DataContext, pick);
