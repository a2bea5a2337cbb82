import { readableOn } from '../../../base/colours';
import { useDimensionsContext } from '../../../core/providers/DimensionsProvider';
import { ContentDetailOverlay } from '../../badges/ContentDetailOverlay';
import type { DrawnCardProps } from '../CardProps';
import { CardType0 } from '../CardType0';
import { CreatorLine } from './CreatorLine';

/** Below this width of the window a card has no room for a name beside a large face. */
const NARROW = 1000;

/** A creator's film on a desktop. */
export function CreatorCardType0(props: DrawnCardProps) {
  const { content, horizontal, palette, row } = props;
  const isNarrow = (useDimensionsContext()?.width ?? 0) < NARROW;
  return (
    <CardType0
      {...props}
      facts={<ContentDetailOverlay below={!row.isTrailerCarousel} content={content} fontSize={12} iconSize={14} />}
      details={
        <CreatorLine
          item={content}
          open={props.open}
          toCreator={row.showCreator === false ? 'nothing' : 'face'}
          size={isNarrow ? 28 : 40}
          color={row.isTrailerCarousel ? readableOn('#000000', palette.buttonTextColor) : undefined}
          titleSize={isNarrow ? 14 : 16}
          nameSize={isNarrow ? 12 : 14}
          titleLines={isNarrow && !horizontal ? 2 : 1}
        />
      }
    />
  );
}
