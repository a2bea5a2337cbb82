import type { ContentRecord } from '../../services/records';
import type { BannerName } from './chooseBanner';
import type { BannerLayout } from './layouts';

/** What a page tells its banner, whichever layout draws it. */
export interface BannerProps {
  /** The key of the page. */
  contentId: string;
  content: ContentRecord;
  /** The details are on their way; until then the item is what its card knew. */
  loading: boolean;
  /** Takes the item as it is after a purchase. */
  setContent: (content: ContentRecord) => void;
  /** What the page was opened with. */
  routeParams?: object;
}

/** The same with the layout that was chosen, for everything that the banner places. */
export interface PieceProps extends BannerProps {
  banner: BannerName;
  layout: BannerLayout;
}
