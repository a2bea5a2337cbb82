import type { ComponentType } from 'react';

export type FullScreenKind = 'appopen' | 'interstitial' | 'rewarded' | 'rewarded-interstitial';

export interface AdvertRequest {
  /** The advert network's id of the place; without one its test adverts come. */
  unitId?: string | null;
  personalised?: boolean;
  keywords?: string[];
}

export interface FullScreenAdvert {
  /** Fills the screen; resolves when the viewer has closed it. */
  show(): Promise<void>;
}

export interface BannerProps extends AdvertRequest {
  /** One of the network's sizes, such as "BANNER"; by default as wide as its place. */
  size?: string;
  onFailed?(): void;
}

export interface Adverts {
  /** Resolves when there is one to show, with null where adverts don't exist. Fails when none came. */
  load(kind: FullScreenKind, request?: AdvertRequest): Promise<FullScreenAdvert | null>;
  /** A strip among the content. Where adverts don't exist it fails at once. */
  Banner: ComponentType<BannerProps>;
}
