/*
 * Works out the measurements that `RowOutline` draws from. The hooks run once, at the top, and the
 * function handed back uses no hooks, so a caller may use it for many rows, even in a loop.
 */
import { useCallback } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { CardUtility } from '../../core/utilities/CardUtility';
import type { PlaylistRecord } from '../../services/records';
import { POSTER, WIDE } from '../card/cardPicture';
import { rowEdges } from '../rowEdges';
import { cardWidth } from '../rowGeometry';
import { useSliderWidth } from '../useSliderWidth';
import type { RowOutlineProps } from './RowOutline';

type Row = Pick<PlaylistRecord, 'numberOfCardsForApp' | 'numberOfCardsForWeb' | 'showHorizontal'>;

/** Gives the outline of any row as this window will show it. */
export function useRowOutline(): (row: Row) => RowOutlineProps {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const { textColor } = useColorPalette();
  const sliderWidth = useSliderWidth();
  // The function keeps its identity until the form, theme, text colour or slider width changes, so
  // it can itself be a dependency.
  return useCallback(
    (row) => {
      const { showHorizontal } = row;
      const { indent, inset } = rowEdges(theme, isDesktop);
      const { across: gap } = measures(isDesktop);
      const numberOfCards = CardUtility.getNumberOfCards(row);
      // The gap is taken off because the outline puts it between cards again: a `cardWidth` of 200
      // with a gap of 16 gives cards of 184 that begin 200 apart.
      const width = cardWidth({ sliderWidth, numberOfCards, showHorizontal, isWeb: PlatformUtility.isWeb() }, theme) - gap;
      // One card beyond the number that fits, so 3 gives 4 and the row runs on past the edge.
      return { left: indent + inset, width, gap, ratio: showHorizontal ? WIDE : POSTER, count: numberOfCards + 1, textColor };
    },
    [isDesktop, theme, textColor, sliderWidth],
  );
}
