import { PlatformUtility } from '../../base/PlatformUtility';
import type { LoadScreen } from '../../component/UI/loadedScreen';
import type { ThemeConfig } from '../../services/records';
import { chooseHeader, type HeaderName } from './chooseHeader';
import type { HeaderProps } from './HeaderProps';

export const HEADER_FILES: Record<HeaderName, LoadScreen<HeaderProps>> = {
  DefaultHeader: () => import('./DefaultHeader'),
  Header0: () => import('./variants/Header0'),
  Header1: () => import('./variants/Header1'),
  Header2: () => import('./variants/Header2'),
  Header3: () => import('./variants/Header3'),
  Header4: () => import('./variants/Header4'),
  Header5: () => import('./variants/Header5'),
  Header6: () => import('./variants/Header6'),
  Header7: () => import('./variants/Header7'),
};

/**
 * The rows of home wait for the bar above them, which picks their channel: its code comes beside the app's own. The theme
 * is not completed yet, and one that doesn't name the rail has it.
 */
export const fetchHeader = (theme: ThemeConfig) =>
  HEADER_FILES[chooseHeader({ ...theme, sidebar: theme.sidebar ?? true }, PlatformUtility)]();
