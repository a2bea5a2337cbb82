import type { OrientationControl } from './contract';
import { orientation as browser } from './index.web';

/** The window stays as it is. How the phone was last turned lies in the page's session storage as "vantor:turned". */
export const orientation: OrientationControl = {
  ...browser,
  lock: async (wanted) => sessionStorage.setItem('vantor:turned', wanted),
};
