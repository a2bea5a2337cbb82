/*
 * Draws a sideways row of round tiles, genres or people, that start a search by a press. The tab
 * decides where the tiles come from: the people arrive as a prop, the genres from a record loaded
 * here. The search's text and chosen person then decide which tile is marked and which are dimmed.
 * A press goes back through `openTile`, so the choice itself lives with the caller and returns as
 * `asked` and `cast`.
 */
import { useEffect, useMemo, useRef } from 'react';
import { FlatList, StyleSheet, View, type DimensionValue } from 'react-native';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Loading } from '../component/UI/shape/Loading';
import { Shape } from '../component/UI/shape/Shape';
import { Touchable } from '../component/UI/Touchable';
import { useRecord } from '../core/data/useRecord';
import { formStyles, measures } from '../core/form';
import { useAlias, useIconColour, useTitleColour } from '../core/hooks/ThemeHooks';
import { headingText } from '../core/text/headingProps';
import { Text } from '../core/text/Text';
import type { CastRecord, GenreRecord } from '../services/records';
import { matchesFirst } from './castRow';
import { inBrowser } from '../platform/target';
import { genres } from './queries';
import type { Search } from './useSearch';

/**
 * One type for both sources, so that one list and one tile component can draw either. The tile
 * reads whichever of `thumbnail` and `image` is filled.
 */
type Tile = CastRecord & GenreRecord;

/** As many as a phone shows, and more. */
const SHAPES = [0, 1, 2, 3, 4, 5, 6, 7];

/** Always the same colour for the same name. */
const hueOf = (name: string) => [...name].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 360, 7);

interface TileProps {
  tile: Tile;
  /**
   * 'plain' while there is no search text. With text, the tile that matches is 'chosen' and the
   * rest are 'others', which are dimmed.
   */
  state: 'plain' | 'chosen' | 'others';
  onPress: () => void;
}

function GenresCastsContent({ tile, state, onPress }: TileProps) {
  const styles = useStyles();
  const iconColor = useIconColour();
  const { name, thumbnail, image } = tile;
  const picture = thumbnail || image;
  // The hue comes from the name alone, so it survives reordering and reloading. For 'Al' it starts
  // at 7, becomes 7 × 31 + 65 = 282, then (282 × 31 + 108) % 360 = 210.
  const ground = { backgroundColor: `hsl(${hueOf(name)}, 45%, 38%)` };
  // The disc's border is there in each state and merely transparent when not chosen, so choosing a
  // tile doesn't change its size.
  return (
    <Touchable accessibilityLabel={name} accessibilityState={{ selected: state === 'chosen' }} onPress={onPress} style={styles.tile}>
      <View
        style={[
          styles.disc,
          { borderColor: state === 'chosen' ? iconColor : 'transparent' },
          !picture && ground,
          state === 'others' && styles.others,
        ]}
      >
        {picture && (
          <ImageComponent source={{ uri: picture }} borderRadius={styles.disc.borderRadius} style={[StyleSheet.absoluteFill, ground]} />
        )}
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Touchable>
  );
}

/** Ways to search without typing: genres or, among the people, their faces. */
export function GenresCasts({ asked, tab, casts, cast, openTile }: Pick<Search, 'asked' | 'tab' | 'casts' | 'cast' | 'openTile'>) {
  const alias = useAlias();
  const titleColour = useTitleColour();
  // This state speaks for the genres alone, yet it also decides on the people's tab whether an
  // empty row shows its placeholders or disappears.
  const { data: allGenres = [], state } = useRecord(genres);
  const styles = useStyles();
  const row = useRef<FlatList<Tile>>(null);
  const isCasts = tab === 'casts';
  const text = asked?.text ?? '';
  // For people the text is part of the result, for genres it isn't. The genres stay as loaded
  // while their marking follows the text.
  const tiles = useMemo(() => (isCasts ? matchesFirst(casts, text) : allGenres) as readonly Tile[], [isCasts, casts, text, allGenres]);

  // Another tab or text can put other tiles at the front, and a row still scrolled sideways would
  // hide them. It jumps without animation. The row may not be drawn at all, hence the `?.`.
  useEffect(() => row.current?.scrollToOffset({ offset: 0, animated: false }), [isCasts, text]);

  // It keeps its place while it loads.
  if (!tiles.length && state !== 'loading') return null;
  // People are compared by id, genres by their exact name: the text 'drama' doesn't mark a genre
  // called 'Drama'. Since neither text nor person is part of `data`, the list gets both as
  // `extraData` to draw its tiles again.
  const isChosen = ({ _id, name }: Tile) => (isCasts ? _id === cast?._id : name === text);
  return (
    <View style={styles.box}>
      <Text bold accessibilityRole="header" {...headingText(2)} style={[styles.title, { color: titleColour }]}>
        {isCasts ? 'Casts' : alias('genrePlaylist') || 'Genres'}
      </Text>
      <FlatList
        ref={row}
        horizontal
        data={tiles}
        extraData={[text, cast]}
        keyExtractor={({ _id }) => _id}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.row}
        ListEmptyComponent={
          <Loading style={styles.shapes}>
            {SHAPES.map((place) => (
              <View key={place} style={styles.tile}>
                <Shape style={[styles.disc, styles.shape]} />
              </View>
            ))}
          </Loading>
        }
        renderItem={({ item }) => (
          <GenresCastsContent tile={item} state={!text ? 'plain' : isChosen(item) ? 'chosen' : 'others'} onPress={() => openTile(item)} />
        )}
      />
    </View>
  );
}

const useStyles = formStyles((isDesktop) => {
  const { edge } = measures(isDesktop);
  // Most sizes below follow from this one. A tile is at least 16 wider than its disc, which leaves
  // 8 at either side. The row's padding is therefore `edge - 8`, and the first disc lines up with
  // the title.
  const disc = isDesktop ? 70 : 60;
  // Used for the name's line height and for the row's least height, which must agree. On a phone
  // 60 + 6 + 2 × 16 = 98 holds disc, gap and two lines, so the row is as high with placeholders or
  // short names as with long ones.
  const line = 16;
  return {
    box: { gap: 12 },
    title: { fontSize: 20, paddingHorizontal: edge },
    // The discs are narrower than their names may be.
    row: { gap: 8, paddingHorizontal: edge - 8, minHeight: disc + 6 + 2 * line },
    // A browser may enlarge letters alone: a name's longest word then makes it wider.
    tile: {
      width: (inBrowser ? 'min-content' : disc + 16) as DimensionValue,
      minWidth: disc + 16,
      maxWidth: 2 * disc,
      alignItems: 'center',
      gap: 6,
    },
    disc: { width: disc, height: disc, borderRadius: disc / 2, borderWidth: 3, overflow: 'hidden' },
    others: { opacity: 0.45 },
    shapes: { flexDirection: 'row', gap: 8 },
    shape: { borderWidth: 0 },
    // First and last names stand under each other.
    name: { width: '100%', fontSize: 12, lineHeight: line, textAlign: 'center' },
  };
});
