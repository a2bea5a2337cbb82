/*
 * Reads the configuration record of one app and keeps a copy on the device; the same service also
 * gives hosted pages, the sign-on address and a place for the app hash. Away from the web,
 * getYoxConfig answers from the copy and starts getConfig behind it. What getConfig fetches goes
 * through saveYOXConfig, which stores it and then emits it. On the web the record comes from the
 * page's domain, with nothing stored or emitted.
 */
import { eventBus } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { dataOf, type Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import { getYoxConfigByDomain } from '../environment/pageConfiguration';
import { domainOf } from '../environment/webEnvironment';
import type { ConfigurationRecord, MultiIframeSet } from '../records';
import { configuration } from '../records/configuration';
import { hostedPages } from '../records/playlists';
import { list } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';

interface KeycloakAuthUrl {
  status: boolean;
  authUrl: string;
  codeVerifier: string;
}

/** The remote configuration record: what one customer's app looks like and offers. */
export class YOX extends SDK {
  constructor() {
    super('yox-config');
  }

  /**
   * The device's copy at once when it is fresh; a newer one follows as "YOX_CONFIG". Without a copy, the
   * back end's record.
   */
  async getYoxConfig(): Promise<ConfigurationRecord | null | undefined> {
    try {
      const stored = configuration(await NativeStorage.getItem('configuration', true));
      if (!stored) return await this.getConfig();
      // Not awaited: the caller has the stored record before the request ends, and learns of a
      // newer one through the event alone.
      void this.getConfig();
      return stored;
    } catch (error) {
      console.error('error inside the getYoxConfig: ', error);
      return undefined;
    }
  }

  async getConfig(): Promise<ConfigurationRecord | null | undefined> {
    if (PlatformUtility.isWeb()) {
      return getYoxConfigByDomain(domainOf(window.location.hostname));
    }
    const reply = await this.request<Reply<ConfigurationRecord[]>>({ path: this.appId });
    if (!reply) {
      console.error('error fetching yox config: ', 'no reply');
      return undefined;
    }
    // The data is a list of which the first record counts. An unreadable or empty list ends as
    // null, a missing reply as undefined above.
    const [record] = list(configuration)(dataOf(reply)) ?? [];
    if (!record) return null;
    void this.saveYOXConfig(record);
    return record;
  }

  async saveYOXConfig(record: ConfigurationRecord) {
    // Both writes end before the event goes out, so a listener that reads the storage finds the
    // record it was told of.
    await Promise.all([NativeStorage.setItem('videoAppId', record.videoAppId), NativeStorage.setItem('configuration', record, true)]);
    eventBus.emit('YOX_CONFIG', record);
  }

  async getAllMultiIframes(): Promise<MultiIframeSet[]> {
    // An empty list is a valid answer and is returned; the error is for data that the reader gives
    // nothing for.
    const sets = list(hostedPages)(dataOf(await this.request<Reply>({ path: [this.appId, 'multi-iframes'] })));
    if (!sets) {
      const error = new Error('The hosted pages could not be listed.');
      console.error('Error while getting MultipleIframes: ', error.message);
      throw error;
    }
    return sets;
  }

  async getKeycloakAuthUrl(): Promise<KeycloakAuthUrl> {
    const reply = await this.request<KeycloakAuthUrl | undefined>({ path: '/sso/keycloak/auth-url' });
    if (!reply) throw new Error('The single sign-on address could not be made.');
    return reply;
  }

  async setOnlyAppHashInYox(appHash: string) {
    await this.request({ verb: 'put', path: [this.appId, 'set-app-hash'], body: { appHash } });
  }
}
