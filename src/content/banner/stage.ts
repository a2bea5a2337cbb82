import { TABLET_WIDTH } from '../../core/form';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import type { BannerLayout } from './layouts';

/** Width to height of an item's pictures. */
export const SHAPES = { vertical: 620 / 877, horizontal: 16 / 9 };

/** A window narrower than this has a wide picture above the words, and not beside them. */
const NARROW = 900;
/** In a window lower than this, as of a phone lying down, a picture above the words would push them out of sight. */
const LOW = 500;
/** What an upright picture keeps clear above and below itself. */
export const ABOVE = 40;
export const BELOW = 32;
/** Between an upright picture and the words beside it. */
export const BESIDE = 40;

/** The room that a desktop's page has at its top for an item's picture, and where the words beside it begin. */
export function useStage() {
  const { width = 0, height: windowHeight = 0 } = useDimensionsContext() ?? {};
  const isLow = windowHeight < LOW;
  const height = isLow ? Math.min(360, width * 0.32) : Math.max(360, Math.min(width * 0.32, windowHeight * 0.78));
  return {
    width,
    height,
    isLow,
    isNarrow: width < NARROW && !isLow,
    posterWidth: width < NARROW ? width * 0.3 : Math.max(290, (height - ABOVE - BELOW) * SHAPES.vertical),
    // Beside a high picture, the words would else hang from its upper edge.
    top: Math.max(height * 0.08, (height - 380) * 0.45),
  };
}

/** The picture at the top of a phone's page, and how far the words reach up over it. */
export function usePhoneStage({ picture, overlap }: Pick<BannerLayout, 'picture' | 'overlap'>) {
  const { width = 0, height: windowHeight = 0 } = useDimensionsContext() ?? {};
  if (width < TABLET_WIDTH) return { shape: picture, height: width / SHAPES[picture], overlap };
  const height = Math.min(width / SHAPES.horizontal, windowHeight * 0.5);
  return { shape: 'horizontal' as const, height, overlap: Math.min(overlap, height / 2) };
}
