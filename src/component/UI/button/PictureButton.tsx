import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Icon, type IconProps } from '../icon/Icon';
import { Touchable, type TouchableProps } from '../Touchable';

interface Props extends Omit<TouchableProps, 'style' | 'children'> {
  accessibilityLabel: string;
  icon: Pick<IconProps, 'name' | 'iconType' | 'iconName'>;
  style?: StyleProp<ViewStyle>;
}

/** What can be pressed on a picture, such as its back, share and heart: white on a dark disc, and so seen on any of them. */
export const PictureButton = ({ icon, style, ...rest }: Props) => (
  <Touchable small {...rest} style={[styles.disc, style]}>
    <Icon {...icon} size={24} color="#ffffff" />
  </Touchable>
);

const SIZE = 40;
const styles = StyleSheet.create({
  disc: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
});
