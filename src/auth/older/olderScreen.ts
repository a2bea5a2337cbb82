import { memberOf } from '../../base/memberOf';
import { loadedScreen } from '../../component/UI/loadedScreen';
import { previewed } from '../../platform/preview';

/** Sign-in screens that no route leads to. A phone in a browser shows them in the current one's place, to be looked at. */
const SCREENS = {
  'older-login': loadedScreen(() => import('./LoginScreen')),
  'older-otp': loadedScreen(() => import('./VerifyOtpScreen')),
  'fixed-login': loadedScreen(() => import('./FixedLogin')),
};

export const olderScreen = () => memberOf(SCREENS, previewed() ?? '');
