/*
 * Offers two ways out of a sign-in held up by the device limit: freeing a device or going home.
 * Both clear the stored 'deleted-device' entry, close the dialog and replace the navigation
 * history.
 */
import { View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Modal } from '../../component/UI/modal/Modal';
import { Text } from '../../core/text/Text';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { pendingSignIn } from '../../session/pendingSignIn';
import { useNavigator } from '../form/useNavigator';

/** Asks somebody whom the device limit holds up, and who wants to leave, which way to take. */
export function OptionsModalComponent({ onClose }: { onClose: () => void }) {
  const { reset } = useNavigator();
  // The pending sign-in is kept, since the device list is opened with pending set. The entry is
  // removed before the reset, so the next screen does not find it.
  const changeDevice = async () => {
    await NativeStorage.removeItem('deleted-device');
    onClose();
    reset({ index: 0, routes: [{ name: RouteNames.DEVICES_LIST, params: { pending: true } }] });
  };
  // Going home gives the attempt up, so the pending sign-in is dropped too. With a single route
  // after the reset, going back cannot return to the sign-in.
  const navigateToHome = async () => {
    onClose();
    await pendingSignIn.drop();
    await NativeStorage.removeItem('deleted-device');
    reset({ index: 0, routes: [{ name: RouteNames.HOME }] });
  };
  return (
    <Modal
      visible
      title="Are you sure you want to go back?"
      onRequestClose={onClose}
      content={
        <View style={{ gap: 12, paddingVertical: 16 }}>
          <Text quiet>You can log out other devices and log into this device...</Text>
          <Button title="Logout another Device" onPress={() => void changeDevice()} />
          <Button wired title="Go to Home" onPress={() => void navigateToHome()} />
        </View>
      }
    />
  );
}
