/*
 * Gathers the family posters under the hyphenated keys by which they are looked up; the parent
 * index spreads this record into the full set, where a later group with the same key would replace
 * an entry.
 */
import { captainMarmalade } from './captainMarmalade';
import { elephantWhoForgot } from './elephantWhoForgot';
import { moonlightBakery } from './moonlightBakery';
import { owlSchool } from './owlSchool';
import { robotsDontCry } from './robotsDontCry';
import { tukTukToTheMoon } from './tukTukToTheMoon';
import { whaleNextDoor } from './whaleNextDoor';
import type { Poster } from '../poster';

export const family: Record<string, Poster> = {
  'the-elephant-who-forgot': elephantWhoForgot,
  'captain-marmalade': captainMarmalade,
  'robots-dont-cry': robotsDontCry,
  'moonlight-bakery': moonlightBakery,
  'tuk-tuk-to-the-moon': tukTukToTheMoon,
  'owl-school': owlSchool,
  'the-whale-next-door': whaleNextDoor,
};
