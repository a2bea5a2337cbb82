/*
 * Holds the state that the pages share: the index in front, playing, sound and choices. A page
 * asks for another index through the pager's handle, and the pager's report of the change then
 * sets the index and starts playing. Because the choices live here, they carry over from one
 * episode to the next until the screen loses focus.
 */
import { useEffect, useRef, useState } from 'react';
import { useAppNavigation } from '../../routes/navigation';
import type { ShortSeries } from '../queries';
import { Pager, type PagerHandle } from '../upright/Pager';
import { usePlaying } from '../upright/usePlaying';
import { Episode, type Choices } from './Episode';

const USUAL: Choices = { quality: 0, speed: 1 };

/** The episodes in their pager. One that has ended leads to the next. */
export function Episodes({ series, episodes, start }: ShortSeries) {
  const navigation = useAppNavigation();
  const pager = useRef<PagerHandle>(null);
  // `start` counts for the first render; a later change of it moves nothing.
  const [index, setIndex] = useState(start);
  const [choices, setChoices] = useState(USUAL);
  const [isMuted, setIsMuted] = useState(false);
  const { isPlaying, setIsPlaying, isInFront } = usePlaying(!isMuted);

  // They hold for one visit.
  useEffect(() => navigation.addListener('blur', () => setChoices(USUAL)), [navigation]);
  // Whoever reloads the page, or sends its address, means this one.
  const id = episodes[index]?._id;
  useEffect(() => navigation.setParams({ id, episodeId: undefined }), [navigation, id]);

  // Pages out of front get `isPlaying` as true, so pausing shows on the current page alone.
  return (
    <Pager
      ref={pager}
      count={episodes.length}
      index={index}
      onIndexChange={(next) => {
        setIndex(next);
        setIsPlaying(true);
      }}
      renderPage={(at) => (
        <Episode
          series={series}
          episodes={episodes}
          index={at}
          isCurrent={at === index}
          isPlaying={at !== index || (isPlaying && isInFront)}
          isMuted={isMuted}
          choices={choices}
          onPlay={setIsPlaying}
          onMute={setIsMuted}
          onChoose={setChoices}
          onGoTo={(next, animated) => pager.current?.goTo(next, animated)}
        />
      )}
    />
  );
}
