import { StyleSheet, View } from 'react-native';
import { ImageComponent } from '../../../component/UI/image/ImageComponent';
import { Touchable } from '../../../component/UI/Touchable';
import { useConfiguration } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useAppNavigation } from '../../../routes/navigation';
import { RouteNames } from '../../../routes/RouteNames';
import type { ContentRecord, PersonSummary } from '../../../services/records';

/** Leads to the page of whoever made something; to nowhere when nobody is known. */
export function useOpenCreator(creator: PersonSummary | undefined) {
  const navigation = useAppNavigation();
  return () => void (creator?._id && navigation.navigate(RouteNames.CREATOR, { creatorId: creator._id }));
}

/** A creator's face; the app's logo for one without. */
export function CreatorPicture({ creator, size }: { creator: PersonSummary | undefined; size: number }) {
  const { logoUrl } = useConfiguration() ?? {};
  return <ImageComponent source={{ uri: creator?.img || logoUrl }} borderRadius={size / 2} style={{ width: size, height: size }} />;
}

interface Props {
  item: ContentRecord;
  /** Opens what the title names. */
  open: () => void;
  /**
   * What leads to the creator: the whole line, or only the face in it. On a creator's own page everybody knows who it is: there
   * nothing does, and only the title shows.
   */
  toCreator?: 'line' | 'face' | 'nothing';
  /** Width of the creator's picture; none at all without it. */
  size?: number;
  color?: string;
  nameColor?: string;
  titleSize: number;
  nameSize: number;
  titleLines?: number;
  showsViews?: boolean;
}

/** What something is called and who made it. */
export function CreatorLine({ item, open, toCreator = 'line', size, color, nameColor = color, titleSize, nameSize, ...rest }: Props) {
  const { titleLines = 1, showsViews } = rest;
  const { userInfo: creator, videoviews, views = 0 } = item;
  const openCreator = useOpenCreator(creator);
  const name = creator?.name || 'Unknown Creator';
  const small = [styles.words, { fontSize: nameSize, lineHeight: nameSize * 1.35 }, nameColor ? { color: nameColor } : undefined];
  const title = (
    <Text bold numberOfLines={titleLines} style={[{ fontSize: titleSize, lineHeight: titleSize * 1.3 }, color ? { color } : undefined]}>
      {item.title || 'Unknown Content'}
    </Text>
  );
  // The picture above leads to the same place: one stop for the keyboard is enough.
  const toItem = { tabIndex: -1, pressedOpacity: 0.8, onPress: open } as const;
  if (toCreator === 'nothing') return <Touchable {...toItem}>{title}</Touchable>;

  const line = [styles.line, (!size || titleLines > 1) && styles.top];
  const face = size && <CreatorPicture creator={creator} size={size} />;
  const words = (
    <>
      {title}
      <View style={styles.facts}>
        <Text quiet numberOfLines={1} style={small}>
          {name}
        </Text>
        {showsViews && (
          <Text quiet numberOfLines={1} style={small}>
            {`${videoviews ?? views} views`}
          </Text>
        )}
      </View>
    </>
  );
  if (toCreator === 'line' && creator?._id) {
    return (
      <Touchable accessibilityLabel={`${item.title} by ${name}`} pressedOpacity={0.8} onPress={openCreator} style={line}>
        {face}
        <View style={styles.column}>{words}</View>
      </Touchable>
    );
  }
  return (
    <View style={line}>
      {creator?._id ? (
        <Touchable small accessibilityLabel={name} pressedOpacity={0.8} onPress={openCreator}>
          {face}
        </Touchable>
      ) : (
        face
      )}
      <Touchable {...toItem} style={styles.column}>
        {words}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  // Beside each other, long and short titles begin at one height.
  top: { alignItems: 'flex-start' },
  column: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  words: { maxWidth: '100%' },
});
