/*
 * Draws a tappable card whose press opens the packages screen. It keeps no state: its ground and
 * arrow colours come from the theme's palette, its texts are fixed.
 */
import { View } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { RouteNames } from '../../routes/RouteNames';
import { useNavigator } from '../form/useNavigator';
import { card } from './deviceCardStyle';

/** The other way to more devices. */
export function UpgradeMyPlanCardComponent() {
  const { backgroundColor, buttonColor } = useColorPalette();
  // This navigator acts only while its screen is focused, so a press that lands after the viewer
  // has left opens nothing.
  const { navigate } = useNavigator();
  return (
    <Touchable onPress={() => navigate(RouteNames.PACKAGES)} style={[card, { backgroundColor, marginBottom: 20 }]}>
      <View style={{ flex: 1, gap: 4 }}>
        <Text style={{ color: 'gold', fontWeight: '800', fontSize: 18 }}>Upgrade Your Plan</Text>
        <Text>Find better Video Quality, increase the number of Devices and Different type of Devices Support</Text>
      </View>
      <Icon iconType={4} iconName="right" size={26} color={buttonColor} />
    </Touchable>
  );
}
