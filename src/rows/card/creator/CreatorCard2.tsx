import { StyleSheet, View } from 'react-native';
import { quietOn, readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { ContentDetailOverlay } from '../../badges/ContentDetailOverlay';
import type { DrawnCardProps } from '../CardProps';
import { FramedCard } from '../Card';
import { CreatorLine } from './CreatorLine';

/** Made for a light ground. On a dark one each gives way to a colour that can be read. */
const INK = '#000000';
const PALE_INK = '#6F6F6F';

/** The second look of a creator's film on a phone: the creator below, and the facts under that, where there is room. */
export function CreatorCard2(props: DrawnCardProps) {
  const { content, horizontal, inGrid, numberOfCards = 0, palette, row } = props;
  const hasRoom = inGrid || numberOfCards < (horizontal ? 2 : 3);
  const ink = (colour: string) => readableOn(palette.backgroundColor, colour, SMALL_TEXT_CONTRAST);
  const pale = ink(PALE_INK);
  return (
    <FramedCard
      {...props}
      frame="CardType4"
      badgesShow={false}
      details={
        hasRoom && (
          <View style={styles.words}>
            <CreatorLine
              item={content}
              open={props.open}
              toCreator={row.showCreator === false ? 'nothing' : 'line'}
              size={26}
              color={ink(INK)}
              nameColor={pale === PALE_INK ? pale : quietOn(palette.backgroundColor, pale)}
              titleSize={12}
              nameSize={11}
              titleLines={2}
            />
            <View style={styles.facts}>
              <ContentDetailOverlay content={content} below fontSize={10} iconSize={12} />
            </View>
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({ words: { gap: 4, paddingBottom: 4 }, facts: { flexDirection: 'row' } });
