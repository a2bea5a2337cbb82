import type { ReactNode } from 'react';

export interface PortalProps {
  /** Id of the page's element that takes the children in. */
  into: string;
  children: ReactNode;
}

/** Draws over the whole page from wherever its parent lies. */
export type Portal = (props: PortalProps) => ReactNode;
