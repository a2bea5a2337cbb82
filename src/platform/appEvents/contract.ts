/** Tells the social network, in whose adverts the app is promoted, what became of them. Does nothing in a build without it. */
export interface AppEvents {
  start(appId: string): Promise<void>;
  /** Counts something that happened. Only after `start`. */
  log(name: string): Promise<void>;
  /** Counts money that was spent. On a web page the network's own pixel takes it, where there is one. */
  purchase(amount: number, currency: string): Promise<void>;
}
