import { eventBus } from '../../base/eventBus';
import { DataContext } from '../../core/context/DataContext';
import { refreshChannels } from '../../core/data/channels';
import { open, type AppNavigation, type Target } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { Channel } from '../../services/clients/Channel';

/** Opens what an entry of the menu or of the bottom bar stands for. Home pressed at home begins at its first channel. */
export function openSection(navigation: AppNavigation, target: Target) {
  // Channels that did not come at the start are worth another try.
  if (!Channel.TOP_CHANNELS.length) void refreshChannels();
  const isAtHome = DataContext.get().navigationRef.current?.getCurrentRoute()?.name === RouteNames.HOME;
  if (isAtHome && target.name === RouteNames.HOME) eventBus.emit('HOME_AGAIN');
  else open(navigation, target);
}
