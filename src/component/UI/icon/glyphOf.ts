import { currentGlyph } from './currentGlyph';
import { ICON_NAME_MAPS, type IconName } from './ICON_NAME_MAPS';

/** The glyph as today's font names it: the given one, else that which stands for a logical name; empty when there is none. */
export const glyphOf = (family: number, name: string, iconName: string) =>
  currentGlyph(family, iconName || (ICON_NAME_MAPS[family]?.[name as IconName] ?? ''));
