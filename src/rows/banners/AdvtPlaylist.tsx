/*
 * Lays a row's sponsor pictures out in a carousel, one to the width on small screens and about
 * three on a desktop, with an advert below where those are enabled. A press hands the item to
 * `usePressedLink`, whose dialog is drawn beside the carousel and asks before the link is
 * followed. Without content the whole row, advert included, draws nothing.
 */
import { useCallback } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { SnapCarousel } from '../../component/UI/carousel/SnapCarousel';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Touchable } from '../../component/UI/Touchable';
import { measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useScreenEnabled, useThemeConfig } from '../../core/hooks/ThemeHooks';
import type { ContentRecord } from '../../services/records';
import { WIDE } from '../card/cardPicture';
import { imageButton } from '../card/imageButton';
import { slideFrame } from '../hero/slideFrame';
import type { RowProps } from '../RowProps';
import { useContentWidth } from '../useSliderWidth';
import { usePressedLink } from './usePressedLink';

/**
 * `BannerAds` is a named export, so it is passed on as `default`, the form in which `loadedPart`
 * gets its component.
 */
const BannerAds = loadedPart(async () => ({ default: (await import('./BannerAds')).BannerAds }));

const keyOf = ({ _id }: ContentRecord) => _id;

/** Pictures of the app's sponsors; each leads to its own address. */
export function AdvtPlaylist({ playlist }: RowProps) {
  const isDesktop = useIsDesktop();
  const hasAdvert = useScreenEnabled('admobAds');
  const { cardType } = useThemeConfig();
  const palette = useColorPalette();
  const width = useContentWidth();
  const { edge, across } = measures(isDesktop);
  const { ask, dialog } = usePressedLink(Infinity);

  // `ask` is a state setter and keeps its identity, so this function changes only with the theme
  // or the layout. The picture is the first non-empty address of the three, `file` before the
  // thumbnails.
  const renderItem = useCallback(
    (item: ContentRecord & { file?: string }) => (
      <View style={{ paddingHorizontal: isDesktop ? across / 2 : edge, paddingBottom: 8 }}>
        <Touchable
          accessibilityRole={imageButton}
          accessibilityLabel={item.title}
          pressedOpacity={1}
          onPress={() => ask(item)}
          style={[slideFrame(cardType, palette).box, slideFrame(cardType, palette).button, { borderRadius: 14 }]}
        >
          <ImageComponent
            source={{ uri: item.file || item.thumbnail || item.horizontalThumbnail }}
            borderRadius={14}
            style={{ width: '100%', aspectRatio: WIDE }}
          />
        </Touchable>
      </View>
    ),
    [ask, cardType, palette, isDesktop, edge, across],
  );

  // Must stay below the hooks: leaving earlier would change how many run when content arrives.
  if (!playlist.content?.length) return null;
  // On a desktop a width of 1200 gives slides of 378. Each has `across / 2` of padding at its
  // side, which is taken off `inset` so that both together come to `edge`; on small screens the
  // padding is `edge` itself and the inset 0.
  return (
    <View style={{ marginBottom: 16 }}>
      <SnapCarousel
        data={playlist.content}
        keyOf={keyOf}
        renderItem={renderItem}
        sliderWidth={width}
        itemWidth={!isDesktop ? width : Math.round(width * 0.315)}
        inset={isDesktop ? edge - across / 2 : 0}
        layout={PlatformUtility.isNative() ? 'tinder' : 'default'}
      />
      {hasAdvert && <BannerAds />}
      {dialog}
    </View>
  );
}
