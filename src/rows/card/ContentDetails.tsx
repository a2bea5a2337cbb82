import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { inBrowser } from '../../platform/target';
import type { DrawnCardProps } from './CardProps';
import { detailLines, type DetailSwitches } from './detailLines';

type Props = Pick<DrawnCardProps, 'content' | 'numberOfCards' | 'playlist' | 'open' | 'onLongPress'> & {
  numOfLinesForTitle?: number;
  /** Below a large slide. */
  isHero?: boolean;
};

const CreatorDetails = loadedPart(
  async () => ({ default: (await import('./creator/CreatorDetails')).CreatorDetails }),
  () => <View style={{ height: 44 }} />,
);

/** What a phone says before the words. A browser would say it in place of them. */
const spoken = (label: string, text?: string) =>
  inBrowser ? {} : { accessibilityLabel: label, accessibilityValue: text ? { text } : undefined };

/** On the web, cards in longer rows than this are too narrow for words. */
const MOST_CARDS = 8;

export const hasDetails = ({ showName, showDescription, showGenre, showTime }: DetailSwitches) =>
  Boolean(showName || showDescription || showGenre || showTime);

/** The words under a card: title, description, genres and length, as far as the row shows them. */
export function ContentDetails(props: Props) {
  const isDesktop = useIsDesktop();
  const { content, numberOfCards = 0, playlist, open, onLongPress, numOfLinesForTitle } = props;
  const { cardType, creatorMode } = useThemeConfig();
  // What nobody is named for, such as an article, is told as everywhere else.
  if (creatorMode && !isDesktop && content.userInfo) {
    return <CreatorDetails content={content} open={open} isLarge={Boolean(props.isHero)} />;
  }
  if (PlatformUtility.isWeb() && numberOfCards > MOST_CARDS) return null;
  return (
    <Touchable
      {...spoken('Video title', `${content.seriesName || content.title} - ${content.description ?? ''}`)}
      // The card above leads to the same place: one stop for the keyboard is enough.
      tabIndex={-1}
      pressedOpacity={0.9}
      onPress={open}
      onLongPress={onLongPress}
      style={{ marginVertical: 4, marginLeft: cardType === 1 ? 4 : 0, gap: 2 }}
    >
      {detailLines(content, playlist, numOfLinesForTitle).map(({ label, text, bold, quiet, lines, style }) => (
        <Text key={label} bold={bold} quiet={quiet} numberOfLines={lines} {...spoken(label)} style={style}>
          {text}
        </Text>
      ))}
    </Touchable>
  );
}
