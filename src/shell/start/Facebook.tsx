import { useEffect } from 'react';
import { AppState } from 'react-native';
import { appEvents } from '../../platform/appEvents';
import { SDKFactory } from '../../services/SDKFactory';

async function getFacebookPixelId() {
  const configuration = await new SDKFactory().create('yox').getYoxConfig();
  const appId = configuration?.socialCreds?.facebookAuthCreds?.appEventsAndroidId;
  if (!appId) return;
  await appEvents.start(appId);
  // A start in the background, for a notification say, is no viewer's.
  if (AppState.currentState === 'active') await appEvents.log('App Opened');
}

/** Draws nothing. Tells the social network that the app was opened. */
export function Facebook() {
  useEffect(() => {
    getFacebookPixelId().catch((error) => console.error('error in the social app events: ', error));
  }, []);
  return null;
}
