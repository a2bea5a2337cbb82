import { useEffect } from 'react';
import { DataContext, useDataContext } from '../../core/context/DataContext';
import { queryClient } from '../../core/data/client';
import { useRecord, type RecordQuery } from '../../core/data/useRecord';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useRouteParams } from '../../routes/navigation';
import type { DeviceRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { pendingUserId, storedUser } from '../../services/store/session';
import { pendingSignIn } from '../../session/pendingSignIn';
import { HELD_UP } from '../../session/readSignInReply';
import { useNavigator } from '../form/useNavigator';

interface DeviceList {
  devices: DeviceRecord[];
  /** Whose devices they are. */
  userId: string;
  ownDeviceId: string;
  /** What holds the owner up. */
  reason?: string;
}

/**
 * Whose devices the screen is about. The list that a refused sign-in opened is that account's, also where
 * somebody else is still signed in; any other is the signed-in user's.
 */
async function ownerOfList(isPending: boolean) {
  return (isPending && (await pendingUserId())) || (await storedUser())?._id;
}

const isActive = ({ status = 1 }: DeviceRecord) => status === 1;

const deviceList = (isPending: boolean): RecordQuery<DeviceList> => ({
  key: ['devices', isPending],
  async read() {
    const userId = (await ownerOfList(isPending)) ?? '';
    void DataContext.get().initializeSocket(userId);
    return {
      userId,
      reason: isPending ? HELD_UP[(await pendingSignIn.read())?.reason ?? 'DEVICES_LIMIT_REACHED'] : undefined,
      ownDeviceId: (await NativeStorage.getItem<string>('deviceId')) ?? '',
      devices: userId ? (await new SDKFactory().create('user').getDevicesByUserId(userId)).filter(isActive) : [],
    };
  },
});

/** The devices on which the account is signed in, as they are each time the screen comes into view. */
export function useDevices() {
  const isPending = Boolean(useRouteParams('devices-list').pending);
  const query = deviceList(isPending);
  const { data, state, again } = useRecord(query);

  const drop = (deviceId: string) =>
    void queryClient.setQueryData<DeviceList>(
      query.key,
      (list) => list && { ...list, devices: list.devices.filter(({ _id }) => _id !== deviceId) },
    );
  const { devices = [], userId = '', ownDeviceId = '', reason } = data ?? {};

  // They are in by now, here or in another tab: nothing holds them up any more.
  const navigator = useNavigator();
  const isIn = useDataContext(({ user }) => isPending && Boolean(userId) && user?._id === userId);
  useEffect(() => {
    if (isIn) NavigationUtility.navigateToHome(navigator);
  }, [isIn, navigator]);

  return {
    devices,
    userId,
    ownDeviceId,
    reason,
    isPending,
    isGuest: data?.userId === '',
    loading: state === 'loading',
    hasFailed: state === 'failed',
    load: () => void again(),
    drop,
  };
}
