import { DataContext } from '../../core/context/DataContext';
import { queryClient } from '../../core/data/client';
import { useRecord, type RecordQuery } from '../../core/data/useRecord';
import { useRouteParams } from '../../routes/navigation';
import type { DeviceRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { currentUserId, pendingUserId, storedUser } from '../../services/store/session';

interface DeviceList {
  devices: DeviceRecord[];
  /** Whose devices they are. */
  userId: string;
  ownDeviceId: string;
}

/**
 * Whose devices the screen is about. The list that a refused sign-in opened is that account's, also where
 * somebody else is still signed in; any other is the signed-in user's.
 */
async function ownerOfList(isPending: boolean) {
  if (isPending) return (await pendingUserId()) ?? currentUserId();
  return (await storedUser())?._id ?? currentUserId();
}

const deviceList = (isPending: boolean): RecordQuery<DeviceList> => ({
  key: ['devices', isPending],
  async read() {
    const userId = (await ownerOfList(isPending)) ?? '';
    void DataContext.get().initializeSocket(userId);
    return {
      userId,
      ownDeviceId: (await NativeStorage.getItem<string>('deviceId')) ?? '',
      devices: userId ? await new SDKFactory().create('user').getDevicesByUserId(userId) : [],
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
  const { devices = [], userId = '', ownDeviceId = '' } = data ?? {};
  return { devices, userId, ownDeviceId, isPending, loading: state === 'loading', load: () => void again(), drop };
}
