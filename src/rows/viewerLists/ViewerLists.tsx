import { Toast } from '../../base/Toast';
import { useAlias, useIconText } from '../../core/hooks/ThemeHooks';
import { useContinueWatching } from '../../core/lists/ContinueWatchingContext';
import { useWatchLater } from '../../core/lists/WatchLaterContext';
import type { Navigator } from '../../core/utilities/NavigationUtility';
import type { CardPress } from '../card/CardProps';
import { ViewerListRow } from './ViewerListRow';

interface Props {
  navigation: Navigator;
  onPress?: CardPress | false;
  vertical?: boolean;
}

/** What the viewer left part-way. */
export function ContinueWatchingPlaylist({
  emptyContWatch,
  vertical = false,
  visibleName = true,
  showProgressBar = false,
  ...row
}: Props & { visibleName?: boolean; showProgressBar?: boolean; emptyContWatch?: () => void }) {
  const { playlist, remove } = useContinueWatching(({ playlist, removeFromContinueWatching }) => ({
    playlist,
    remove: removeFromContinueWatching,
  }));
  const alias = useAlias();
  return (
    <ViewerListRow
      {...row}
      playlist={playlist}
      vertical={vertical}
      visibleName={visibleName}
      showProgressBar={showProgressBar}
      showMore={(playlist.content?.length ?? 0) > 3}
      removeLabel="Remove from continue watching"
      remove={remove}
      onRemoved={() => Toast.showInfo(alias('removedFromContinueWatching', 'Removed from continue watching'))}
      onEmpty={emptyContWatch}
    />
  );
}

/** What the viewer keeps for later. */
export function WatchLaterPlaylist({ emptyWatchLater, vertical = true, ...row }: Props & { visibleName?: boolean; emptyWatchLater?: () => void }) {
  const { playlist, remove } = useWatchLater(({ playlist, removeFromWatchLater }) => ({ playlist, remove: removeFromWatchLater }));
  const listName = useIconText('myList');
  return (
    <ViewerListRow
      {...row}
      playlist={playlist}
      vertical={vertical}
      showMore
      removeLabel={`Remove from ${listName}`}
      remove={remove}
      onEmpty={emptyWatchLater}
    />
  );
}
