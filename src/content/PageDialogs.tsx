import { createContext, use, useCallback, useState, type ReactNode } from 'react';
import { Contained } from '../component/UI/Contained';

type Draw = (close: () => void) => ReactNode;

const Opener = createContext<(draw: Draw) => void>(() => undefined);

/** Opens a dialog over the page. */
export const usePageDialog = () => use(Opener);

/**
 * Keeps a page's dialog beside the page, and not in the button that has opened it. Whoever turns their phone gets another
 * layout with other buttons, and must not lose what they have typed.
 */
export function PageDialogs({ children }: { children: ReactNode }) {
  const [opened, setOpened] = useState<{ draw: Draw }>();
  const open = useCallback((draw: Draw) => setOpened({ draw }), []);
  return (
    <Opener value={open}>
      {children}
      <Contained of={opened}>{opened?.draw(() => setOpened(undefined))}</Contained>
    </Opener>
  );
}
