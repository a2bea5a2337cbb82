/*
 * Draws the children in the element named by `into`, or else in the body.
 */
import { createPortal } from 'react-dom';
import type { PortalProps } from './contract';

export const Portal = ({ into, children }: PortalProps) => createPortal(children, document.getElementById(into) ?? document.body);
