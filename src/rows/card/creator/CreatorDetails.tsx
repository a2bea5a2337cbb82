import { View } from 'react-native';
import type { ContentRecord } from '../../../services/records';
import { CreatorLine } from './CreatorLine';

interface Props {
  content: ContentRecord;
  open: () => void;
  /** A card as wide as the window, or a slide of a hero. */
  isLarge: boolean;
}

/** The words under a creator's film: its name, who made it and how many have seen it. */
export const CreatorDetails = ({ content, open, isLarge }: Props) => (
  <View style={{ paddingBottom: 4 }}>
    {isLarge ? (
      <CreatorLine item={content} open={open} size={40} titleSize={15} nameSize={15} titleLines={2} showsViews />
    ) : (
      <CreatorLine item={content} open={open} titleSize={13} nameSize={11} titleLines={2} showsViews />
    )}
  </View>
);
