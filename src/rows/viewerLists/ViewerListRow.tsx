import { useMemo, useState } from 'react';
import { View } from 'react-native';
import { loadedPart } from '../../component/UI/loadedScreen';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { Playlist } from '../Playlist';
import type { RowProps } from '../RowProps';
import { RowShape } from '../shapes/RowShape';

const RemoveSheet = loadedPart(async () => ({ default: (await import('./RemoveSheet')).RemoveSheet }));

interface Props extends Omit<RowProps, 'onLongPress'> {
  /** Kept free while it isn't known whether there are items. */
  awaitedRoom: number;
  keepRoom: (height: number) => void;
  removeLabel: string;
  /** The list without the item; nothing when it is still there. */
  remove: (item: ContentRecord) => Promise<PlaylistRecord | undefined>;
  onRemoved?: () => void;
  onEmpty?: () => void;
}

/** As many as a channel's own rows bring. The whole list has a page of its own. */
const MOST_IN_ROW = 25;

/** A list of the viewer's own. A long press on a card offers to take it out. */
export function ViewerListRow({ awaitedRoom, keepRoom, removeLabel, remove, onRemoved, onEmpty, ...row }: Props) {
  const [chosen, setChosen] = useState<ContentRecord>();
  const { playlist: whole, vertical } = row;
  const playlist = useMemo(
    () => (vertical || whole.content.length <= MOST_IN_ROW ? whole : { ...whole, content: whole.content.slice(0, MOST_IN_ROW) }),
    [whole, vertical],
  );
  if (!playlist.content.length || playlist.status === 0) {
    return awaitedRoom && !vertical ? <RowShape horizontal={row.showProgressBar} height={awaitedRoom} /> : null;
  }

  const deleteContent = async () => {
    if (!chosen) return;
    const left = await remove(chosen);
    setChosen(undefined);
    if (!left) return;
    onRemoved?.();
    if (!left.content?.length) onEmpty?.();
  };

  const list = <Playlist {...row} playlist={playlist} isWhole={vertical} onLongPress={(_index, item) => setChosen(item)} />;
  return (
    <>
      {vertical ? list : <View onLayout={({ nativeEvent }) => keepRoom(nativeEvent.layout.height)}>{list}</View>}
      {chosen && (
        <RemoveSheet item={chosen} label={removeLabel} onRemove={() => void deleteContent()} onClose={() => setChosen(undefined)} />
      )}
    </>
  );
}
