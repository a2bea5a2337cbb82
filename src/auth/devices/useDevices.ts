import { useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { eventBus } from '../../base/eventBus';
import { DataContext } from '../../core/context/DataContext';
import { SDKFactory } from '../../services/SDKFactory';
import type { DeviceRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { currentUserId, pendingUserId, storedUser } from '../../services/store/session';

interface DeviceList {
  devices: DeviceRecord[];
  /** Whose devices they are. */
  userId: string;
  ownDeviceId: string;
  loading: boolean;
}

/**
 * Whose devices the screen is about. The list that a refused sign-in opened is that account's, also where
 * somebody else is still signed in; any other is the signed-in user's.
 */
async function ownerOfList(isPending: boolean) {
  if (isPending) return (await pendingUserId()) ?? currentUserId();
  return (await storedUser())?._id ?? currentUserId();
}

/** The devices on which the account is signed in, as they are each time the screen comes into view. */
export function useDevices() {
  const navigation = useNavigation();
  const { pending } = (useRoute().params ?? {}) as { pending?: boolean };
  const isPending = Boolean(pending);
  const [list, setList] = useState<DeviceList>({ devices: [], userId: '', ownDeviceId: '', loading: true });

  const underWay = useRef(false);
  const load = useCallback(async () => {
    if (underWay.current) return;
    underWay.current = true;
    const change = (now: Partial<DeviceList>) => setList((before) => ({ ...before, ...now }));
    change({ loading: true });
    try {
      const userId = (await ownerOfList(isPending)) ?? '';
      const ownDeviceId = (await NativeStorage.getItem<string>('deviceId')) ?? '';
      change({ userId, ownDeviceId });
      void DataContext.get().initializeSocket(userId);
      const devices = userId ? await new SDKFactory().create('user').getDevicesByUserId(userId) : [];
      change({ devices, loading: false });
    } catch (error) {
      console.error('Error loading device list:', error);
      change({ loading: false });
    }
    underWay.current = false;
  }, [isPending]);

  useEffect(() => {
    void load();
    const stops = [eventBus.on('LOGOUT', load), navigation.addListener('focus', load)];
    return () => stops.forEach((stop) => stop());
  }, [load, navigation]);

  const drop = (deviceId: string) =>
    setList((before) => ({ ...before, devices: before.devices.filter(({ _id }) => _id !== deviceId) }));
  return { ...list, isPending, load, drop };
}
