/*
 * Shows reviews, each a star rating with perhaps a message, as a short preview on the page and as
 * a full list in a sheet. One reading feeds both, and the same draw function renders both. The
 * sheet opens from the preview or from the button, and the toggle that opens it also closes it.
 * Each Review keeps for itself whether its text is unfolded.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getContrastingColor } from '../../base/colours';
import { shorten } from '../../base/shorten';
import { Icon } from '../../component/UI/icon/Icon';
import { Notice } from '../../component/UI/page/Notice';
import { ActionSheet } from '../../component/UI/sheet/ActionSheet';
import { Touchable } from '../../component/UI/Touchable';
import { useRecord } from '../../core/data/useRecord';
import { measures } from '../../core/form';
import { useColorPalette, useIconColour, useOnButtonColour } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import type { InteractionRecord } from '../../services/records';
import { reviewsOf } from './reviewsOf';

interface Props {
  videoId: string;
  isPortrait?: boolean;
  /** Another value reads the reviews again. */
  refreshKey?: unknown;
}

/**
 * The longest message shown whole: 100 characters stay as they are, 101 are cut.
 */
const LONG = 100;
const PREVIEW = 2;
/**
 * One icon is drawn for each entry that doesn't exceed the rating, so there are five at most.
 */
const STARS = [1, 2, 3, 4, 5];

/** What viewers think of a title: the stars that each has given it, and why. */
export function CommentsV3({ videoId, isPortrait = true, refreshKey }: Props) {
  const { height } = useWindowDimensions();
  const { backgroundColor, buttonColor } = useColorPalette();
  const iconColor = useIconColour();
  const onButton = useOnButtonColour();
  const [isOpen, setIsOpen] = useState(false);
  // The refreshKey is part of the record's key, so a new value is a record not yet read. While
  // there is no data the list is empty: the preview is left out, and the sheet says there are no
  // comments.
  const { data: reviews = [] } = useRecord(reviewsOf(videoId, refreshKey));

  // Flips the value this render has seen, so it serves as opener and closer alike.
  const toggle = () => setIsOpen(!isOpen);
  // A review without a comment _id falls back to its place in the list as key. The first two are
  // drawn in both places, each with its own state: unfolding one in the sheet leaves the preview
  // cut.
  const draw = (review: InteractionRecord, index: number) => <Review key={review.interaction?.comment?._id ?? index} review={review} />;
  // The button stands even when there are no reviews, and the sheet then shows the notice. A
  // window 800 high gives a sheet of 520 in portrait, 480 otherwise.
  return (
    <View style={[styles.box, { backgroundColor: getContrastingColor(backgroundColor, 20) }]}>
      <Text bold accessibilityRole="header" style={styles.heading}>
        Comments
      </Text>
      {/* The button below opens the same: it is what the keyboard and a screen reader press. */}
      {reviews.length > 0 && (
        <Touchable accessible={false} accessibilityRole="none" tabIndex={-1} pressedOpacity={0.8} onPress={toggle} style={styles.few}>
          {reviews.slice(0, PREVIEW).map(draw)}
        </Touchable>
      )}
      <Touchable onPress={toggle} style={[styles.all, { backgroundColor: buttonColor }]}>
        <Text bold style={{ color: onButton }}>
          {'View all '}
        </Text>
      </Touchable>
      <ActionSheet
        visible={isOpen}
        label="Comments"
        closeHandler={toggle}
        actionSheetBgColor="#00000099"
        actionSheetStyle={[styles.panel, { height: height * (isPortrait ? 0.65 : 0.6), backgroundColor }]}
        renderItem={() => (
          <>
            <View style={styles.top}>
              <Text bold accessibilityRole="header" style={styles.heading}>
                FeedBack...
              </Text>
              <Icon iconType="Entypo" iconName="cross" size={28} color={iconColor} accessibilityLabel="Close" onPress={toggle} />
            </View>
            {reviews.length ? (
              <ScrollView contentContainerStyle={styles.reviews}>{reviews.map(draw)}</ScrollView>
            ) : (
              <Notice text="No comments here." />
            )}
          </>
        )}
      />
    </View>
  );
}

/**
 * Either half may be missing: without a name it says Anonymous, without a rating the stars are 0,
 * and without a message the text is left out. The review itself must exist, as it is taken apart
 * in the parameters.
 */
function Review({ review: { user, interaction } }: { review: InteractionRecord }) {
  const [isWhole, setIsWhole] = useState(false);
  const { backgroundColor, textColor } = useColorPalette();
  const message = interaction?.comment?.message ?? '';
  // A rating of 3 keeps 1, 2 and 3 of STARS. With 0 none is kept and the heart stands alone, since
  // it doesn't depend on the rating.
  const stars = interaction?.rating?.rating ?? 0;
  // Governs both the cut and its toggle, so a short message offers no See More. One of 120
  // characters shows its first 100 and three dots until it is pressed.
  const isLong = message.length > LONG;
  // The appended 26 is the border's alpha, 38 of 255 or about 15%, and needs textColor to be
  // six-digit hex.
  return (
    <View style={[styles.review, { backgroundColor, borderColor: `${textColor}26` }]}>
      <View style={styles.top}>
        <Text bold numberOfLines={1} style={styles.name}>
          @{user?.name || 'Anonymous'}
        </Text>
        <View accessible accessibilityRole="image" accessibilityLabel={`${stars} of 5 stars`} style={styles.stars}>
          {STARS.filter((star) => star <= stars).map((star) => (
            <Icon key={star} iconType="AntDesign" iconName="star" size={14} color="#FFD700" />
          ))}
          <Icon iconType="FontAwesome" iconName="heart" size={14} color="#FF4D4D" />
        </View>
      </View>
      {message !== '' && (
        <Text style={styles.message}>
          {isLong && !isWhole ? shorten(message, LONG) : message}
          {isLong && (
            <Text bold accessibilityRole="button" onPress={() => setIsWhole(!isWhole)}>
              {isWhole ? ' See Less' : ' See More'}
            </Text>
          )}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { marginHorizontal: measures(false).edge, marginBottom: 16, padding: 16, gap: 12, borderRadius: 16 },
  heading: { flex: 1, fontSize: 16 },
  few: { gap: 12 },
  all: { minHeight: 44, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  panel: { width: '100%', padding: 16, gap: 12, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  reviews: { gap: 12, paddingBottom: 24 },
  review: { gap: 6, padding: 12, borderWidth: 1, borderRadius: 12 },
  name: { flex: 1, fontSize: 14 },
  stars: { flexDirection: 'row', gap: 2 },
  message: { fontSize: 15, lineHeight: 21 },
});
