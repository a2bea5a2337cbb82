import { View } from 'react-native';
import { Badge } from '../../component/UI/badge/Badge';
import type { ContentRecord, ThemeConfig } from '../../services/records';
import { cardBadges } from './cardBadges';
import { RankNumber } from './RankNumber';

/** A ninth of its card: more would cover letters of the poster, less can't be made out. */
const PICTURE = { width: `${100 / 9}%`, minWidth: 14, maxWidth: 28 } as const;

interface Props {
  content: ContentRecord;
  theme: ThemeConfig;
  /** The type of the row. */
  playlistType?: string;
  /** Place in the row, from 1. */
  contentIndex?: number;
  numberOfCards?: number;
  /** The card is a wide slide of a hero. */
  horizontalHero?: boolean;
}

/** What a card says about its item: news, for rent, by subscription, a series... or its rank. */
export function BadgesComponent({ content, theme, playlistType, contentIndex, numberOfCards, horizontalHero }: Props) {
  const { badges, iconText } = theme;
  if (playlistType === 'top 10') {
    return badges?.top10 || !contentIndex ? null : <RankNumber rank={contentIndex} numberOfCards={numberOfCards} />;
  }
  const onWideHero = playlistType === 'hero' && Boolean(horizontalHero);
  return cardBadges(content, { badges, iconText }, onWideHero).map(({ name, text, uri, place, spoken }) => (
    <View
      key={name}
      accessible
      accessibilityLabel="Video badge"
      accessibilityValue={spoken ? { text: spoken } : undefined}
      style={[{ position: 'absolute', zIndex: 10, borderRadius: 10 }, place, (uri || uri === undefined) && PICTURE]}
    >
      <Badge visible text={text} uri={uri} playlistType={playlistType} horizontalHero={horizontalHero} style={{ borderRadius: 10 }} />
    </View>
  ));
}
