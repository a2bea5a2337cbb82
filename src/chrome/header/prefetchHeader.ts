import { PlatformUtility } from '../../base/PlatformUtility';
import type { ThemeConfig } from '../../services/records';
import { chooseHeader, type HeaderName } from './chooseHeader';

/** The bundler's own word: fetches a file of code without running it. */
declare const __prefetchImport: (file: string) => void;

const FILES: Record<HeaderName, () => void> = {
  DefaultHeader: () => __prefetchImport('./DefaultHeader'),
  Header0: () => __prefetchImport('./variants/Header0'),
  Header1: () => __prefetchImport('./variants/Header1'),
  Header2: () => __prefetchImport('./variants/Header2'),
  Header3: () => __prefetchImport('./variants/Header3'),
  Header4: () => __prefetchImport('./variants/Header4'),
  Header5: () => __prefetchImport('./variants/Header5'),
  Header6: () => __prefetchImport('./variants/Header6'),
  Header7: () => __prefetchImport('./variants/Header7'),
};

/**
 * The rows of home wait for the bar above them, which picks their channel: its code comes beside the app's own. The theme
 * is not completed yet, and one that doesn't name the rail has it.
 */
export const prefetchHeader = (theme: ThemeConfig) =>
  FILES[chooseHeader({ ...theme, sidebar: theme.sidebar ?? true }, PlatformUtility)]();
