/*
 * Shows a book's cover and description with its chapters, which can be searched by name. The
 * record comes from `useRecord`, and until it is there a record already known from a card fills in
 * the title and cover. The search text lives in the page: it decides between header and search
 * bar, filters the chapters and hides the description. A press on a chapter opens it when the book
 * is playable, and otherwise leads to signing in or paying.
 */
import { useCallback, useState } from 'react';
import { FlatList, ScrollView, View } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { Column } from '../../component/UI/Column';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { ListShapes } from '../../component/UI/shape/ListShapes';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures } from '../../core/form';
import { requireUser } from '../../core/hooks/requireUser';
import { useHasSide } from '../../core/hooks/useHasSide';
import { useColorPalette, useIconColour } from '../../core/hooks/ThemeHooks';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import { decodeContentId } from '../../core/utilities/contentKey';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { knownContent } from '../../core/utilities/knownContent';
import { ShareButton } from '../../reactions/share/ShareButton';
import { useAppNavigation, useRouteParams, useScreenTitle } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { MediaHeader } from '../page/MediaHeader';
import { book } from '../queries';
import { listChapters, type ListedChapter } from './bookChapters';
import { SearchBar } from './SearchBar';

/** A book: what it is, and its chapters. */
export default function BookScreen() {
  const { id = '' } = useRouteParams('book');
  // With the id as its key, another book gets a fresh page, and no search text is carried over
  // from the last one.
  return (
    <LinearGradientWidget>
      <BookPage key={id} contentKey={id} />
    </LinearGradientWidget>
  );
}

/**
 * Holds the state of the page and puts its parts together. `data` is the loaded record, which
 * alone decides on chapters and access; `shown` may be the card's record and serves just for the
 * title and the cover.
 */
function BookPage({ contentKey }: { contentKey: string }) {
  const styles = useStyles();
  const hasSide = useHasSide();
  const navigation = useAppNavigation();
  const { openPaymentModal } = usePaymentContext();
  const { data, state, again } = useRecord(book(contentKey));
  const iconColor = useIconColour();
  /** Nothing while the search is closed. */
  const [search, setSearch] = useState<string>();
  // Has to stay the same function between draws: the search bar's effect depends on it, and a new
  // one would make it clear the timer that closes the search after the page was left.
  const closeSearch = useCallback(() => setSearch(undefined), []);

  // The cover is there at once, from the card that led here.
  const shown = data ?? knownContent.find(decodeContentId(contentKey).contentId);
  // Counts the chapters of the book, not those found. So a search without a hit can be told from a
  // book that has no chapters.
  const hasChapters = Boolean(data?.content?.length);
  useScreenTitle(shown?.title);

  // Rows exist only once `data` is there, so a book that is not playable here is one that was
  // loaded and is locked. `requireUser` is asked first and is given this book as the place to
  // return to; payment opens only if it agrees, and gets `again` so that the book can be read
  // anew.
  const open = (chapter: ListedChapter) => {
    if (data?.playable) {
      // The chapter's id stands in when no title for the address can be made from it.
      const title = ContentUtility.getContentUrlTitle(chapter) || chapter._id;
      navigation.navigate(RouteNames.CHAPTER, { title, id: contentKey, chapter: chapter._id });
    } else if (requireUser({ returnTo: { name: RouteNames.BOOK, params: { id: contentKey } } }))
      openPaymentModal({ contentId: contentKey }, again);
  };

  // There are three outcomes: the facts of a known book, an empty shape while loading, or false
  // when loading has ended with nothing. The false also keeps the side column and the list's
  // header away.
  const about = shown ? (
    <About book={shown} />
  ) : (
    state === 'loading' && <Shape style={[styles.cover, hasSide && styles.coverBeside, styles.coming]} />
  );
  // Stays empty while just the card's record is known, and the list then shows its placeholder or
  // its notice.
  const chapters = data && hasChapters ? listChapters(data, search) : [];
  // An undefined search means closed, an empty one means open with nothing typed. So opening the
  // bar replaces the header at once, but the description above the chapters goes only with the
  // first letter, which brings the hits to the top. With a side column the description has its own
  // scroll view and stays throughout.
  return (
    <Column style={styles.book}>
      {search === undefined ? (
        <MediaHeader title={shown?.title || 'Book'}>
          {hasChapters && (
            <>
              <Touchable accessibilityLabel="Search chapters" onPress={() => setSearch('')} style={styles.button}>
                <Icon iconType="Fontisto" iconName="search" size={20} color={iconColor} />
              </Touchable>
              <ShareButton isBook contentId={contentKey} content={data} />
            </>
          )}
        </MediaHeader>
      ) : (
        <View style={styles.search}>
          <SearchBar text={search} onChange={setSearch} onClose={closeSearch} />
        </View>
      )}
      <View style={styles.page}>
        {hasSide && about && <ScrollView style={styles.about}>{about}</ScrollView>}
        <FlatList
          data={chapters}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <ChapterRow chapter={item} isLocked={!data?.playable} onPress={() => open(item)} />}
          ListHeaderComponent={hasSide || search || !about ? null : about}
          ListEmptyComponent={
            hasChapters ? (
              <Text quiet style={styles.nothing}>
                No chapter has this in its name.
              </Text>
            ) : state === 'loading' ? (
              <View style={styles.chaptersComing}>
                <ListShapes height={60} />
              </View>
            ) : (
              <Notice text="No Content Available" retry={again} leadsHome />
            )
          }
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.chapters}
          contentContainerStyle={styles.list}
        />
      </View>
    </Column>
  );
}

/**
 * The cover and words of a book, beside the chapters or above them. It is drawn from the card's
 * record too, so fields may still be missing.
 */
function About({ book }: { book: ContentRecord }) {
  const styles = useStyles();
  // The name is shown as a line of its own only when it differs from the title, which the header
  // already shows.
  const { verticalThumbnail, horizontalThumbnail, blurHash, name, title, description } = book;
  // The upright picture is preferred. The blurred preview has to follow the same choice, or it
  // would belong to the other picture.
  const upright = Boolean(verticalThumbnail);
  const hasSide = useHasSide();
  // Later styles win. A wide picture changes both width and ratio, while the side column changes
  // the width alone: at 260 points an upright cover is 390 high and a wide one about 146. No cover
  // is wider than `SIDE`, which is why the picture is asked for at that size.
  const cover = [styles.cover, !upright && styles.wideCover, hasSide && styles.coverBeside];
  return (
    <View style={hasSide ? styles.factsBeside : styles.facts}>
      <ImageComponent
        source={{ uri: sizedPicture(verticalThumbnail || horizontalThumbnail, SIDE) }}
        blurhash={upright ? blurHash?.vertical : blurHash?.horizontal}
        upright={upright}
        borderRadius={6}
        accessibilityLabel={`Cover of ${title}`}
        style={cover}
      />
      <View style={styles.words}>
        {name && name !== title && (
          <Text bold style={styles.author}>
            {name}
          </Text>
        )}
        <Text quiet style={styles.description}>
          {description}
        </Text>
      </View>
    </View>
  );
}

/**
 * `isLocked` only adds the lock. The row can still be pressed, because a press on a locked chapter
 * is the way to buying the book.
 */
function ChapterRow({ chapter, isLocked, onPress }: { chapter: ListedChapter; isLocked: boolean; onPress: () => void }) {
  const styles = useStyles();
  // The border adds two hex digits of opacity to this colour, 26 being 38 of 255 or about 15 per
  // cent, so the colour has to be written as #rrggbb.
  const { textColor } = useColorPalette();
  return (
    <Touchable row onPress={onPress} style={[styles.row, { borderBottomColor: `${textColor}26` }]}>
      <View style={styles.names}>
        <Text bold numberOfLines={1} style={styles.name}>
          {chapter.title}
        </Text>
        {Boolean(chapter.description) && (
          <Text quiet numberOfLines={1} style={styles.summary}>
            {chapter.description}
          </Text>
        )}
      </View>
      {isLocked && (
        <Icon iconType="Ionicons" iconName="lock-closed" size={15} color={textColor} accessibilityLabel="Locked" style={styles.lock} />
      )}
      <Text accessibilityLabel={`Page ${chapter.page}`} style={styles.number}>
        {chapter.page}
      </Text>
    </Touchable>
  );
}

/** What the cover and the words take beside the chapters, in points. */
const SIDE = 260;

/**
 * On a desktop the page carries the outer edges and the list has none; elsewhere the list pads its
 * own content, so that it scrolls over the full width. Moving an edge from one to the other has to
 * be done for both cases, or it is counted twice or lost.
 */
const useStyles = formStyles((isDesktop) => ({
  // The cover beside a column of chapters.
  book: { maxWidth: isDesktop ? 940 : undefined },
  // As high as the header that it stands in for.
  search: {
    flexDirection: 'row',
    minHeight: isDesktop ? 64 : 52,
    alignItems: 'center',
    paddingLeft: measures(isDesktop).edge,
    paddingRight: measures(isDesktop).right,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  page: {
    flex: 1,
    flexDirection: 'row',
    gap: 48,
    paddingLeft: isDesktop ? measures(isDesktop).edge : 0,
    paddingRight: isDesktop ? measures(isDesktop).right : 0,
  },
  about: { flexGrow: 0, flexBasis: SIDE },
  chapters: { flex: 1 },
  list: { flexGrow: 1, paddingHorizontal: isDesktop ? 0 : measures(isDesktop).edge, paddingBottom: 32 },
  // The shapes bring their own edges.
  chaptersComing: { marginLeft: -measures(isDesktop).edge, marginRight: -measures(isDesktop).right },
  nothing: { paddingVertical: 32, textAlign: 'center' },

  facts: { flexDirection: 'row', gap: isDesktop ? 24 : 16, paddingTop: 8, paddingBottom: 16 },
  factsBeside: { gap: 20, paddingTop: 8, paddingBottom: 16 },
  // A long text beside it would press it together.
  cover: { width: isDesktop ? 180 : 120, aspectRatio: 2 / 3, flexShrink: 0 },
  coming: { marginVertical: 8, borderRadius: 6 },
  wideCover: { width: isDesktop ? SIDE : 150, aspectRatio: 16 / 9 },
  coverBeside: { width: SIDE },
  words: { flexShrink: 1, gap: 8 },
  author: { fontSize: 16 },
  description: { fontSize: 15, lineHeight: 22 },

  row: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: isDesktop ? 12 : 0, borderBottomWidth: 1 },
  names: { flex: 1, gap: 4 },
  name: { fontSize: 18 },
  summary: { fontSize: 13 },
  lock: { opacity: 0.75 },
  number: { minWidth: 28, fontSize: 16, textAlign: 'right', fontVariant: ['tabular-nums'] },
}));
