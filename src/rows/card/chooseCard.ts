/*
 * Decides from the item, the row's type, the theme and the platform which card is drawn. The
 * checks run from the most special to the most general and the first match wins, so their order is
 * part of the rule.
 */
import type { createPlatformUtility } from '../../base/PlatformUtility';
import type { ContentRecord, ThemeConfig } from '../../services/records';

export type CreatorCardName = 'TrendingCreatorCard' | 'CreatorCard' | 'CreatorCard2' | 'CreatorCardType0';

export type CardName = CreatorCardName | 'genreCard' | 'CardType0' | 'CardType1' | 'CardType2' | 'CardType3' | 'CardType4';

type Item = Pick<ContentRecord, 'isGenre' | 'type' | 'isNews' | 'link'>;
type Platform = Pick<ReturnType<typeof createPlatformUtility>, 'isMobile' | 'isDesktopWeb'>;
type Choices = Pick<ThemeConfig, 'creatorMode' | 'creatorType' | 'cardType'>;

const BY_NUMBER: Record<number, CardName> = { 1: 'CardType1', 2: 'CardType2', 3: 'CardType3' };

/** The kind of card that an item gets in a row of this type. */
export function chooseCard(
  item: Item,
  playlistType: string | undefined,
  { creatorMode, creatorType, cardType = 0 }: Choices,
  platform: Platform,
): CardName {
  if (item.isGenre) return 'genreCard';
  if (playlistType === 'trending-creators') return 'TrendingCreatorCard';
  // An advert has nobody behind it.
  if (creatorMode && item.type === 'video' && !item.isNews && item.link == null) {
    if (!platform.isMobile()) return 'CreatorCardType0';
    // The setting may come as text: '1' becomes 1, and a missing one becomes NaN, which leads to
    // CreatorCard.
    return Number(creatorType) === 1 ? 'CreatorCard2' : 'CreatorCard';
  }
  if (cardType === 5 && platform.isDesktopWeb()) return 'CardType0';
  // Look 5 away from a desktop browser has no entry here and ends as CardType4.
  return BY_NUMBER[cardType] ?? 'CardType4';
}
