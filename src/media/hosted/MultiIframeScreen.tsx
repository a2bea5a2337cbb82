import { FlatList } from 'react-native';
import { readableOn } from '../../base/colours';
import { sizedPicture } from '../../base/sizedPicture';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { MultiIframe } from '../../services/records';
import { hostedPages } from '../queries';

/** The pages that the customer lists, as a grid. */
export default function MultiIframeScreen() {
  const navigation = useAppNavigation();
  const { textColor, buttonColor } = useColorPalette();
  const { data, state, again } = useRecord(hostedPages);
  const pages = data?.iframes ?? [];
  const styles = useStyles();
  const columns = columnsOf(useIsDesktop());
  return (
    <LinearGradientWidget>
      {state === 'loading' ? (
        <Spinner visible />
      ) : pages.length ? (
        <FlatList
          // Another number of columns needs another list.
          key={columns}
          data={pages}
          numColumns={columns}
          keyExtractor={({ title, url }, index) => `${index} ${title} ${url}`}
          renderItem={({ item }) => <Tile page={item} />}
          ListHeaderComponent={
            <Text bold accessibilityRole="header" style={styles.title}>
              {data?.title}
            </Text>
          }
          showsVerticalScrollIndicator={false}
          columnWrapperStyle={styles.row}
          contentContainerStyle={styles.list}
        />
      ) : (
        <Notice text="No content available" retry={state === 'failed' ? again : undefined} />
      )}
      {state !== 'loading' && (
        <Touchable
          accessibilityLabel="Go back"
          onPress={() => NavigationUtility.goBack(navigation)}
          style={[styles.back, { backgroundColor: `${textColor}90` }]}
        >
          <Icon iconType="Ionicons" iconName="arrow-back" size={26} color={readableOn(textColor, buttonColor)} />
        </Touchable>
      )}
    </LinearGradientWidget>
  );
}

function Tile({ page: { title, thumbnail, url } }: { page: MultiIframe }) {
  const navigation = useAppNavigation();
  const styles = useStyles();
  // At most so wide, in points.
  const width = useIsDesktop() ? 300 : 220;
  const open = () => {
    // A second press before the page has taken over would open it twice.
    if (navigation.isFocused()) navigation.navigate(RouteNames.THIRD_PARTY_MULTI, { title, iframeUrl: url });
  };
  return (
    <Touchable accessibilityLabel={title} onPress={open} style={styles.tile}>
      <ImageComponent source={{ uri: sizedPicture(thumbnail, width) }} borderRadius={10} style={styles.picture} />
      <Text numberOfLines={2} style={styles.name}>
        {title}
      </Text>
    </Touchable>
  );
}

const columnsOf = (isDesktop: boolean) => (isDesktop ? 4 : 2);
const useStyles = formStyles((isDesktop) => ({
  list: { maxWidth: 1300, paddingHorizontal: 16, paddingBottom: 32 },
  // Beside the way back.
  title: { minHeight: 60, paddingLeft: 48, paddingVertical: 16, fontSize: 20 },
  row: { gap: 16 },
  tile: { width: `${100 / columnsOf(isDesktop) - 2}%`, paddingBottom: 24, gap: 8 },
  picture: { width: '100%', aspectRatio: 1.5 },
  name: { fontSize: 15 },
  back: { position: 'absolute', top: 10, left: 10, width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
}));
