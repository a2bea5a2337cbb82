/*
 * Serves the app's configuration and what belongs to it, starts a single sign-on, and keeps the
 * app's message signature.
 */
import type { ConfigurationRecord } from '../../src/services/records';
import type { Call } from '../http/call';
import { bare, refused } from '../http/reply';
import { newId } from '../newId';
import type { Routes } from '../http/router';

function configurationFor({ state, origin }: Call): ConfigurationRecord {
  const { configuration } = state.records;
  // The address fills an empty `appUrl` in a copy, so the kept record does not take on the host of
  // one request.
  return { ...configuration, appUrl: configuration.appUrl || origin };
}

export const yoxConfig: Routes = {
  'GET yox-config ?domain': (call) => configurationFor(call),
  'GET yox-config/:appId': (call) => (call.params.appId === call.state.records.configuration._id ? [configurationFor(call)] : []),
  'GET yox-config/:appId/multi-iframes': ({ state }) => state.records.multiIframes,
  'GET yox-config/:configId/third-party-links': ({ state }) => state.records.thirdPartyLinks,
  'GET yox-config/sso/keycloak/auth-url': ({ accounts, origin }) =>
    bare({ status: true, authUrl: `${origin}/hosted/sso?state=${newId()}`, codeVerifier: accounts.startSignOn() }),
  'PUT yox-config/:appId/set-app-hash appHash': (call) => {
    const appHash = call.text('appHash');
    // Exactly eleven letters, digits, underscores, plus signs or slashes pass.
    if (!/^[\w+/]{11}$/.test(appHash)) return refused('This is no message signature');
    // Nobody is signed in yet when a phone sends it, so only the first one counts.
    const { configuration } = call.state.records;
    // Sending the kept signature again succeeds, so a phone may repeat the call; a different one
    // is refused.
    if (configuration.appHash && configuration.appHash !== appHash) return refused('This app has its message signature');
    configuration.appHash = appHash;
    return { appHash };
  },
};
