import { PlatformUtility } from '../../base/PlatformUtility';
import { CitiesPanel } from './CitiesPanel';
import { CitiesSheet } from './CitiesSheet';

/** The cities to choose from. It lives while it is open, so each opening begins with the stored choice. */
export default function CitiesMenu() {
  return PlatformUtility.isMobile() ? <CitiesSheet /> : <CitiesPanel />;
}
