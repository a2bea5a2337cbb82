import { StyleSheet, View } from 'react-native';
import { ContentDetailOverlay } from '../../badges/ContentDetailOverlay';
import type { DrawnCardProps } from '../CardProps';
import { FramedCard } from '../Card';
import { CreatorLine } from './CreatorLine';

/** Customers with this look have a light ground, and count on these two. */
const INK = '#000000';
const PALE_INK = '#6F6F6F';

/** The second look of a creator's film on a phone: facts on the picture, and the creator below where there is room. */
export function CreatorCard2(props: DrawnCardProps) {
  const { content, horizontal, inGrid, numberOfCards = 0, row } = props;
  const hasRoom = inGrid || numberOfCards < (horizontal ? 2 : 3);
  const isAtHome = row.showCreator === false;
  return (
    <View>
      <FramedCard
        {...props}
        frame="CardType4"
        badgesShow={false}
        details={
          hasRoom && (
            <CreatorLine
              item={content}
              size={isAtHome ? undefined : 28}
              color={INK}
              nameColor={PALE_INK}
              titleSize={12}
              nameSize={11}
              titleLines={2}
              hidesName={isAtHome}
            />
          )
        }
      />
      {hasRoom && (
        <View pointerEvents="none" style={styles.facts}>
          <ContentDetailOverlay content={content} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ facts: { position: 'absolute', top: 8, left: 16, right: 16, zIndex: 10, alignItems: 'flex-end' } });
