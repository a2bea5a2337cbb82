export interface PickedFile {
  name: string;
  /** The MIME type; empty when the device doesn't know it. */
  type: string;
  /** In bytes. */
  size: number;
  /** Where it lies on the device, for as long as the app runs. */
  uri: string;
}

export interface FilePicker {
  /** Lets the viewer choose one file with the device's own chooser; nothing when they don't. */
  pick(kind: 'video' | 'image'): Promise<PickedFile | undefined>;
}
