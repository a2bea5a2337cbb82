import type { AppNavigation } from '../../routes/navigation';

export interface HeaderProps {
  navigation: AppNavigation;
  /** Draw the channels under the bar. */
  showChannelTabs?: boolean;
  /** Shows the rows of a channel; called without an id when there turns out to be no channel at all. */
  changeChannel?: (channelId: string | undefined, index: number) => void;
  /** Told which channel home begins with. */
  saveHomeChannelId?: (channelId: string) => void;
}
