import { useIsDesktop } from '../../../core/form';
import type { HeaderProps } from '../HeaderProps';
import { Header7Phone } from './Header7Phone';
import { Header7Web } from './Header7Web';

/** The top bar of an app that can be switched. */
export default function Header7(props: HeaderProps) {
  const isDesktop = useIsDesktop();
  return !isDesktop ? <Header7Phone {...props} /> : <Header7Web {...props} />;
}
