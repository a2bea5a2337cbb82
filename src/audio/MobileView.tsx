import { StyleSheet, View } from 'react-native';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Text } from '../core/text/Text';
import type { AudioViewProps } from './AudioViewProps';
import { Cover } from './Cover';
import { PlayButton } from './PlayButton';
import { TrackList } from './TrackList';

/** An album or a list on a phone: the track that it opens on, and all of them below. */
export function MobileView({ page, preview, index, onTrackPress }: AudioViewProps) {
  return (
    <TrackList
      page={page}
      onTrackPress={onTrackPress}
      header={
        <>
          <ScreenHeader title={page.title} />
          <View style={styles.preview}>
            <Cover item={preview} style={styles.cover} />
            <View style={styles.text}>
              <Text bold numberOfLines={2} style={styles.title}>
                {preview.title}
              </Text>
              {preview.description ? (
                <Text numberOfLines={2} style={styles.about}>
                  {preview.description}
                </Text>
              ) : null}
              <PlayButton item={preview} isComing={page.isComing} play={() => onTrackPress(index)} />
            </View>
          </View>
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  preview: { flexDirection: 'row', alignItems: 'flex-end', gap: 16, padding: 16, paddingBottom: 24 },
  cover: { width: '46%' },
  text: { flex: 1, gap: 8 },
  title: { fontSize: 18 },
  about: { fontSize: 14, lineHeight: 20, opacity: 0.8 },
});
