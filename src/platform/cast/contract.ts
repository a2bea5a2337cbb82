export interface CastDevice {
  id: string;
  name: string;
}

export interface CastStatus {
  /** Every receiver that answers, once. */
  devices: CastDevice[];
  connection: 'none' | 'connecting' | 'connected';
  /** The receiver of the connection. */
  device?: CastDevice;
  /** What that plays for this app, perhaps since an earlier run. */
  playing?: Pick<CastMedia, 'id' | 'title'>;
}

export interface CastMedia {
  id: string;
  address: string;
  title: string;
}

/** Shows films on a television nearby. */
export interface Cast {
  /** Looks for receivers, and tells of them and of the connection at every change. Returns the operation that ends it. */
  watch(listener: (status: CastStatus) => void): () => void;
  connect(deviceId: string): Promise<void>;
  /** Ends the connection. What plays goes on unless the receiver is to be stopped. */
  disconnect(stopsReceiver: boolean): Promise<void>;
  /** Plays the film in place of any other. It fails when the receiver does not take it. */
  load(media: CastMedia): Promise<void>;
  stop(): Promise<void>;
}
