/*
 * Shows one episode and lets it be played. The id from the route goes into useAudioPage; once that
 * gives both a page and a preview, Episode draws them, and until then NothingYet stands in their
 * place with the state it is handed. On a desktop, cover and facts share a tinted card with the
 * description inside it, and otherwise they stack in a column with the description below the cast.
 * Only the description holds state of its own, namely whether it is cut.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { shorten } from '../base/shorten';
import { Header } from '../chrome/header/Header';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { COLUMN, formStyles, measures, useIsDesktop } from '../core/form';
import { useColorPalette } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { ContentCastsComponent } from '../rows/people/ContentCastsComponent';
import { Playlist } from '../rows/Playlist';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { NothingYet } from './NothingYet';
import { PlayButton } from './PlayButton';
import { useAudioPage } from './useAudioPage';

/** The page of one episode. */
export default function PodcastScreen() {
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  // What is left in audio goes to Episode by spread, index and onTrackPress among it, so a field
  // renamed in the hook must be renamed in AudioViewProps too.
  const { page, preview, state, again, ...audio } = useAudioPage(useRouteParams('podcast').id);
  return (
    <LinearGradientWidget>
      {isDesktop && <Header navigation={navigation} showChannelTabs={false} />}
      {page && preview ? <Episode {...audio} page={page} preview={preview} /> : <NothingYet state={state} again={again} />}
    </LinearGradientWidget>
  );
}

/**
 * Takes the first four characters if they are all digits: '1999-x' gives '1999', while a missing
 * date or one that begins with a word gives undefined, and the line of the year is left out.
 */
const yearOf = (date: string | undefined) => /^\d{4}/.exec(date ?? '')?.[0];

function Episode({ page, preview, index, onTrackPress }: AudioViewProps) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const { textColor } = useColorPalette();
  const year = yearOf(preview.createdAt);
  // Made once and placed in one of two spots, by the layout. The key ties its state to the
  // episode: when another one takes the screen, its text is whole again, even if the last was cut.
  const about = <About key={preview._id} text={preview.description ?? ''} />;
  const { musicRecommendations: others } = page;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {!isDesktop && <ScreenHeader />}
      <View style={isDesktop ? [styles.card, { backgroundColor: `${textColor}14` }] : styles.column}>
        <Cover item={preview} style={isDesktop ? styles.side : styles.cover} />
        <View style={[styles.facts, isDesktop && styles.beside]}>
          <Text bold isScreenTitle style={styles.title}>
            {preview.title}
          </Text>
          {year && (
            <Text bold style={styles.year}>
              {year}
            </Text>
          )}
          {isDesktop && about}
          <PlayButton item={preview} isComing={page.isComing} play={() => onTrackPress(index)} />
        </View>
      </View>
      <ContentCastsComponent isAudio casts={preview.casts} />
      {!isDesktop && about}
      {others?.status === 1 && others.content.length > 0 && (
        <Playlist showMore playlist={others} navigation={navigation} selectedContentId={preview._id} />
      )}
    </ScrollView>
  );
}

/** What the episode is about: whole at first, for whoever came here wants to know. */
function About({ text }: { text: string }) {
  const styles = useStyles();
  const { buttonColor, backgroundColor } = useColorPalette();
  const [isCut, setIsCut] = useState(false);
  const longest = useIsDesktop() ? 400 : 100;
  // Comes after the hooks on purpose: they must run in the same order whether or not there is a
  // text.
  if (!text) return null;
  // A text of just the limit is not long: on a phone 100 characters get no switch, 101 do.
  const isLong = text.length > longest;
  return (
    <Text style={styles.about}>
      {isCut ? shorten(text, longest, '') : text}
      {isLong && (
        <Text
          bold
          accessibilityRole="button"
          onPress={() => setIsCut(!isCut)}
          style={{ fontSize: 15, color: readableOn(backgroundColor, buttonColor, SMALL_TEXT_CONTRAST) }}
        >
          {isCut ? ' ...see more' : ' ...see less'}
        </Text>
      )}
    </Text>
  );
}

/**
 * On a desktop, facts and beside are both applied and the later one wins: the gap becomes 16 and
 * the side padding 0, for the card has its own padding.
 */
const useStyles = formStyles((isDesktop) => ({
  page: { flexGrow: 1, gap: isDesktop ? 24 : 16, paddingBottom: 32 },
  column: { gap: 16 },
  // As wide as a phone lets it, and no larger on a tablet.
  cover: { marginHorizontal: measures(isDesktop).edge, maxWidth: 420 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 32,
    marginTop: 16,
    marginLeft: measures(isDesktop).edge,
    marginRight: measures(isDesktop).right,
    padding: 24,
    borderRadius: 16,
  },
  side: { width: '34%', maxWidth: 300 },
  facts: { gap: 8, paddingHorizontal: measures(isDesktop).edge },
  beside: { flex: 1, gap: 16, paddingHorizontal: 0 },
  title: { fontSize: isDesktop ? 36 : 22 },
  year: { fontSize: 15 },
  about: { maxWidth: COLUMN, paddingHorizontal: isDesktop ? 0 : measures(isDesktop).edge, fontSize: 15, lineHeight: 23 },
}));
