import { PlatformUtility } from '../../base/PlatformUtility';
import { SwitchersMenuMobile } from '../../choices/switchers/SwitchersMenuMobile';
import { SwitchersMenuWeb } from './SwitchersMenuWeb';

/** What the customer's app can be switched between. */
export const SwitchersMenu = () =>
  PlatformUtility.isDesktopWeb() ? <SwitchersMenuWeb /> : <SwitchersMenuMobile />;
