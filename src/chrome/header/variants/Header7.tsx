import { PlatformUtility } from '../../../base/PlatformUtility';
import type { HeaderProps } from '../HeaderProps';
import { Header7Phone } from './Header7Phone';
import { Header7Web } from './Header7Web';

/** The top bar of an app that can be switched. */
export default function Header7(props: HeaderProps) {
  return PlatformUtility.isMobile() ? <Header7Phone {...props} /> : <Header7Web {...props} />;
}
