import type { NavigationContainerRef } from '@react-navigation/native';
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { createSource } from '../../base/createSource';
import type { RouteParams } from '../../routes/RouteParams';
import type { ConfigurationRecord, ContentRecord, PlaylistRecord, ThemeConfig, UserRecord } from '../../services/records';

export interface ColorPalette {
  primaryColor: string;
  backgroundColor: string;
  textColor: string;
  iconColor: string;
  buttonColor: string;
  buttonTextColor: string;
}

/** The theme with everything filled in that the app cannot do without. */
export type CompleteTheme = ThemeConfig &
  Required<
    Pick<ThemeConfig, 'alias' | 'iconText' | 'cardType' | 'mobileTabs' | 'btnConfig' | 'bgConfig' | 'sidebar' | 'loginConfiguration'>
  > & { showDownloadButton: { top: boolean; bottom: boolean } };

/** What one configuration record comes to. Written into the context in one change. */
export interface DerivedConfiguration {
  configuration: ConfigurationRecord;
  themeConfig: CompleteTheme;
  colorPallete: ColorPalette;
  /** Five colours each, for buttons and for backgrounds. */
  gradient: string[];
  bgGradient: string[];
  fontFamily: string;
  fontFamilyBold: string;
  logoUri: string | undefined;
  /** Seconds between adverts in the player. */
  adMobAdInterval: number;
  keycloakSSOAuthUrl: string | null;
  interaction: boolean;
  user: UserRecord | null;
  isUserAuthorized: boolean;
}

export interface MiniPlayer {
  show: boolean;
  video: ContentRecord | null;
  playlist: PlaylistRecord | null;
  currentTime: number | null;
}

type Loaded = 'configuration' | 'themeConfig' | 'colorPallete' | 'gradient' | 'bgGradient' | 'fontFamily' | 'fontFamilyBold';

export interface DataState extends Omit<DerivedConfiguration, Loaded>, Partial<Pick<DerivedConfiguration, Loaded>> {
  /** The user's packages limit the devices. */
  restrictionEnabled: boolean;
  internetConnected: boolean;
  showSidebar: boolean;
  /** The city selector, the notification panel and the profile popover of the web are open. */
  openCity: boolean;
  notification: boolean;
  showPopover: boolean;
  /** Picked from search results; the web-view player loads it instead of its own address. */
  searchedContentPlayerUrl: string;
  /** The item that this address belongs to. */
  searchedContentId: string;
  isPlaying: boolean;
  selectedTrack?: unknown;
  isAppOpenByDeepLink: boolean;

  // Kept up to date for whoever asks the context. No screen of today draws them.
  miniPlayer: MiniPlayer;
  showMiniPlayer: boolean;
  newsLetter: { currentTime: number | null };
  navigation?: unknown;
  reelsLiked: ContentRecord[];
  toasterType: string;
  toasterTitle: string;
  toasterDescription: string;
}

const initialState = (): DataState => ({
  logoUri: '',
  adMobAdInterval: 20,
  interaction: false,
  keycloakSSOAuthUrl: '',
  user: null,
  isUserAuthorized: false,
  restrictionEnabled: false,
  internetConnected: true,
  isAppOpenByDeepLink: false,
  showSidebar: true,
  openCity: false,
  notification: false,
  showPopover: false,
  searchedContentPlayerUrl: '',
  searchedContentId: '',
  miniPlayer: { show: false, video: null, playlist: null, currentTime: null },
  showMiniPlayer: false,
  isPlaying: false,
  newsLetter: { currentTime: null },
  reelsLiked: [],
  toasterType: '',
  toasterTitle: '',
  toasterDescription: '',
});

type NavigationRef = RefObject<NavigationContainerRef<RouteParams> | null>;

const state = createSource(initialState());
let mounted = false;

/** The app-wide state. Readers hear of every change and redraw only when what they picked is another. */
export const dataStore = {
  get: state.get,
  subscribe: state.subscribe,

  /** Changes nothing while the provider is not mounted, nor when every given field has its value already. */
  set(change: Partial<DataState>) {
    const keys = Object.keys(change) as (keyof DataState)[];
    const now = state.get();
    if (!mounted || keys.every((key) => Object.is(now[key], change[key]))) return;
    state.set({ ...now, ...change });
  },

  mount() {
    mounted = true;
  },
  unmount() {
    mounted = false;
  },
  isMounted: () => mounted,

  /** Attached by the navigation root: code outside screens navigates through it. */
  navigationRef: { current: null } as NavigationRef,
  /** Attached by the app's header, so that rows can measure it. */
  headerRef: { current: null } as RefObject<View | null>,
};
