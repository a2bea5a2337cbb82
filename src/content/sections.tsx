import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '../component/UI';
import type { DecodedKind } from '../core/utilities/contentKey';
import type { ContentDetailsReply, ContentRecord, ThemeConfig } from '../services/records';
import { Banner } from './banner/Banner';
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

/** A content page from top to bottom. */
export const SECTIONS: readonly Section[] = [
  {
    name: 'banner',
    draw: ({ contentId, content, loading, setContent, routeParams }) => (
      <Banner contentId={contentId} content={content} loading={loading} setContent={setContent} routeParams={routeParams} />
    ),
  },
  {
    name: 'recommendations',
    shows: (page) => !isCreatorPage(page) || page.contentType === 'series',
    draw: ({ content, recommendations, isWhole, load, ...page }) =>
      isWhole ? (
        <Recommendations
          visible
          showMore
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
        <View style={styles.coming}>
          <Spinner visible size={32} />
        </View>
      ),
  },
];

const styles = StyleSheet.create({ coming: { height: 160 } });
