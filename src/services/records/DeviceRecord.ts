/** One signed-in device of a user. */
export interface DeviceRecord {
  _id: string;
  deviceName: string;
  deviceType: string;
  createdAt: string;
  status: number;
}
