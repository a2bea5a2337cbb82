import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { shorten } from '../base/shorten';
import { Header } from '../chrome/header/Header';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { formStyles, useIsDesktop } from '../core/form';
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
  const { page, preview, state, again, ...audio } = useAudioPage(useRouteParams('podcast').id);
  return (
    <LinearGradientWidget>
      {isDesktop && <Header navigation={navigation} showChannelTabs={false} />}
      {page && preview ? <Episode {...audio} page={page} preview={preview} /> : <NothingYet state={state} again={again} />}
    </LinearGradientWidget>
  );
}

const yearOf = (date: string | undefined) => /^\d{4}/.exec(date ?? '')?.[0];

function Episode({ page, preview, index, onTrackPress }: AudioViewProps) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const navigation = useAppNavigation();
  const year = yearOf(preview.createdAt);
  const { musicRecommendations: others } = page;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {!isDesktop && <ScreenHeader />}
      <View style={isDesktop ? styles.card : styles.column}>
        <Cover item={preview} style={isDesktop ? styles.side : styles.cover} />
        <View style={[styles.facts, isDesktop && styles.beside]}>
          <Text bold accessibilityRole="header" style={styles.title}>
            {preview.title}
          </Text>
          {year && (
            <Text bold style={styles.year}>
              {year}
            </Text>
          )}
          <PlayButton item={preview} isComing={page.isComing} play={() => onTrackPress(index)} />
        </View>
      </View>
      <View style={isDesktop ? styles.columns : styles.column}>
        {isDesktop && <About key={preview._id} text={preview.description ?? ''} />}
        <ContentCastsComponent isAudio casts={preview.casts} />
        {!isDesktop && <About key={preview._id} text={preview.description ?? ''} />}
      </View>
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
  if (!text) return null;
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

const useStyles = formStyles((isDesktop) => ({
  page: { flexGrow: 1, gap: isDesktop ? 24 : 16, paddingBottom: 32, width: '100%', maxWidth: 1200, alignSelf: 'center' },
  column: { gap: 16 },
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: 32 },
  cover: { marginHorizontal: 16 },
  card: { flexDirection: 'row', alignItems: 'flex-end', gap: 32, margin: 16, padding: 24, borderRadius: 16, backgroundColor: '#ffffff1a' },
  side: { width: 260 },
  facts: { gap: 8, paddingHorizontal: 16 },
  beside: { flex: 1, gap: 16, paddingHorizontal: 0 },
  title: { fontSize: isDesktop ? 36 : 22 },
  year: { fontSize: 15 },
  about: { flexShrink: 1, maxWidth: 720, paddingHorizontal: 16, fontSize: 15, lineHeight: 23, opacity: 0.9 },
}));
