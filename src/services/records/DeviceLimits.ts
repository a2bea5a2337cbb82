/** Where and on how many devices a user may watch. */
export interface DeviceLimits {
  /** The user's packages limit the devices. */
  restrictionEnabled: boolean;
  maxDevices?: number;
  platforms?: string[];
}
