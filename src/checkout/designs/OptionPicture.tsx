import { StyleSheet, useWindowDimensions } from 'react-native';
import { ImageComponent } from '../../component/UI/image/ImageComponent';

/** So much of a low window, or a phone that lies down would show the picture and not what it costs. */
const MOST = 0.3;

export function OptionPicture({ uri }: { uri: string | undefined }) {
  const { height } = useWindowDimensions();
  return <ImageComponent source={{ uri }} borderRadius={12} style={[styles.picture, { maxHeight: height * MOST }]} />;
}

const styles = StyleSheet.create({ picture: { width: '100%', aspectRatio: 16 / 9 } });
