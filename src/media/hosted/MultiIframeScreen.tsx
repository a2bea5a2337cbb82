/*
 * Shows a record's list of hosted pages as a grid of two columns, and opens the pressed one on a
 * screen of its own. The record decides what is drawn: shapes while it loads, the grid once there
 * are pages, a notice otherwise. Each tile hands its title and address on to the next screen by
 * navigation.
 */
import { FlatList } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { Column } from '../../component/UI/Column';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../../component/UI/header/ScreenHeader';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures } from '../../core/form';
import { Text } from '../../core/text/Text';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { MultiIframe } from '../../services/records';
import { hostedPages } from '../queries';

/** The pages that the customer lists, as a grid: there are a few, and large pictures fill the column. */
export default function MultiIframeScreen() {
  const { data, state, again } = useRecord(hostedPages);
  // No record and a record without a list are treated alike, as an empty list.
  const pages = data?.iframes ?? [];
  const styles = useStyles();
  // Pages come before the question of failure, so a list that is already there stays visible. Only
  // a failure offers another try. The index in the key keeps two entries with the same title and
  // address apart.
  return (
    <LinearGradientWidget>
      <Column>
        <ScreenHeader title={data?.title} />
        {state === 'loading' ? (
          <Loading style={[styles.list, styles.row]}>
            <Shape style={[styles.tile, styles.picture]} />
            <Shape style={[styles.tile, styles.picture]} />
          </Loading>
        ) : pages.length ? (
          <FlatList
            data={pages}
            numColumns={2}
            keyExtractor={({ title, url }, index) => `${index} ${title} ${url}`}
            renderItem={({ item }) => <Tile page={item} />}
            showsVerticalScrollIndicator={false}
            columnWrapperStyle={styles.row}
            contentContainerStyle={styles.list}
          />
        ) : (
          <Notice text="No content available" retry={state === 'failed' ? again : undefined} leadsHome />
        )}
      </Column>
    </LinearGradientWidget>
  );
}

/** At most so wide, in points. */
const TILE = 340;

function Tile({ page: { title, thumbnail, url } }: { page: MultiIframe }) {
  const navigation = useAppNavigation();
  const styles = useStyles();
  const open = () => {
    // A second press before the page has taken over would open it twice.
    if (navigation.isFocused()) navigation.navigate(RouteNames.THIRD_PARTY_MULTI, { title, iframeUrl: url });
  };
  // An entry with an empty title draws no line below its picture, but is still announced as
  // "Page".
  return (
    <Touchable accessibilityLabel={title || 'Page'} onPress={open} style={styles.tile}>
      <ImageComponent source={{ uri: sizedPicture(thumbnail, TILE) }} borderRadius={14} style={styles.picture} />
      {title !== '' && (
        <Text bold numberOfLines={2} style={styles.name}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

/**
 * Two tiles of 50% and the gap are wider than the row, so both shrink evenly: in a row of 400 with
 * a gap of 20 each gets 190. Nothing lets them grow, so a last single tile does not spread over
 * the row.
 */
const useStyles = formStyles((isDesktop) => {
  const { edge, right, across, down } = measures(isDesktop);
  return {
    list: { gap: down, paddingTop: 8, paddingBottom: 32, paddingLeft: edge, paddingRight: right },
    row: { flexDirection: 'row', gap: across },
    // Half of the row, also where it is alone in it.
    tile: { flexBasis: '50%', flexShrink: 1, gap: 8 },
    picture: { width: '100%', aspectRatio: 1.5 },
    name: { fontSize: 15 },
  };
});
