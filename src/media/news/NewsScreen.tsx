/*
 * Shows an article by the key in the route: its film, its text and a button to share it. NewsPage
 * reads the record, turns to what a card knew when the reading fails, and settles whether the
 * article may be read. If it may, the film and the text are drawn and the mini players are put
 * away; if a whole record does not allow it, the screen goes back. The text is an HTML page in a
 * frame, under a spinner until it reports.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Column } from '../../component/UI/Column';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Notice } from '../../component/UI/page/Notice';
import { PageShapes } from '../../component/UI/shape/PageShapes';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { DataContext } from '../../core/context/DataContext';
import { contentDetails } from '../../core/data/contentDetails';
import { useRecord } from '../../core/data/useRecord';
import { COLUMN, formStyles, measures } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { useHasSide } from '../../core/hooks/useHasSide';
import { decodeContentId } from '../../core/utilities/contentKey';
import { knownContent } from '../../core/utilities/knownContent';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { WebPageFrame } from '../../platform/webView';
import { ShareButton } from '../../reactions/share/ShareButton';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../../routes/navigation';
import type { ContentRecord } from '../../services/records';
import { MediaHeader } from '../page/MediaHeader';
import { playerPlaces } from '../player/places';
import { getHtmlStr } from './articlePage';
import { MiniNewsPlayer } from './MiniNewsPlayer';

/** An article: the film about it, and the text. */
export default function NewsScreen() {
  const { id = '', currentTime } = useRouteParams('news');
  return (
    <LinearGradientWidget>
      <NewsPage key={id} contentKey={id} currentTime={currentTime} />
    </LinearGradientWidget>
  );
}

/** The article has the screen to itself. */
function useWithoutMiniPlayers(isOpen: boolean) {
  useEffect(() => {
    if (!isOpen) return;
    const { setMiniPlayer, showHideMiniPlayer } = DataContext.get();
    setMiniPlayer({ show: false, video: null, playlist: null, currentTime: null });
    showHideMiniPlayer(false);
    return () => {
      // Read afresh, since the track may have stopped or changed while the article was open. The
      // player comes back only for a track that is selected and playing at that time; the video
      // that was taken out is not put back.
      const { selectedTrack, isPlaying } = DataContext.get();
      if (selectedTrack && isPlaying) showHideMiniPlayer(true);
    };
  }, [isOpen]);
}

function NewsPage({ contentKey, currentTime }: { contentKey: string; currentTime?: number }) {
  const styles = useStyles();
  const hasSide = useHasSide();
  const navigation = useAppNavigation();
  const { data, state, isWhole, again } = useRecord(contentDetails(contentKey));
  // Without the back end the article can still be read as its card knew it.
  const known = state === 'failed' ? knownContent.find(decodeContentId(contentKey).contentId) : undefined;
  // The record comes first. A card's copy stands in only if it has a description, since without
  // one there would be no text to read.
  const content = data?.content ?? (known?.description ? known : undefined);
  // For a record playable has to be true itself: undefined counts as no.
  const mayRead = Boolean(known) || content?.playable === true;

  useEffect(() => {
    // A place already kept wins over the one in the route: with 45 kept and 30 in the route the
    // film goes on from 45.
    if (currentTime && !playerPlaces.find(contentKey)) playerPlaces.keep(contentKey, currentTime);
  }, [contentKey, currentTime]);
  useScreenTitle(content?.title);
  // Waits for the whole record, because a part of it may lack playable without meaning a refusal.
  const isRefused = isWhole && !mayRead;
  useEffect(() => {
    // The answer can come when another screen is already in front, and going back would then close
    // that one.
    if (isRefused && navigation.isFocused()) NavigationUtility.goBack(navigation);
  }, [isRefused, navigation]);
  useWithoutMiniPlayers(mayRead);

  // A refused article shows the shapes too, for the short time until the screen has gone back.
  if (!content || !mayRead) {
    return (
      <>
        <MediaHeader />
        {state === 'failed' ? <Notice text="No Content Available" retry={again} leadsHome /> : <PageShapes />}
      </>
    );
  }
  return (
    <Column style={hasSide && styles.both}>
      <MediaHeader>
        <ShareButton isNews contentId={contentKey} newsContent={{ ...content, id: contentKey }} />
      </MediaHeader>
      <View style={[styles.page, hasSide && styles.row]}>
        <View style={hasSide && styles.filmBeside}>
          <MiniNewsPlayer contentKey={contentKey} content={content} reload={again} />
        </View>
        <ArticleText content={content} />
      </View>
    </Column>
  );
}

function ArticleText({ content }: { content: ContentRecord }) {
  const styles = useStyles();
  const hasSide = useHasSide();
  const { textColor } = useColorPalette();
  // Set by whichever comes first, the message or the load, and not taken back, so the spinner goes
  // for good. Another article has another key in NewsScreen and starts anew.
  const [isLoaded, setIsLoaded] = useState(false);
  // The defaults replace undefined alone, so the title is shown unless showTitle says otherwise.
  const { title, description = '', showTitle = true } = content;
  return (
    <View style={[styles.text, hasSide && styles.textBeside]}>
      <WebPageFrame
        html={getHtmlStr({ title, description, textColor, showTitle })}
        title={title}
        backgroundColor="transparent"
        settings={SETTINGS}
        // The text is there before its pictures.
        onMessage={() => setIsLoaded(true)}
        onLoad={() => setIsLoaded(true)}
      />
      {!isLoaded && (
        <View style={StyleSheet.absoluteFill}>
          <Spinner visible />
        </View>
      )}
    </View>
  );
}

/**
 * Outside the component, so that each render hands over the same object. The early message depends
 * on javaScriptEnabled, as only a script in the page can send one.
 */
const SETTINGS = {
  scalesPageToFit: true,
  javaScriptEnabled: true,
  domStorageEnabled: true,
  bounces: false,
  setBuiltInZoomControls: false,
  allowsInlineMediaPlayback: true,
  originWhitelist: ['*'],
};

/**
 * The film comes first in the tree, so it stands above the text on a narrow screen; row-reverse
 * moves it to the far side of the text where there is room for both.
 */
const useStyles = formStyles((isDesktop) => ({
  // A column of text, and the film beside it.
  both: { maxWidth: 2 * COLUMN },
  page: { flex: 1, paddingLeft: isDesktop ? measures(isDesktop).edge : 0, paddingRight: isDesktop ? measures(isDesktop).right : 0 },
  // Beside each other: the film, and the text in lines that are good to read.
  row: { flexDirection: 'row-reverse', gap: 32 },
  filmBeside: { flex: 1, paddingTop: 16 },
  // The page of the text has an edge of its own.
  text: { flex: 1, marginHorizontal: isDesktop ? -16 : 0 },
  textBeside: { maxWidth: COLUMN },
}));
