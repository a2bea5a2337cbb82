/*
 * Shows one signed-in device and lets the viewer sign it out, unless it is the one in use. A press
 * first stores the device's id, then either signs the device out at once or leads to the code
 * screen, depending on whether the viewer is already let in. The list above owns the devices: the
 * card reports a finished sign-out through `onSignedOut` and leaves the removal to it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { shorten } from '../../base/shorten';
import { Toast } from '../../base/Toast';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette, useIconColour, useOnButtonColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { RouteNames } from '../../routes/RouteNames';
import type { DeviceRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { pendingSignIn } from '../../session/pendingSignIn';
import { signDeviceOut } from '../../session/signDeviceOut';
import { useNavigator } from '../form/useNavigator';
import { useDeviceCard } from './useDeviceCard';

/**
 * Keys are in lower case, because the lookup lowers the type first. A new one with a capital would
 * never be found.
 */
const GLYPHS = new Map(
  Object.entries({
    browser: 'chrome',
    'android tv': 'monitor',
    androidtv: 'monitor',
    tv: 'monitor',
  }),
);

/**
 * `Android TV` becomes `android tv` and gets the monitor. A missing type looks up the empty
 * string, finds nothing and gets the phone, as does any unknown type.
 */
const deviceGlyph = (type?: string) => GLYPHS.get(type?.toLowerCase() ?? '') ?? 'smartphone';

/** In the words of the viewer's own place. */
const signInTime = (createdAt: string) => {
  const time = new Date(createdAt);
  // An unreadable date would otherwise be shown as the words "Invalid Date".
  if (Number.isNaN(time.getTime())) return '';
  return time.toLocaleString(undefined, {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
};

interface Props {
  device: DeviceRecord;
  userId: string;
  isOwn: boolean;
  /** The owner has not got in yet, and proves the choice by a code. */
  isPending: boolean;
  /**
   * Called once the sign-out has succeeded, not when the button is pressed.
   */
  onSignedOut: (deviceId: string) => void;
}

export function DeviceCard({ device, userId, isOwn, isPending, onSignedOut }: Props) {
  const { buttonColor } = useColorPalette();
  const iconColor = useIconColour();
  const onButton = useOnButtonColour();
  const card = useDeviceCard();
  const navigator = useNavigator();
  const [busy, setBusy] = useState(false);

  // The order matters: if `signDeviceOut` fails, the device stays in the list and the stored id is
  // kept, for neither of the later steps runs.
  const removeDevice = async () => {
    await signDeviceOut(userId, device._id);
    onSignedOut(device._id);
    await NativeStorage.removeItem('deleted-device');
  };

  const confirmByCode = async () =>
    navigator.navigate(RouteNames.OTP, { emailOrPhone: await pendingSignIn.username(), continueLogin: true });

  const logoutDevice = async () => {
    setBusy(true);
    try {
      // Stored before the ways part, because the way by code leaves this screen and the choice
      // would be lost with it. The direct way removes the id again when it is done.
      await NativeStorage.setItem('deleted-device', device._id);
      // Being authorized is read at the moment of the press, not at the last drawing. A pending
      // viewer goes by code even if authorized.
      await (DataContext.get().isUserAuthorized && !isPending ? removeDevice() : confirmByCode());
    } catch (error) {
      console.error('facing error to load the devices data', error);
      Toast.showWarning('Something went wrong. Try again.');
    }
    // Reached after success and failure alike, since the `catch` lets nothing through. Without it
    // a failed attempt would leave the button disabled.
    setBusy(false);
  };

  return (
    <View style={card}>
      <View style={[styles.glyph, { borderColor: iconColor }]}>
        <Icon iconType="Feather" iconName={deviceGlyph(device.deviceType)} size={24} color={iconColor} />
      </View>
      <View style={styles.words}>
        <Text style={{ fontSize: 16 }}>{shorten(device.deviceName, 20)}</Text>
        <Text style={{ fontSize: 10 }}>{signInTime(device.createdAt)}</Text>
      </View>
      {isOwn ? (
        <Text style={[styles.own, { color: iconColor, borderColor: iconColor }]}>Current device</Text>
      ) : (
        <Button
          type="text"
          title="Log out"
          accessibilityLabel={`Log out ${device.deviceName ?? ''}`}
          disabled={busy}
          onPress={logoutDevice}
          style={[styles.button, { backgroundColor: buttonColor, opacity: busy ? 0.6 : 1 }]}
          textStyle={{ color: onButton }}
        />
      )}
    </View>
  );
}

/**
 * A radius of 22 is half of the 44 point box and makes a circle; on iOS the box keeps square
 * corners.
 */
const styles = StyleSheet.create({
  glyph: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: PlatformUtility.isIOS() ? 0 : 22,
  },
  words: { flex: 1, gap: 4 },
  own: { borderWidth: StyleSheet.hairlineWidth, borderRadius: 2, paddingVertical: 4, paddingHorizontal: 8 },
  button: { borderRadius: 6, paddingVertical: 10, paddingHorizontal: 14 },
});
