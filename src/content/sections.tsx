import type { ReactNode } from 'react';
import { PlatformUtility } from '../base/PlatformUtility';
import { Loading } from '../component/UI/shape/Loading';
import type { DecodedKind } from '../core/utilities/contentKey';
import { CommentsV2 } from '../reactions/comments/CommentsV2';
import { CommentsV3 } from '../reactions/comments/CommentsV3';
import { Polling } from '../reactions/polls/Polling';
import { BannerAds } from '../rows/banners/BannerAds';
import { ContentCastsComponent } from '../rows/people/ContentCastsComponent';
import { RowShape } from '../rows/shapes/RowShape';
import type { ContentDetailsReply, ContentRecord, ThemeConfig } from '../services/records';
import { Banner } from './banner/Banner';
import { chooseBanner } from './banner/chooseBanner';
import { Recommendations } from './details/Recommendations';

/** Everything that a page knows when it draws its sections. */
export interface ContentPage {
  contentId: string;
  contentType: DecodedKind;
  playlistId?: string;
  content: ContentRecord;
  recommendations?: ContentDetailsReply['recommendations'];
  /** The details are here; before that, the item is what its card knew. */
  isWhole?: boolean;
  loading: boolean;
  load: () => Promise<unknown>;
  setContent: (content: ContentRecord) => void;
  routeParams?: object;
  seasonNumber: number;
  handleSetSeason: (index: number) => void;
  theme: ThemeConfig;
}

interface Section {
  name: string;
  shows?: (page: ContentPage) => boolean;
  draw: (page: ContentPage) => ReactNode;
}

/** A creator's page shows no other titles, only the episodes of its series. */
const isCreatorPage = ({ theme }: ContentPage) => Boolean(theme.creatorMode) && Number(theme.creatorType) === 1;

/** How many comments show beside a film, and beside a series, whose episodes want to be seen. */
const COMMENTS = { film: 4, series: 2 };

/** A content page from top to bottom. */
export const SECTIONS: readonly Section[] = [
  {
    name: 'banner',
    draw: ({ contentId, content, loading, setContent, routeParams }) => (
      <Banner contentId={contentId} content={content} loading={loading} setContent={setContent} routeParams={routeParams} />
    ),
  },
  // Only phones have adverts. Where none comes it takes no room.
  { name: 'advert', shows: () => PlatformUtility.isNative(), draw: () => <BannerAds /> },
  // These wait for the details, so that what a card knew doesn't make the page grow piece by piece.
  {
    name: 'casts',
    // A creator's own banner has its people inside.
    shows: ({ isWhole, theme }) => Boolean(isWhole) && chooseBanner(theme, PlatformUtility) !== 'CreatorBanner1',
    draw: ({ content }) => <ContentCastsComponent casts={content.casts} />,
  },
  { name: 'poll', shows: ({ isWhole }) => Boolean(isWhole), draw: ({ content }) => <Polling content={content} /> },
  {
    name: 'comments',
    shows: ({ isWhole, theme }) => Boolean(isWhole && theme.commentSection && PlatformUtility.isMobile()),
    draw: ({ content, contentType, theme }) =>
      theme.interaction ? (
        <CommentsV3 videoId={content._id} isPortrait={Boolean(content.isPortrait)} />
      ) : (
        <CommentsV2
          videoId={content._id}
          isPortrait={content.isPortrait}
          previewCommentCount={contentType === 'series' ? COMMENTS.series : COMMENTS.film}
        />
      ),
  },
  {
    name: 'recommendations',
    shows: (page) => !isCreatorPage(page) || page.contentType === 'series',
    draw: ({ content, recommendations, isWhole, load, ...page }) =>
      isWhole ? (
        <Recommendations
          contentId={page.contentId}
          playlistId={page.playlistId}
          recommendations={recommendations}
          seasons={content.seasons ?? []}
          seasonNumber={page.seasonNumber}
          handleSetSeason={page.handleSetSeason}
          contentPlayable={content.playable}
          contentDownloadable={content.isDownloadble}
          paymentCallback={() => void load()}
        />
      ) : (
        <Loading>
          <RowShape horizontal={page.contentType === 'series'} />
        </Loading>
      ),
  },
];
