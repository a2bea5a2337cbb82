import { PlatformUtility } from '../../base/PlatformUtility';
import { Touchable } from '../../component/UI/Touchable';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { DrawnCardProps } from './CardProps';
import { detailLines, type DetailSwitches } from './detailLines';

type Props = Pick<
  DrawnCardProps,
  'content' | 'numberOfCards' | 'onPress' | 'navigationHandler' | 'contentType' | 'playlistId' | '_index' | 'onLongPress'
> &
  DetailSwitches & { numOfLinesForTitle?: number };

/** On the web, cards in longer rows than this are too narrow for words. */
const MOST_CARDS = 8;

export const hasDetails = (row: DetailSwitches) =>
  Boolean(row.playlistShowName || row.playlistShowDescription || row.playlistShowGenre || row.playlistShowTime);

/** The words under a card: title, description, genres and length, as far as the row shows them. */
export function ContentDetails(props: Props) {
  const { content, numberOfCards = 0, contentType, playlistId, numOfLinesForTitle } = props;
  const { cardType } = useThemeConfig();
  if (PlatformUtility.isWeb() && numberOfCards > MOST_CARDS) return null;

  const press = () => {
    if (props.onPress) props.onPress(content, contentType);
    else props.navigationHandler(content, playlistId);
  };
  return (
    <Touchable
      accessibilityLabel="Video title"
      accessibilityValue={{ text: `${content.seriesName || content.title} - ${content.description ?? ''}` }}
      // The card above leads to the same place: one stop for the keyboard is enough.
      tabIndex={-1}
      pressedOpacity={0.9}
      onPress={press}
      onLongPress={props.onLongPress && (() => props.onLongPress?.(props._index ?? 0, content))}
      style={{ marginVertical: 4, marginLeft: cardType === 1 ? 4 : 0, gap: 2 }}
    >
      {detailLines(content, props, numOfLinesForTitle).map(({ label, text, bold, lines, style }) => (
        <Text key={label} bold={bold} numberOfLines={lines} accessibilityLabel={label} style={style}>
          {text}
        </Text>
      ))}
    </Touchable>
  );
}
