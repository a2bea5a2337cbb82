import { memberOf } from '../../base/memberOf';
import { absoluteAddress, settings } from '../../base/settings';
import { table, type Reader } from '../records/readers';
import { NativeStorage } from '../store/NativeStorage';

/** From continent to time zone to API host. */
export type RegionalHostMap = Record<string, Record<string, string>>;

/** Every request goes to it: whatever else the map holds there would leave the app without a back end. */
const host: Reader<string> = (given) => (typeof given === 'string' && /^[\w.-]+(:\d+)?$/.test(given) ? given : undefined);
const hostMap = table(table(host));

const fallbackMap = (host: string): RegionalHostMap => ({
  Europe: { 'Europe/London': `eu-${host}` },
  America: { 'America/Los_Angeles': `us-lv-${host}`, 'America/Toronto': `ca-tr-${host}` },
});

/** Chooses the API host nearest to the device, by its time zone. */
export class MultiRegionHandler {
  static readonly STORAGE_KEY = 'regional_domain';
  static readonly STORAGE_KEY_TTL = 3600000;
  readonly REMOTE_REGIONAL_MAP_URL = `${absoluteAddress(settings.cdnUrl).replace(/\/$/, '')}/DevOps/manifests/regional-servers-v0.1.map.json`;

  readonly domain: string;
  readonly userTimeZone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  readonly userCountry = this.userTimeZone.split('/')[0]!;

  constructor(apiAddress: string) {
    this.domain = new URL(apiAddress).host;
  }

  /** The host that the client should use. */
  async timeZoneInstancesSwitcher(): Promise<string> {
    // Nobody tells of regions, so there are none.
    if (!settings.cdnUrl) return this.domain;
    const zones = memberOf(hostMap(await this.getMultiRegional()), this.userCountry);
    if (!zones) return this.domain;
    return memberOf(zones, this.userTimeZone) ?? this.getRandomTimeZone(zones);
  }

  async getMultiRegional(): Promise<RegionalHostMap> {
    const stored = await NativeStorage.getItem<{ data?: RegionalHostMap; timestamp?: number }>(MultiRegionHandler.STORAGE_KEY);
    if (stored?.timestamp && Date.now() - stored.timestamp < MultiRegionHandler.STORAGE_KEY_TTL) {
      return stored.data ?? fallbackMap(this.domain);
    }
    return this.getMultiRegionalFromRemote();
  }

  async getMultiRegionalFromRemote(): Promise<RegionalHostMap> {
    try {
      const reply = await fetch(this.REMOTE_REGIONAL_MAP_URL);
      if (!reply.ok) throw new Error(`HTTP ${reply.status}`);
      const data: RegionalHostMap = JSON.parse((await reply.text()).replaceAll('DOMAIN', this.domain));
      await NativeStorage.setItem(MultiRegionHandler.STORAGE_KEY, { data, timestamp: Date.now() });
      return data;
    } catch (error) {
      const { message } = error as Error;
      console.warn(`Warning: ${message} while fetching regional domain. Using default domain.`);
      return fallbackMap(this.domain);
    }
  }

  /** No zone is nearest: any of the continent's hosts will do. */
  getRandomTimeZone(zones: Record<string, string>): string {
    const hosts = Object.values(zones);
    return hosts[Math.floor(Math.random() * hosts.length)] ?? this.domain;
  }
}
