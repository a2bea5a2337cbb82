/*
 * Draws a round button from three things in the data context: whether the viewer is signed in,
 * their name and their picture. A signed-in viewer sees the picture, or initials when there is
 * none; a visitor sees a fixed grey glyph.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { initialsOf } from '../../base/initialsOf';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useDataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

/** The viewer's picture or initials; a silhouette for a visitor. */
export function ProfileIconNative({ onPress }: { onPress: () => void }) {
  const { signedIn, name, picture } = useDataContext(({ isUserAuthorized, user }) => ({
    signedIn: isUserAuthorized,
    name: user?.name,
    picture: user?.img,
  }));
  const { primaryColor } = useColorPalette();
  // One callback serves both cases and is not told which applies. Only the label changes between
  // profile and login, so the caller has to lead each viewer to the right place.
  return (
    <Touchable small accessibilityLabel={signedIn ? 'Go to Profile' : 'Login'} onPress={onPress}>
      {signedIn ? (
        <View style={[styles.circle, { backgroundColor: primaryColor }]}>
          {picture ? (
            <ImageComponent source={{ uri: picture }} style={styles.picture} />
          ) : (
            <Text bold style={{ fontSize: 11, color: readableOn(primaryColor, '#ffffff') }}>
              {initialsOf(name)}
            </Text>
          )}
        </View>
      ) : (
        <Icon iconType="MaterialIcons" iconName="person" size={30} color="#939598" />
      )}
    </Touchable>
  );
}

/**
 * The radius is half of 30, which makes a circle, and the hidden overflow cuts the square picture
 * to it.
 */
const styles = StyleSheet.create({
  circle: { width: 30, height: 30, borderRadius: 15, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
});
