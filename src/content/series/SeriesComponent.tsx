/*
 * Draws a season chooser and, under it, the episodes of the chosen season, with a bar to show more
 * or fewer of them. The caller holds the season number: a choice goes out through handleSetSeason
 * and comes back as a prop. What shows of the list, and which bar, comes from useEpisodes. A press
 * on a row goes through playEpisode, which casts, plays, asks for payment or leads to the login.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';
import { fading } from '../../component/UI/gradient/fading';
import { Icon } from '../../component/UI/icon/Icon';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { useDataContext } from '../../core/context/DataContext';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useOnButtonColour, useNavigate, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import { getContentId, getEpisodeContentId } from '../../core/utilities/contentKey';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { inBrowser } from '../../platform/target';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord, Season } from '../../services/records';
import { castSession } from '../cast/castSession';
import { EpisodeRow } from './EpisodeRow';
import { SeasonButton } from './SeasonButton';
import { SeasonList } from './SeasonList';
import { useEpisodes } from './useEpisodes';

interface Props {
  seriesId: string;
  playlistId: string;
  seasons: Season[];
  /** The viewer may play the series. */
  contentPlayable?: boolean;
  /**
   * One answer for the whole series: it is laid over each episode before its row is drawn, as
   * contentPlayable is.
   */
  contentDownloadable?: boolean;
  /** Runs when the payment modal closes that an episode has opened. */
  paymentCallback: () => void;
  /**
   * Position in seasons, counted from 0, not the number that the viewer reads.
   */
  seasonNumber: number;
  handleSetSeason: (index: number) => void;
}

/** The seasons of a series, and the episodes of the one that is chosen. */
export function SeriesComponent({ seasons, seasonNumber, handleSetSeason, ...series }: Props) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const heading = useThemeConfig().alias.seriesEpisodes || 'Episodes';
  // A number outside the list falls back to the first season. Only an empty list leaves nothing,
  // and the return for it must stay below the hooks, which have to run at every render.
  const season = seasons[seasonNumber] ?? seasons[0];
  if (!season) return null;
  // Taken from the season that is really drawn, so the chooser and the labels agree after a
  // fallback: number 7 with three seasons gives 0 here.
  const active = seasons.indexOf(season);
  const SeasonChoice = !isDesktop ? SeasonButton : SeasonList;
  return (
    <View style={styles.section}>
      <SeasonChoice seasons={seasons} activeSeasonNumber={active} changeSeason={handleSetSeason} />
      {isDesktop && (
        <Text bold accessibilityRole="header" style={styles.heading}>
          {heading}
        </Text>
      )}
      <Episodes key={season._id} {...series} season={season} seasonNumber={active} />
    </View>
  );
}

type EpisodesProps = Omit<Props, 'seasons' | 'handleSetSeason'> & { season: Season };

/** Made anew for each season, so that what was asked for one never lands in another. */
function Episodes(props: EpisodesProps) {
  const { seriesId, playlistId, season, seasonNumber, contentPlayable, contentDownloadable, paymentCallback } = props;
  const navigation = useAppNavigation();
  const navigate = useNavigate();
  const { isUserAuthorized } = useDataContext(({ isUserAuthorized }) => ({ isUserAuthorized }));
  const { openPaymentModal } = usePaymentContext();
  // At most one of hasMore and hasLess is true, so the two bars never stand together. A short
  // season that shows whole has neither.
  const { episodes, hasMore, hasLess, loading, loadMoreSeasons, collapseEpisodes } = useEpisodes(seriesId, season);

  // The order matters: a connected cast session takes the episode only if the viewer may play it.
  // Otherwise a signed-in viewer is asked to pay for the series, not for the one episode, and a
  // guest has to sign in first.
  const playEpisode = (episode: ContentRecord) => {
    if (contentPlayable && castSession.isConnected()) void castSession.play(episode);
    else if (contentPlayable) {
      const key = getEpisodeContentId(episode._id, season._id, seriesId, playlistId);
      NavigationUtility.navigateToVideoPlayer(navigation, key, episode);
    } else if (isUserAuthorized) openPaymentModal({ contentId: getContentId(seriesId, 'series', playlistId) }, paymentCallback);
    else navigate(RouteNames.LOGIN);
  };

  // Labels count from 1 while both indexes count from 0: the third episode of the second season
  // reads S2E3. The episode's part is its place in the list, not a field of its record.
  return (
    <View>
      <View style={hasMore && SINKING}>
        {episodes.map((episode, index) => (
          <EpisodeRow
            key={episode._id}
            episode={{ ...episode, playable: contentPlayable, isDownloadble: contentDownloadable }}
            number={`S${seasonNumber + 1}E${index + 1}`}
            onPress={() => playEpisode(episode)}
          />
        ))}
        {hasMore && !inBrowser && <Fade />}
      </View>
      {hasMore && <Bar title="View More" glyph="chevron-small-down" loading={loading} onPress={() => void loadMoreSeasons()} />}
      {hasLess && <Bar title="View Less" glyph="chevron-small-up" onPress={collapseEpisodes} />}
    </View>
  );
}

/** The list goes on: its last episode sinks into the ground. */
const SINKING = fading('linear-gradient(to top, transparent, black 110px)');

/** The same where nothing can run out by itself. */
function Fade() {
  const styles = useStyles();
  const { backgroundColor } = useColorPalette();
  // Has to be a colour of six hex digits, because the transparent end is made by adding two more
  // for alpha: #102030 becomes #10203000. The background gradient's first colour goes before the
  // palette's.
  const ground = useDataContext(({ bgGradient }) => bgGradient?.[0]) ?? backgroundColor;
  // It lies over the last row, so it must let presses through to it.
  return <LinearGradient colors={[`${ground}00`, ground]} pointerEvents="none" style={styles.fade} />;
}

interface BarProps {
  title: string;
  glyph: string;
  loading?: boolean;
  onPress: () => void;
}

/**
 * While loading, the spinner takes the place of icon and text, and the accessibility label still
 * names the bar. It can be pressed all the while; loadMoreSeasons ignores a press that comes
 * during its own reading.
 */
function Bar({ title, glyph, loading, onPress }: BarProps) {
  const styles = useStyles();
  const { buttonColor } = useColorPalette();
  const onButton = useOnButtonColour();
  return (
    <Touchable accessibilityLabel={title} onPress={onPress} style={[styles.bar, { backgroundColor: buttonColor }]}>
      {loading ? (
        <Spinner visible size={20} color={onButton} />
      ) : (
        <>
          <Icon iconType="Entypo" iconName={glyph} size={20} color={onButton} />
          <Text bold style={[styles.barText, { color: onButton }]}>
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
}

/**
 * The height of fade equals the 110px in SINKING, so both ways of fading cover the same stretch;
 * change them together. The fixed width of bar keeps its size when the spinner replaces the text.
 */
const useStyles = formStyles((isDesktop) => ({
  section: { paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right, marginTop: 8, marginBottom: 24 },
  heading: { marginTop: 20, marginBottom: 12, fontSize: 18 },
  fade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 110 },
  bar: {
    width: 150,
    height: 44,
    borderRadius: 22,
    alignSelf: isDesktop ? 'flex-start' : 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  barText: { fontSize: 16 },
}));
