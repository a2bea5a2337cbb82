import type { ConfigurationRecord } from '../records';
import { configuration } from '../records/configuration';
import { NativeStorage } from '../store/NativeStorage';
import { domainOf, getBaseAPIUrl, setMultiRegionalDomain, webEnvironment } from './webEnvironment';

declare global {
  interface Window {
    /** The configuration record, written into the page by the page server. */
    __CONFIG__?: unknown;
  }
}

let read: { given: unknown; record: ConfigurationRecord | undefined } | undefined;

/** The record that came with the page. */
export function pageConfiguration(): ConfigurationRecord | undefined {
  const given = typeof window === 'undefined' ? undefined : window.__CONFIG__;
  if (!read || read.given !== given) read = { given, record: configuration(given) };
  return read.record;
}

/** The only way to another record in a browser. */
export const reloadPage = () => window.location.reload();

/**
 * Takes the app's ids from the page. It runs before the first component does: a client without an app id
 * sends nothing.
 */
export function adoptPageConfiguration() {
  const record = pageConfiguration();
  webEnvironment.domain = window.location.hostname;
  webEnvironment.apiBaseUrl = setMultiRegionalDomain(getBaseAPIUrl(domainOf(window.location.hostname)));
  webEnvironment.appId = record?._id ?? '';
  webEnvironment.videoAppId = record?.videoAppId ?? '';
}

export async function setConfigIdsToLocal(record: ConfigurationRecord) {
  if (!record._id) return;
  try {
    const host = record.appUrl ? new URL(record.appUrl).hostname : window.location.hostname;
    await Promise.all([
      NativeStorage.setItem('appId', record._id),
      NativeStorage.setItem('apiBaseUrl', getBaseAPIUrl(host)),
      NativeStorage.setItem('videoAppId', record.videoAppId),
    ]);
  } catch (error) {
    console.error('logging the error while setConfigIdsToLocal: ', error);
  }
}

/**
 * The configuration of the app served on a domain. It comes with the page and is not kept beyond it, so
 * that a reload shows a changed record at once.
 */
export async function getYoxConfigByDomain(domain: string): Promise<ConfigurationRecord | undefined> {
  webEnvironment.apiBaseUrl = setMultiRegionalDomain(getBaseAPIUrl(domain));
  const record = pageConfiguration();
  if (!record) return undefined;
  webEnvironment.appId = record._id;
  webEnvironment.videoAppId = record.videoAppId ?? '';
  await setConfigIdsToLocal(record);
  return record;
}
