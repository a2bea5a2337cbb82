export interface DeviceDescription {
  /** The name its owner gave it, when the system tells. */
  deviceName: string | null;
  brand: string | null;
  model: string | null;
  systemName: string | null;
  baseOs: string | null;
}

export interface Device {
  describe(): DeviceDescription;
}
