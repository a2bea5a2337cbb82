import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { shapedPicture, WIDE } from '../card/cardPicture';
import { imageButton } from '../card/imageButton';
import { useCardsState } from './CardsState';
import { PlayingFilm } from './PlayingFilm';
import { useVideoCardsConfig } from './useVideoCardsConfig';

/** One film of a playing row: its picture, and the film itself when the row has come to rest at it. */
export function VideoCard({ video, index }: { video: ContentRecord; index: number }) {
  const { cardWidth } = useVideoCardsConfig();
  const state = useCardsState();
  const { uri, blurhash } = shapedPicture(video, true);
  // What is live has begun before anybody could see a picture of it.
  const cover = !video.live && <ImageComponent source={{ uri }} blurhash={blurhash} style={StyleSheet.absoluteFill} />;
  return (
    <Touchable
      accessibilityRole={imageButton}
      accessibilityLabel={video.title}
      pressedOpacity={0.9}
      onPress={() => state.onPlay(video)}
      style={[styles.card, { width: cardWidth }]}
    >
      {state.index === index ? <PlayingFilm video={video} cover={cover} /> : cover}
      <LinearGradient
        colors={isWeb ? ['#000000', '#00000000'] : ['#00000000', '#000000']}
        style={[styles.band, isWeb ? styles.top : styles.bottom]}
      >
        <Text numberOfLines={1} style={styles.title}>
          {video.title}
        </Text>
      </LinearGradient>
    </Touchable>
  );
}

// The browser's player has its own controls along the bottom.
const isWeb = PlatformUtility.isWeb();
const styles = StyleSheet.create({
  card: { alignSelf: 'center', aspectRatio: WIDE, borderRadius: 15, overflow: 'hidden', backgroundColor: '#000000' },
  band: { position: 'absolute', left: 0, right: 0, height: 40 },
  bottom: { bottom: 0, justifyContent: 'flex-end' },
  top: { top: 0 },
  title: { width: '90%', left: 10, marginVertical: 10, color: '#ffffff' },
});
