/*
 * Shows the viewer's saved reels as a grid of upright pictures and sends anyone who is not signed
 * in to the home screen. The outer component decides who may see the grid, and the grid reads the
 * reels, so nothing is asked for a guest. The grid first measures its own width, and only then
 * draws the list with tiles that fill it.
 */
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { sizedPicture } from '../base/sizedPicture';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Notice } from '../component/UI/page/Notice';
import { Touchable } from '../component/UI/Touchable';
import { resetTo } from '../core/context/resetTo';
import { useRecord } from '../core/data/useRecord';
import { useIsDesktop, useMeasures } from '../core/form';
import { useIconText, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { ContentUtility } from '../core/utilities/ContentUtility';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { GridShapes } from '../rows/shapes/GridShapes';
import type { ContentRecord } from '../services/records';
import { savedReels } from './queries';

/** Every visit asks again: reels are saved and given up in the feed. */
const query = { ...savedReels, fresh: 0 };

/** The reels that the signed-in viewer has saved. A press opens the feed at that one. */
export default function SavedReelsScreen() {
  const [isUserAuthorized] = useUserAuthenticated();
  // Also runs when the viewer signs out while the screen is open. Until the reset takes effect,
  // the header stands without a grid.
  useEffect(() => {
    if (!isUserAuthorized) resetTo({ name: RouteNames.HOME });
  }, [isUserAuthorized]);
  const title = useIconText('savedReels') || 'Saved Reels';
  return (
    <LinearGradientWidget>
      <ScreenHeader title={title} />
      {isUserAuthorized && <Grid />}
    </LinearGradientWidget>
  );
}

function Grid() {
  const navigation = useAppNavigation();
  const { data = [], state, again } = useRecord(query);
  // Zero means not measured yet.
  const [width, setWidth] = useState(0);
  const columns = useIsDesktop() ? 6 : 3;
  const { edge, right, across, down } = useMeasures();
  const reels = useIconText('reels') || 'Reels';
  // These ways out come after all hooks, whose order must be the same in every draw.
  if (state === 'loading') return <GridShapes />;
  if (state === 'failed') return <Notice persistent text="Your saved reels could not be loaded." retry={again} />;
  if (!data.length) {
    return (
      <Notice
        text="No Content Available"
        detail="The reels that you save are kept here."
        action={{ title: reels, onPress: () => navigation.navigate(RouteNames.REELS) }}
      />
    );
  }

  // What remains after both margins and the gaps, shared by the columns. With a width of 360,
  // margins of 16, gaps of 8 and three columns: (360 - 32 - 16) / 3 = 104. The margins and gaps
  // must match those given to the list below. Before the measuring, the result would be negative.
  const tile = { width: (width - edge - right - across * (columns - 1)) / columns, aspectRatio: 9 / 16 };
  // The feed starts from `reelId`; ReelsScreen does not read the title.
  const open = (reel: ContentRecord) =>
    navigation.push(RouteNames.REELS, { reelId: reel._id, title: ContentUtility.getContentUrlTitle(reel) });
  // Drawn even without a list, because its layout is what tells the width. A later change of size
  // comes the same way and resizes the tiles.
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <FlatList
          // Another number of columns needs another list.
          key={columns}
          data={data}
          numColumns={columns}
          keyExtractor={({ _id }) => _id}
          showsVerticalScrollIndicator={false}
          columnWrapperStyle={{ gap: across }}
          contentContainerStyle={{ gap: down, paddingLeft: edge, paddingRight: right, paddingBottom: down }}
          renderItem={({ item }) => (
            <Touchable accessibilityRole="link" accessibilityLabel={item.title} onPress={() => open(item)} style={tile}>
              <ImageComponent
                upright
                source={{ uri: sizedPicture(item.verticalThumbnail ?? item.horizontalThumbnail, tile.width) }}
                blurhash={item.blurHash?.vertical}
                borderRadius={14}
                style={styles.fill}
              />
            </Touchable>
          )}
        />
      )}
    </View>
  );
}

/**
 * Serves both the measured frame and each picture, which fills its tile.
 */
const styles = StyleSheet.create({ fill: { flex: 1 } });
