/*
 * Draws a row's title as a second-level heading that may also open the whole list. Usually the
 * text itself is both heading and press target. In a browser, where the title is the only way to
 * the list, the heading goes around a `Touchable` that takes the press and holds the text.
 */
import { View, type ViewProps } from 'react-native';
import { readableOn } from '../base/colours';
import { Touchable } from '../component/UI/Touchable';
import { usePlatform } from '../core/form';
import { useColorPalette, useThemeConfig, useTitleColour } from '../core/hooks/ThemeHooks';
import { headingBox, headingText } from '../core/text/headingProps';
import { Text } from '../core/text/Text';
import { TextUtility } from '../core/text/TextUtility';
import { inBrowser } from '../platform/target';
import type { PlaylistRecord } from '../services/records';

interface Props {
  playlist: PlaylistRecord;
  /**
   * Left out, it counts as false here; `Playlist` fills in true before a row is drawn.
   */
  visibleName?: boolean;
  isTrailerCarousel?: boolean;
  onPress?: () => void;
  /** Nothing else in the row leads where a press on the title does: the keyboard stops at it. */
  isOnlyWay?: boolean;
}

/** The title over a row. A list without items has none. */
export function PlaylistNameComponent({ playlist, visibleName, isTrailerCarousel, onPress, isOnlyWay }: Props) {
  const { playlistConfiguration } = useThemeConfig();
  const { buttonTextColor } = useColorPalette();
  const titleColour = useTitleColour();
  const platform = usePlatform();
  if (!visibleName || !playlist.content?.length) return null;

  const title = playlist.name;
  // All three are needed: without `onPress` there is nothing for the keyboard to stop at, so the
  // title stays plain text.
  const isStop = inBrowser && isOnlyWay && onPress;
  // Heading and press are left off this text when the wrappers below carry them, so neither is
  // there twice.
  const words = (
    <Text
      {...(!isStop && headingText(2))}
      bold
      numberOfLines={2}
      onPress={isStop ? undefined : onPress}
      style={[
        {
          width: '100%',
          fontSize: platform.select(TextUtility.getFontSize(playlistConfiguration)),
          textTransform: TextUtility.getFontTransform(playlistConfiguration),
        },
        // Over a trailer the ground is the film.
        { color: isTrailerCarousel ? readableOn('#000000', buttonTextColor) : titleColour },
      ]}
    >
      {title}
    </Text>
  );
  return (
    <View {...headingBox('Playlist name', title)} style={{ width: '100%' }}>
      {isStop ? (
        <View {...(headingText(2) as ViewProps)}>
          <Touchable onPress={onPress}>{words}</Touchable>
        </View>
      ) : (
        words
      )}
    </View>
  );
}
