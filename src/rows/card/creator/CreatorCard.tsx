/*
 * Draws a framed card whose words are always its own, never the playlist's: the creator's details,
 * or a shorter line that leads to no creator where the row sets showCreator to false.
 */
import type { DrawnCardProps } from '../CardProps';
import { FramedCard } from '../Card';
import { CreatorDetails } from './CreatorDetails';
import { CreatorLine } from './CreatorLine';

/** A creator's film on a phone. */
export const CreatorCard = (props: DrawnCardProps) => {
  const { content, open, row } = props;
  return (
    <FramedCard
      {...props}
      frame="CardType4"
      details={
        row.showCreator === false ? (
          <CreatorLine item={content} open={open} toCreator="nothing" titleSize={13} nameSize={11} titleLines={2} />
        ) : (
          <CreatorDetails content={content} open={open} isLarge={props.horizontal && props.numberOfCards === 1} />
        )
      }
    />
  );
};
