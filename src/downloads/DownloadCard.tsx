/*
 * Shows one download as a card: its picture, title, facts, a bar and a line of status, with a
 * button for its options. Pressing the card plays the item, and both presses are handed to the
 * owner. The picture comes from its address until the film is downloaded and a copy on the phone
 * is found. Progress is passed in separately, so the item need not change with every step of the
 * transfer.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../component/UI/icon/Icon';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Touchable } from '../component/UI/Touchable';
import { useColorPalette, useIconColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { files } from '../platform/files';
import { factsOf, statusText } from './describeDownload';
import type { DownloadItem } from './DownloadStore';
import { picturePath } from './filePaths';

interface Props {
  /**
   * The card is memoised and props are compared by identity: a changed download has to come as a
   * new object, and an unchanged one as the same.
   */
  item: DownloadItem;
  /** Per cent, while it is on its way. */
  progress?: number;
  /**
   * Should stay the same function between draws, as should the one below, or each card is drawn
   * again with every step of any download.
   */
  onPlay: (item: DownloadItem) => void;
  onOptions: (contentId: string) => void;
}

/** The picture on the phone; while there is none, the one that it is made from. */
function usePicture(item: DownloadItem): string | undefined {
  // Without a picture both parts are undefined: nothing is looked up on the phone and no address
  // is given.
  const { address, path } = picturePath(item) ?? {};
  const [kept, setKept] = useState<string>();
  const { downloadingStatus } = item;
  useEffect(() => {
    // Drops an answer that comes after the card has gone, or after the path or status has changed.
    let isHere = true;
    // Asked only once the download is complete. The status is among the dependencies, so a card on
    // display looks again when its film finishes.
    if (path && downloadingStatus === 'downloaded') void files.addressOf(path).then((found) => isHere && setKept(found));
    return () => {
      isHere = false;
    };
  }, [path, downloadingStatus]);
  // An address found on the phone wins; until the lookup has answered, or if it finds nothing, the
  // other one stays.
  return kept ?? address;
}

/** One download: what it is, and how far. */
export const DownloadCard = memo(function DownloadCard({ item, progress, onPlay, onOptions }: Props) {
  const { textColor, buttonColor } = useColorPalette();
  const iconColor = useIconColour();
  const { contentId, video, downloadingStatus } = item;
  // A finished film counts as 100 whatever progress says. A waiting one has no share: screen
  // readers are told 0, while the bar is drawn 1% wide so that it can be seen. At 25, both use 25.
  const share = downloadingStatus === 'downloaded' ? 100 : progress;
  const facts = factsOf(item);
  return (
    <View style={[styles.card, { backgroundColor: `${textColor}20` }]}>
      <Touchable accessibilityLabel={`Play ${video.title}`} onPress={() => onPlay(item)} style={styles.film}>
        <View style={styles.picture}>
          <ImageComponent source={{ uri: usePicture(item) }} blurhash={video.blurHash?.horizontal} style={StyleSheet.absoluteFill} />
          <View style={styles.shade} />
          <Icon iconType="MaterialIcons" iconName="play-arrow" size={28} color="#ffffff" />
        </View>
        <View style={styles.words}>
          <Text bold numberOfLines={1} style={styles.title}>
            {video.title}
          </Text>
          {facts !== '' && (
            <Text quiet numberOfLines={1} style={styles.small}>
              {facts}
            </Text>
          )}
          <View
            accessibilityRole="progressbar"
            accessibilityLabel={`Download of ${video.title}`}
            aria-valuemin={0}
            aria-valuemax={100}
            aria-valuenow={share ?? 0}
            style={[styles.bar, { backgroundColor: `${textColor}33` }]}
          >
            <View style={{ height: '100%', width: `${share || 1}%`, backgroundColor: buttonColor }} />
          </View>
          <Text quiet style={styles.small}>
            {statusText(item, progress)}
          </Text>
        </View>
      </Touchable>
      <Touchable accessibilityLabel={`Options of ${video.title}`} onPress={() => onOptions(contentId)} style={styles.more}>
        <Icon iconType="MaterialIcons" iconName="more-vert" size={28} color={iconColor} />
      </Touchable>
    </View>
  );
});

/**
 * Clipping gives the picture and the filled part of the bar the round corners of what holds them.
 * The shade lies between picture and icon, so the white arrow stands out on a bright picture too.
 */
const styles = StyleSheet.create({
  card: { height: 100, flexDirection: 'row', borderRadius: 12, overflow: 'hidden' },
  film: { flex: 1, flexDirection: 'row' },
  picture: { width: 130, alignItems: 'center', justifyContent: 'center' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: '#00000066' },
  words: { flex: 1, justifyContent: 'center', gap: 5, paddingLeft: 12 },
  title: { fontSize: 15 },
  small: { fontSize: 12 },
  bar: { height: 4, borderRadius: 2, overflow: 'hidden' },
  more: { width: 48, alignItems: 'center', justifyContent: 'center' },
});
