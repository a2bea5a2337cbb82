/*
 * Turns the piece names that banner layouts are written in into components. All of them take the
 * same PieceProps, so a layout can order them without knowing what they draw. Some entries come
 * from other modules, some are thin wrappers that pick fields from the item, and the rest are the
 * functions below. Theme settings decide whether ratings or likes appear, and a few pieces look
 * into `layout.details` to learn which neighbours they have. The record type demands an entry for
 * each name, so a new name in the layouts won't compile until it has one here.
 */
import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette, useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { headingBox } from '../../core/text/headingProps';
import { ledBy } from '../../core/text/ledBy';
import { Text } from '../../core/text/Text';
import { StringUtility } from '../../core/utilities/StringUtility';
import { inBrowser } from '../../platform/target';
import { hasTrailer } from '../../playback/hosted/embedAddress';
import { Description } from '../../reactions/Description';
import { Likes } from '../../reactions/Likes';
import type { ContentRecord } from '../../services/records';
import { useStars } from '../buttons/RatingButton';
import { TrailerButton } from '../buttons/TrailerButton';
import { CastNote } from '../cast/CastNote';
import { Attachments } from '../details/Attachments';
import { PlayBuyComponent } from '../details/PlayBuyComponent';
import type { PieceProps } from './BannerProps';
import { ButtonRow } from './ButtonRow';
import { CastStrip } from './creator/CastStrip';
import { CreatorActions } from './creator/CreatorActions';
import { CreatorPills } from './creator/CreatorPills';
import { CreatorSection } from './creator/CreatorSection';
import { DesktopFacts, Previews } from './creator/PreviewPoster';
import { WatchRow } from './creator/WatchRow';
import { extentOf, lengthOf, ratingOf, yearOf } from './facts';
import type { PieceName } from './layouts';
import { useGenrePress } from './useGenrePress';

/** A desktop writes longer titles smaller, so that they stay whole. */
const LONG = 40;

/** What a news item has for a description is the whole article, written as HTML. */
const descriptionOf = ({ isNews, newsSummary, description }: ContentRecord) => (isNews ? newsSummary : description);

/** Each draws nothing for an item that has nothing of the kind. */
export const PIECES: Record<PieceName, ComponentType<PieceProps>> = {
  play: Play,
  playAndTrailer: PlayAndTrailer,
  trailer: Trailer,
  buttons: ButtonRow,

  title: Title,
  description: ({ content }) => <Description description={descriptionOf(content)} />,
  attachments: ({ content }) => <Attachments attachments={content.attachments} />,
  includedWith: () => <IncludedWith />,

  ageRating: AgeRating,
  rating: Rating,
  genres: Genres,
  genreChips: GenreChips,
  rateAndViews: RateAndViews,
  duration: Duration,
  // Differs from the next entry for a series: here it shows its number of seasons, as in "2021 • 2
  // Seasons", there the length from its video metadata.
  yearAndExtent: ({ content }) => <Facts facts={[yearOf(content), extentOf(content)]} />,
  yearAndDuration: ({ content }) => <Facts facts={[yearOf(content), lengthOf(content)]} />,
  // The whole props go along because the age rating inside also needs the layout.
  ageAndYear: (props) => <AgeAnd {...props} facts={[yearOf(props.content), extentOf(props.content)]} />,
  ageAndDuration: (props) => <AgeAnd {...props} facts={[extentOf(props.content)]} />,

  widePlay: (props) => <Play {...props} isWide />,
  creator: CreatorSection,
  creatorActions: CreatorActions,
  creatorPills: CreatorPills,
  watchRow: WatchRow,
  // The same text as `description`, under a limit of 135 and in smaller type.
  shortDescription: ({ content }) => <Description description={descriptionOf(content)} maxLength={135} fontSize={14} />,
  ageViewsAndLength: DesktopFacts,
  previews: Previews,
  castStrip: CastStrip,
};

/**
 * Shared by several entries: `widePlay` sets `isWide`, and the piece that pairs it with a trailer
 * wraps it. On a desktop it keeps to a column 250 wide, on a phone it is centred across the page.
 * Whether the layout names `includedWith` is passed on to the buy component; that test sees names
 * that stand on their own, not those inside a shared line.
 */
function Play({ content, contentId, loading, setContent, routeParams, layout, isWide }: PieceProps & { isWide?: boolean }) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  return (
    <View style={isDesktop ? styles.action : { width: '100%', alignItems: 'center' }}>
      <PlayBuyComponent
        content={content}
        contentId={contentId}
        loading={loading}
        setContent={setContent}
        routeParams={routeParams}
        isWide={isWide}
        onContentPage={layout.details.includes('includedWith')}
      />
      <CastNote content={content} contentId={contentId} />
    </View>
  );
}

function Duration({ content }: PieceProps) {
  const styles = useStyles();
  const length = lengthOf(content);
  // An empty length takes the bullets away with it.
  return length && <Text style={[styles.middle, { fontSize: 18 }]}>{`• ${length} •`}</Text>;
}

/**
 * On a phone the two parts stand at opposite edges by space-between. That needs two children: a
 * single one would slide to the start, which is why the age rating can leave an empty view behind.
 */
function AgeAnd({ facts, ...props }: PieceProps & { facts: string[] }) {
  const styles = useStyles();
  return (
    <View style={styles.apart}>
      <AgeRating {...props} />
      <Facts facts={facts} separator="・" />
    </View>
  );
}

function PlayAndTrailer(props: PieceProps) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { content, contentId } = props;
  // Without a trailer the film button is drawn alone, at its usual width and not in a half.
  if (!hasTrailer(content)) return <Play {...props} />;
  // On a desktop two halves of at most 250 and the gap of 8 make 508, which fits into 520. They
  // share a line from 200 + 200 + 8 = 408 upwards and wrap below that. A phone doesn't wrap and
  // splits the width evenly.
  return (
    <View style={[styles.beside, isDesktop && { maxWidth: 520 }]}>
      <View style={styles.half}>
        <TrailerButton inline content={content} contentId={contentId} />
      </View>
      <View style={styles.half}>
        <Play {...props} />
      </View>
    </View>
  );
}

function Trailer({ content, contentId }: PieceProps) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  // Returns after the hooks, which must run whether or not there is a trailer.
  if (!hasTrailer(content)) return null;
  return (
    <View style={isDesktop ? styles.action : styles.inMiddle}>
      <TrailerButton inline content={content} contentId={contentId} />
    </View>
  );
}

function Title({ content }: PieceProps) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  // The series name steps in when the item has no title of its own. The result may still be
  // undefined, hence the guarded length further down. On a desktop a title of 40 characters is
  // written at 38, one of 41 at 26; a phone uses 20 for both.
  const title = StringUtility.capitalize(content.title) || content.seriesName;
  return (
    <View {...headingBox('Video title', title)} style={{ maxWidth: '100%' }}>
      <Text
        bold
        isScreenTitle
        numberOfLines={2}
        style={!isDesktop ? styles.title : (title?.length ?? 0) > LONG ? styles.longTitle : styles.largeTitle}
      >
        {title}
      </Text>
    </View>
  );
}

function IncludedWith() {
  // The wording can be set through the icon texts; the English words are the fallback.
  return <Text quiet>{useIconText('includedWith') || 'Included With'}</Text>;
}

/**
 * An item without an age rating draws nothing, except on a phone whose layout lists `ageAndYear`:
 * there an empty view remains as the first child, so that the year keeps to the far edge.
 */
function AgeRating({ content, layout }: PieceProps) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  const guidance = useThemeConfig().alias.parentalGuidance || 'U/A';
  const { textColor } = useColorPalette();
  // Holds its place beside the year.
  if (!content.ageRating) return layout.details.includes('ageAndYear') && !isDesktop ? <View /> : null;
  // Only a layout with `boxedAgeRating` gets the frame, drawn in the text colour of the palette;
  // the words are the same in both cases.
  return (
    <View
      accessibilityRole="text"
      accessibilityLabel="age rating"
      style={layout.boxedAgeRating && [styles.box, { borderColor: textColor }]}
    >
      <Text bold style={{ fontSize: 14 }}>
        {ledBy(guidance, content.ageRating)}
      </Text>
    </View>
  );
}

/**
 * Shows the rating as words, if the theme has ratings switched on. In a layout with `rateAndViews`
 * the star pill carries the number, so this line steps back; when likes are on, that pill shows
 * likes and the line returns.
 */
function Rating({ content, layout }: PieceProps) {
  const { rating, likes } = useThemeConfig();
  // Rounded to one decimal and given as a string: 4.26 becomes "4.3". An item with no rating or
  // one of 0 gives an empty string, which the test below treats as nothing to show.
  const value = ratingOf(content);
  // A star says it already, unless likes have taken its place.
  const hasStar = layout.details.includes('rateAndViews') && !likes;
  if (!rating || !value || hasStar) return null;
  return <Text accessibilityLabel="Video rating" accessibilityValue={{ text: value }}>{`Rating: ${value}`}</Text>;
}

function Facts({ facts, separator = '•' }: { facts: string[]; separator?: string }) {
  // Empty facts go before the join, so no separator is left hanging: ['2021', '2 Seasons'] gives
  // "2021 • 2 Seasons", and ['', '2 Seasons'] gives "2 Seasons".
  const text = facts.filter(Boolean).join(` ${separator} `);
  return text && <Text bold>{text}</Text>;
}

function Genres({ content }: PieceProps) {
  const styles = useStyles();
  const onGenrePress = useGenrePress();
  // A missing list is treated as an empty one. The length is needed again below, where each genre
  // but the last is followed by a dot: three genres get two dots.
  const genres = content.genres ?? [];
  if (!genres.length) return null;
  return (
    <View style={styles.genres}>
      {genres.map((genre, index) => (
        <Touchable
          key={genre}
          accessibilityLabel={inBrowser ? `Video genre ${genre}` : 'Video genre'}
          accessibilityValue={{ text: genre }}
          small
          onPress={() => void onGenrePress(genre)}
          style={styles.genre}
        >
          <Text bold>{genre}</Text>
          {/* A text of its own: beside a name that is written from the right it would stand on the left. */}
          {index < genres.length - 1 && <Text bold>{' • '}</Text>}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * The same genres as filled pills, centred on a phone. Names are capitalised for display, while
 * the press passes on the genre as the item has it.
 */
function GenreChips({ content }: PieceProps) {
  const styles = useStyles();
  const onGenrePress = useGenrePress();
  const { primaryColor, textColor } = useColorPalette();
  // The text lies on the primary colour and not on the page, so its colour is worked out against
  // that ground. It is the same for all chips and needs working out just once.
  const color = readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST);
  if (!content.genres?.length) return null;
  return (
    <View style={[styles.pills, styles.middle]}>
      {content.genres.map((genre) => (
        <Touchable key={genre} onPress={() => void onGenrePress(genre)} style={[styles.pill, { backgroundColor: primaryColor }]}>
          <Text style={{ color }}>{StringUtility.capitalize(genre)}</Text>
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Puts likes or a star, then the year, then the views on one line. Likes take the place of the
 * star when the theme has them on. The star stays pressable without a rating, so that a viewer can
 * give the first one; its label then reads "Rate this".
 */
function RateAndViews(props: PieceProps) {
  const styles = useStyles();
  const { content } = props;
  const { iconColor, primaryColor } = useColorPalette();
  const color = readableOn(primaryColor, iconColor, SMALL_TEXT_CONTRAST);
  const { likes } = useThemeConfig();
  // Fetched even when likes replace the star, because a hook can't depend on the theme setting.
  const press = useStars(props);
  const rating = ratingOf(content);
  const year = yearOf(content);
  // With likes on there is something to draw in any case. Otherwise the line goes when rating,
  // year and views are all missing, and 0 views count as missing. A year alone is enough to bring
  // the star along.
  if (!likes && !rating && !year && !content.views) return null;
  return (
    <View style={[styles.pills, styles.middle, { alignItems: 'center' }]}>
      {likes ? (
        <View style={[styles.pill, { backgroundColor: primaryColor }]}>
          <Likes content={content} ground={primaryColor} />
        </View>
      ) : (
        <Touchable accessibilityLabel={rating ? `Rated ${rating}. Rate this` : 'Rate this'} onPress={press}>
          <Pill text={rating}>
            <Icon iconType="Entypo" iconName="star" size={18} color={color} />
          </Pill>
        </Touchable>
      )}
      {year && (
        <Text bold style={styles.figure}>
          {year}
        </Text>
      )}
      {content.views ? (
        <Pill text={String(content.views)}>
          <Icon name="eye" size={18} color={color} />
        </Pill>
      ) : null}
    </View>
  );
}

/**
 * A filled pill with an icon and a figure. The caller colours the icon, while the figure takes its
 * colour from the text colour, matched against the same ground.
 */
function Pill({ text, children }: { text: string; children: ReactNode }) {
  const styles = useStyles();
  const { primaryColor, textColor } = useColorPalette();
  return (
    <View style={[styles.pill, { backgroundColor: primaryColor }]}>
      {children}
      <Text style={[styles.figure, { color: readableOn(primaryColor, textColor, SMALL_TEXT_CONTRAST) }]}>{text}</Text>
    </View>
  );
}

/**
 * Styles depend on the form of the window, so components fetch them through this hook while
 * rendering. `middle` is empty on a desktop, which lets the same pieces centre on a phone and stay
 * in the flow beside a poster.
 */
const useStyles = formStyles((isDesktop) => ({
  action: { width: 250, maxWidth: '100%' },
  beside: { width: '100%', flexDirection: 'row', flexWrap: isDesktop ? 'wrap' : 'nowrap', gap: 8 },
  // Beside a poster in a narrow window they stand under each other.
  half: isDesktop ? { flexGrow: 1, flexBasis: 200, maxWidth: 250 } : { flex: 1 },
  inMiddle: { width: '48%', minWidth: 180, alignSelf: 'center' },
  apart: isDesktop
    ? { flexDirection: 'row', alignItems: 'center', gap: 16 }
    : { width: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: 20, lineHeight: 27 },
  largeTitle: { fontSize: 38, lineHeight: 46 },
  longTitle: { fontSize: 26, lineHeight: 34 },
  box: { paddingHorizontal: 8, paddingVertical: 4, borderWidth: 1, borderRadius: 5 },
  genres: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 6 },
  genre: { flexDirection: 'row' },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  middle: isDesktop ? {} : { alignSelf: 'center', justifyContent: 'center' },
  pill: {
    minWidth: 60,
    height: isDesktop ? 40 : 50,
    borderRadius: 32,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  figure: { fontSize: isDesktop ? 18 : 22 },
}));
