/*
 * Joins two of the viewer's lists to the one row component that draws them and removes from them.
 * Each wrapper picks the playlist, the kept room and the removing function out of its context,
 * gives the last the common name `remove`, and spreads all of it into `ViewerListRow`. What
 * differs stays here: the defaults, the wording and what is told after a removal.
 */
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
  /**
   * Left out, it means a row for continue watching but a whole vertical list for watch later.
   * `ViewerListRow` cuts a long list short only when it isn't vertical.
   */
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
  // The keys have to match the props of `ViewerListRow`, since the result is spread into it after
  // the caller's props and wins over them.
  const list = useContinueWatching(({ playlist, awaitedRoom, keepRoom, removeFromContinueWatching: remove }) => ({
    playlist,
    awaitedRoom,
    keepRoom,
    remove,
  }));
  const alias = useAlias();
  // The way to the whole list is offered from the fourth item on: with three, `showMore` is false.
  return (
    <ViewerListRow
      {...row}
      {...list}
      vertical={vertical}
      visibleName={visibleName}
      showProgressBar={showProgressBar}
      showMore={list.playlist.content.length > 3}
      removeLabel="Remove from continue watching"
      onRemoved={() => Toast.showInfo(alias('removedFromContinueWatching', 'Removed from continue watching'))}
      onEmpty={emptyContWatch}
    />
  );
}

/** What the viewer keeps for later. */
export function WatchLaterPlaylist({
  emptyWatchLater,
  vertical = true,
  ...row
}: Props & { visibleName?: boolean; emptyWatchLater?: () => void }) {
  const list = useWatchLater(({ playlist, awaitedRoom, keepRoom, removeFromWatchLater: remove }) => ({
    playlist,
    awaitedRoom,
    keepRoom,
    remove,
  }));
  // The list's configured name ends the label, so 'Later' gives 'Remove from Later'.
  const listName = useIconText('myList');
  return (
    <ViewerListRow {...row} {...list} vertical={vertical} showMore removeLabel={`Remove from ${listName}`} onEmpty={emptyWatchLater} />
  );
}
