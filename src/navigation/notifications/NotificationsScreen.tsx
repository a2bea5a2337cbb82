/*
 * Centres the notifications on a screen that fills its room, and hands them the navigation object
 * that they listen to.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { View } from 'react-native';
import { Notifications } from './Notifications';

export default function NotificationsScreen() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return (
    <View style={{ flex: 1, alignItems: 'center' }}>
      <Notifications navigation={navigation} />
    </View>
  );
}
