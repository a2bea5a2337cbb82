import type { PortalProps } from './contract';

/** Only a desktop's page has panels that open beside the pointer. */
export const Portal = (_props: PortalProps) => null;
