/*
 * Draws a menu row as a quiet button whose title is also the label that a screen reader speaks.
 */
import { View } from 'react-native';
import { Button } from '../../component/UI/button/Button';

interface Props {
  icon: string;
  title: string;
  onPress: () => void;
}

/** One row of the menu. */
export const BaseButton = ({ icon, title, onPress }: Props) => (
  <View style={{ marginBottom: 10 }}>
    <Button quiet icon={icon} title={title} titleSize={18} accessibilityLabel={title} onPress={onPress} />
  </View>
);
