import type { ConfigurationRecord } from '../services/records';

/** App-wide news and what each carries. */
export interface AppEvents {
  YOX_CONFIG: ConfigurationRecord;
  /** The back end has refused the login that the app goes by. */
  UNAUTHORIZED: undefined;
  /** The back end has ended the session, which the device has dropped; why, in words for the viewer. */
  SESSION_OVER: string;
  /** Home's rows have been drawn. */
  HOME_DRAWN: undefined;
  /** Home was asked for while it shows. */
  HOME_AGAIN: undefined;
  LOGIN: undefined;
  LOGOUT: undefined;
  /** These two are announced, and nothing in the app listens to them today. */
  PAYMENTLOGIN: undefined;
  REFRESHBUTTON: undefined;
  SUBSCRIBE: undefined;
  UNSUBSCRIBE: undefined;
  STATUS_UPDATED: undefined;
}

type Listener<Name extends keyof AppEvents> = (payload: AppEvents[Name]) => void;

const listeners = new Map<keyof AppEvents, Set<Listener<never>>>();

export const eventBus = {
  /** Returns the operation that ends the subscription. */
  on<Name extends keyof AppEvents>(name: Name, listener: Listener<Name>): () => void {
    const named = listeners.get(name) ?? new Set();
    listeners.set(name, named);
    named.add(listener);
    return () => void named.delete(listener);
  },

  emit<Name extends keyof AppEvents>(name: Name, ...[payload]: AppEvents[Name] extends undefined ? [] : [AppEvents[Name]]) {
    for (const listener of listeners.get(name) ?? []) {
      try {
        (listener as (payload: unknown) => void)(payload);
      } catch (error) {
        // One that fails must not silence the rest.
        console.error(`A listener of ${name} failed:`, error);
      }
    }
  },
};
