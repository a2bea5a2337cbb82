import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Picture } from '../../../platform/picture';
import { NEWS_ICON } from '../icon/NEWS_ICON';
import { TextBadgeComponent, type CardPlace } from './TextBadgeComponent';

interface BadgeProps extends CardPlace {
  visible?: boolean;
  text?: string;
  /** The badge's picture. Empty: the theme wants the words. Not given at all: the news picture. */
  uri?: string | null;
  style?: StyleProp<ViewStyle>;
  /** Taken for its callers' sake: a badge keeps its own colours. */
  fill?: string;
}

/** Marks a card: news, for rent, by subscription, a series... A picture is as wide as its place. */
export function Badge({ visible, text, uri = NEWS_ICON, style, playlistType, horizontalHero }: BadgeProps) {
  if (!visible) return null;
  if (text && !uri) {
    return <TextBadgeComponent text={text} playlistType={playlistType} horizontalHero={horizontalHero} />;
  }
  if (!uri) return null;
  return (
    <View style={style}>
      <Picture uri={uri} accessibilityLabel={text} fit="contain" style={{ width: '100%', aspectRatio: 1 }} />
    </View>
  );
}
