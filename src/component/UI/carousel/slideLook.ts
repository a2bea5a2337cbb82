import type { LinkedLook } from '../../../platform/scrollLink/contract';

/** "tinder" lays the slides on one pile. Any other name is the ordinary row. */
export type CarouselLayout = 'default' | 'tinder' | (string & {});

interface Slide {
  index: number;
  itemWidth: number;
  layout: CarouselLayout;
  inactiveScale: number;
  inactiveOpacity: number;
}

/** How far each slide looks out from under the one above it. */
const PEEK = 20;

/** How a slide looks while the carousel moves it in and out. */
export function slideLook({ index, itemWidth, layout, inactiveScale, inactiveOpacity }: Slide): LinkedLook {
  const places = (...steps: number[]) => steps.map((step) => (index + step) * itemWidth);
  if (layout !== 'tinder') {
    return {
      places: places(-1, 0, 1),
      opacity: [inactiveOpacity, 1, inactiveOpacity],
      scale: [inactiveScale, 1, inactiveScale],
    };
  }
  // Two more wait under the top one; the next is on its way there. The top one leaves with a tilt.
  return {
    places: places(-3, -2, -1, 0, 1),
    opacity: [0, 1, 1, 1, 1],
    translateX: [-3, -2, -1, 0, 0].map((step) => step * (itemWidth - PEEK)),
    scale: [0.85, 0.9, 0.95, 1, 1],
    rotate: [0, 0, 0, 0, -8],
  };
}
