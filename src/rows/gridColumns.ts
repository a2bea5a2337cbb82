import { CardUtility } from '../core/utilities/CardUtility';

/** How many cards of a list stand side by side where it fills the screen. */
export function gridColumns(horizontal: boolean, isDesktop: boolean): number {
  if (!isDesktop) return horizontal ? 2 : 3;
  return CardUtility.getNumberOfCardsForWeb({ numberOfCardsForWeb: horizontal ? 5 : 6 });
}
