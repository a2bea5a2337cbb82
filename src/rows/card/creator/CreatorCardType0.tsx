import { ContentDetailOverlay } from '../../badges/ContentDetailOverlay';
import type { DrawnCardProps } from '../CardProps';
import { CardType0 } from '../CardType0';
import { CreatorLine } from './CreatorLine';

/** A creator's film on a desktop. */
export function CreatorCardType0(props: DrawnCardProps) {
  const { content, palette, row } = props;
  const isAtHome = row.showCreator === false;
  return (
    <CardType0
      {...props}
      facts={<ContentDetailOverlay content={content} fontSize={12} />}
      details={
        <CreatorLine
          item={content}
          size={isAtHome ? undefined : 40}
          color={row.isTrailerCarousel ? palette.buttonTextColor || '#ffffff' : palette.textColor}
          titleSize={16}
          nameSize={14}
          hidesName={isAtHome}
        />
      }
    />
  );
}
