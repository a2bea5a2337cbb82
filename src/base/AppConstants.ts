import { DEFAULT_HOST } from './hostEnvironment';
import { absoluteAddress, settings } from './settings';

/** Fixed with the build; everything else comes from the configuration record. */
export const AppConstants = {
  name: 'Vantor',
  displayName: 'Vantor',
  appId: settings.appId,
  /** Ends with "/": a client appends its service word. */
  apiBaseUrl: absoluteAddress(settings.api.phone),
  backgroundColor: '#000',
  defaultHorizontalThumbnail: absoluteAddress(settings.defaultHorizontalThumbnail),
  defaultVerticalThumbnail: absoluteAddress(settings.defaultVerticalThumbnail),
  /** Of a viewer who has no picture. */
  defaultProfilePicture: absoluteAddress(settings.profilePicture),
  appStoreThumbnail: absoluteAddress(settings.appStoreThumbnail),
  playStoreThumbnail: absoluteAddress(settings.playStoreThumbnail),
  defaultDomain: settings.defaultDomain,
  defaultHost: DEFAULT_HOST,
  googleClientId: settings.googleClientId,
  defaultLoadingSpinner: 6,
  showSplashVideo: true,
  splashVideoBackgroundColor: '#000000',
} as const;
