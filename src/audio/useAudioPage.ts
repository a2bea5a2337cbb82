import { useCallback, useState } from 'react';
import { useRecord } from '../core/data/useRecord';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { useScreenTitle } from '../routes/navigation';
import { AudioPlayer } from './AudioPlayer';
import { audioPage, previewOf } from './queries';

/** What an audio route shows for its key. While its tracks play, the key moves through them, and the page stays. */
export function useAudioPage(id = '') {
  const { alias } = useThemeConfig();
  const [opened, setOpened] = useState(id);
  const { data: page, state, again } = useRecord(opened ? audioPage(opened, alias) : undefined);
  if (id !== opened && !page?.content.some(({ shareId }) => shareId === id)) setOpened(id);

  const index = page ? previewOf(page, id) : 0;
  const preview = page?.content[index];
  useScreenTitle(preview?.title);

  const onTrackPress = useCallback((position: number) => void (page && AudioPlayer.playIndex(page, position)), [page]);
  return {
    page,
    preview,
    /** The place of the preview in the list. */
    index,
    state: opened ? state : 'ready',
    again,
    /** Plays a track of the list. */
    onTrackPress,
  };
}
