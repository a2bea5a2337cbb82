import type { ComponentType } from 'react';
import type { ConfigurationRecord } from '../../services/records';

/** What the context needs of rooms above it. `App.tsx` hands it in before anything is drawn. */
export interface UpperRooms {
  /** Readies the phone's background audio player. */
  initializePlayer(): Promise<void>;
  /** Single sign-on and sign-in by address, on the web. */
  initializeSSO(): Promise<void>;
  checkForUrlLogin(): Promise<void>;
  /** The single sign-on address, null when it is not set up. */
  getKeycloakSSOAuthURL(ssoLogin: ConfigurationRecord['ssoLogin']): Promise<string | null>;
  /** Signs this device out: says so when asked to, and leaves single sign-on alone when told to skip it. */
  logout(showToast?: boolean, context?: { checkAuthStatus(): Promise<void> } | null, skipSSO?: boolean): Promise<void>;
  /** Where somebody applies to publish in the app. */
  ContentPartnerForm: ComponentType<{ closeModal: () => void }>;
}

export const upperRooms: UpperRooms = {
  initializePlayer: async () => undefined,
  initializeSSO: async () => undefined,
  checkForUrlLogin: async () => undefined,
  getKeycloakSSOAuthURL: async () => null,
  logout: async () => undefined,
  ContentPartnerForm: () => null,
};

export const handIn = (rooms: Partial<UpperRooms>) => void Object.assign(upperRooms, rooms);
