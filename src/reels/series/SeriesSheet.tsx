/*
 * Shows the wide picture and the description of a series in a sheet over half the window. It has
 * no state: pulling the handle and pressing the cross both call `onClose`, and the parent takes
 * the sheet away.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { SheetHandle } from '../../component/UI/sheet/SheetHandle';
import { Touchable } from '../../component/UI/Touchable';
import { Text } from '../../core/text/Text';
import type { ContentRecord } from '../../services/records';
import { UprightSheet } from '../upright/UprightSheet';

/** What a short series is about. */
export function SeriesSheet({ series, onClose }: { series?: ContentRecord; onClose: () => void }) {
  // In a window 800 high the sheet gets 400 and the picture 160.
  const { height } = useWindowDimensions();
  // The series may be missing: the picture then has no address, and without a description the
  // heading `About` goes too. The cross comes after the scrolling part and outside it, so it stays
  // on top while a long text moves.
  return (
    <UprightSheet label="About the series" height={height / 2} onClose={onClose}>
      <SheetHandle onPull={onClose} />
      <ScrollView>
        <ImageComponent
          source={{ uri: series?.horizontalThumbnail }}
          blurhash={series?.blurHash?.horizontal}
          style={{ height: height / 5 }}
        />
        {series?.description ? (
          <View style={styles.words}>
            <Text bold accessibilityRole="header" style={styles.heading}>
              About
            </Text>
            <Text style={styles.text}>{series.description}</Text>
          </View>
        ) : null}
      </ScrollView>
      <Touchable small accessibilityLabel="Close" onPress={onClose} style={styles.close}>
        <Icon iconType="AntDesign" iconName="close" size={20} color="#ffffff" />
      </Touchable>
    </UprightSheet>
  );
}

const styles = StyleSheet.create({
  words: { gap: 8, padding: 16 },
  heading: { color: '#ffffff', fontSize: 16 },
  text: { color: '#cccccc', fontSize: 14, lineHeight: 20 },
  close: {
    position: 'absolute',
    top: 36,
    right: 12,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
