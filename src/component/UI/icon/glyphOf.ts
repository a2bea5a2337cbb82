import { memberOf } from '../../../base/memberOf';
import type { IconFamily } from '../../../platform/iconFonts/contract';
import { currentGlyph } from './currentGlyph';
import { ICON_NAME_MAPS } from './ICON_NAME_MAPS';

/** The glyph as today's font names it: the given one, else that which stands for a logical name; empty when there is none. */
export const glyphOf = (family: IconFamily, name: string, iconName = '') =>
  currentGlyph(family, iconName || (memberOf(ICON_NAME_MAPS[family], name) ?? ''));
