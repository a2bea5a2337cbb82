import { pixelDensity } from '../platform/target';

/** Few widths, so that every cache on the way soon has them. */
const STEPS = [240, 480, 960, 1920];

/**
 * The picture in about the size in which it is shown, `width` in points. Only the picture service knows others; an
 * address that does not lead there stays as it is.
 */
export function sizedPicture<Address extends string | null | undefined>(
  address: Address,
  width: number,
  density = pixelDensity(),
): Address | string {
  const needed = width * density;
  // A little too small is not seen, and saves a step.
  const step = STEPS.find((step) => step * 1.1 >= needed) ?? STEPS.at(-1)!;
  return address && width > 0 ? address.replace(/\/w:\d+\/plain\//, `/w:${step}/plain/`) : address;
}
