import { useEffect, useEffectEvent, useState } from 'react';
import { pause } from '../../base/pause';

interface Player {
  /** As the item's record has it now. */
  playerUrl: string | undefined;
  /** When that was read, in milliseconds: just now where nothing is said. */
  since?: number;
  /** A player shows, or is to. */
  isShown: boolean;
  /** What the page opens with. Asked once for each opening. */
  finish?: (playerUrl: string) => string | undefined;
  /** Reads the record again, and never fails. */
  reload: () => unknown;
}

/** Such addresses open for some hours. A page that is opened too late may say nothing of that. */
const GOOD_FOR = 3600000;

const readAt = (playerUrl: string | undefined, since = Date.now()) => ({ playerUrl, since });
const isOutdated = ({ since }: ReturnType<typeof readAt>) => Date.now() - since > GOOD_FOR;

/**
 * The address that a player page is opened with. It is held for as long as the page shows: each reading of the record
 * brings another, and that would begin the film anew. One that was refused, or that came long ago, is asked for again first.
 */
export function usePlayerAddress({ playerUrl, since, isShown, finish = (url) => url, reload }: Player) {
  const [known, setKnown] = useState(() => readAt(playerUrl, since));
  const [address, setAddress] = useState<string>();
  const [isOld, setIsOld] = useState(false);
  const isWanted = isShown && Boolean(playerUrl);
  if (playerUrl !== known.playerUrl) setKnown(readAt(playerUrl, since));
  else if (!isWanted && address) setAddress(undefined);
  else if (isWanted && !address && !isOld) {
    if (isOutdated(known)) setIsOld(true);
    else setAddress(finish(playerUrl!));
  }

  const ask = useEffectEvent(async () => reload());
  useEffect(() => {
    if (!isOld) return;
    const open = () => {
      setKnown((now) => readAt(now.playerUrl));
      setIsOld(false);
    };
    // What was read is told a moment later. It may be the same address, and then there is no other.
    void ask()
      .then(() => pause(0))
      .then(open);
  }, [isOld]);

  return {
    /** Nothing also while it is asked for again. */
    address,
    /** It has run out. */
    renew() {
      setAddress(undefined);
      setIsOld(true);
    },
  };
}
