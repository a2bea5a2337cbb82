export interface SocketConnection {
  on(event: string, handler: (payload: never) => void): void;
  off(event: string, handler: (payload: never) => void): void;
  emit(event: string, payload: unknown): void;
  close(): void;
}

/** The protocol's client library comes only when a connection is first asked for. */
export type OpenSocket = (address: string, path: string) => Promise<SocketConnection>;
