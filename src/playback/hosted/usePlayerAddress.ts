import { useState } from 'react';
import { playerAddress, type Wishes } from './playerAddress';

interface Player {
  /** As the item's record has it now; nothing while no player shows. */
  playerUrl: string | undefined;
  /** Asked once, when the player opens. */
  wishes?: () => Wishes;
  /** Reads the record again. */
  reload: () => unknown;
}

/**
 * The address that a player page is opened with. It is held for as long as the page shows: each reading of the record
 * brings another, and that would begin the film anew. Only one that has run out gives way to the next.
 */
export function usePlayerAddress({ playerUrl, wishes, reload }: Player) {
  const [held, setHeld] = useState<{ playerUrl: string; address?: string }>();
  const [refused, setRefused] = useState<string>();
  if (!playerUrl && held) setHeld(undefined);
  if (playerUrl && playerUrl !== held?.playerUrl && (!held || held.playerUrl === refused)) {
    setHeld({ playerUrl, address: playerAddress(playerUrl, wishes?.()) });
  }
  return {
    address: held?.address,
    /** The address has run out. */
    renew() {
      setRefused(held?.playerUrl);
      void reload();
    },
  };
}
