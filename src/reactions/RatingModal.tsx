/*
 * Shows the viewer's earlier rating as lit stars, lets them pick another and sends it. A pick
 * lives in the component until Submit; the reply then goes into the query cache as the viewer's
 * own rating, and the new total goes to the caller through onRated. Sending locks the dialog for
 * good, and a timer closes it whether or not the rating was taken.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Toast } from '../base/Toast';
import { Button } from '../component/UI/button/Button';
import { Icon } from '../component/UI/icon/Icon';
import { Modal } from '../component/UI/modal/Modal';
import { Touchable } from '../component/UI/Touchable';
import { queryClient, tellOtherTabs } from '../core/data/client';
import { useRecord } from '../core/data/useRecord';
import { useIconColour, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { ContentRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

interface Props {
  content: ContentRecord;
  onClose: () => void;
  /** The item's rating by everybody, after the viewer's own has been counted. */
  onRated: (totalRating: number) => void;
}

const LABELS = ['Terrible', 'Bad', 'Okay', 'Good', 'Best'];
const LIT = '#ffd700';
const UNLIT = '#8c8c8c';
/** Milliseconds in which a viewer sees that the stars were taken. */
const FAREWELL = 800;

/**
 * Rounds to one decimal: 4.26 becomes 42.6, then 43, then 4.3. Whatever isn't a finite number,
 * such as a string or NaN, becomes undefined, so callers can fall back with ??.
 */
const oneDecimal = (rating: unknown) => (typeof rating === 'number' && Number.isFinite(rating) ? Math.round(rating * 10) / 10 : undefined);

/**
 * The user's id is part of the key, so two accounts on one device don't see each other's stars.
 */
const ownRating = ({ _id, appId = '' }: ContentRecord, userId = '') => ({
  key: ['rating', _id, userId],
  read: async () => oneDecimal((await new SDKFactory().create('drives').getRatings(_id, appId))?.rating),
  fresh: 60000,
});

/** Asks a viewer for one to five stars. */
export function RatingModal({ content, onClose, onRated }: Props) {
  const [, userId] = useUserAuthenticated();
  const iconColor = useIconColour();
  const query = ownRating(content, userId);
  // Zero until a rating is read, or if there is none: no star is lit then and the label is blank.
  const { data: known = 0 } = useRecord(query);
  const [picked, setPicked] = useState<number>();
  const [isSending, setIsSending] = useState(false);
  // A pick wins over the stored rating. Only a pick can be sent, so the stored one by itself
  // leaves Submit disabled.
  const rating = picked ?? known;
  const close = () => !isSending && onClose();

  const submit = async () => {
    if (!picked || isSending) return;
    // Never set back. Stars, Submit and closing by hand stay blocked until the timer at the end
    // calls onClose directly, past the check in close.
    setIsSending(true);
    try {
      const reply = await new SDKFactory().create('drives').addRatings(content._id, picked);
      tellOtherTabs();
      const total = oneDecimal(reply.totalRating);
      // Written under the key that useRecord reads, so the dialog can show the new stars without
      // asking again. A reply without a usable rating leaves the picked number there.
      queryClient.setQueryData(query.key, oneDecimal(reply.rating?.rating) ?? picked);
      if (total !== undefined) onRated(total);
    } catch (error) {
      console.error('The rating was not taken: ', error);
      Toast.showWarning('Your rating could not be saved. Please try again.');
    }
    // Outside the try, so it also runs after a failure, once the warning has been raised.
    setTimeout(onClose, FAREWELL);
  };

  return (
    <Modal
      visible
      showCrossButton
      title="Rating"
      onRequestClose={close}
      closeHandler={close}
      content={
        <View style={styles.content}>
          <Text aria-live="polite" style={[styles.label, { color: iconColor }]}>
            {LABELS[Math.floor(rating) - 1] ?? ' '}
          </Text>
          <View accessibilityRole="radiogroup" accessibilityLabel="Stars" style={styles.stars}>
            {LABELS.map((label, index) => {
              // A rating may have a decimal: 3.5 lights stars 1 to 3, checks the third and is
              // labelled Okay, since its floor is 3 and the labels count from 0.
              const star = index + 1;
              return (
                <Touchable
                  key={label}
                  accessibilityRole="radio"
                  accessibilityLabel={`${star} ${star === 1 ? 'star' : 'stars'}, ${label}`}
                  aria-checked={star === Math.floor(rating)}
                  disabled={isSending}
                  pressedOpacity={0.7}
                  onPress={() => setPicked(star)}
                >
                  <Icon iconType="MaterialIcons" iconName="star" size={48} color={star <= rating ? LIT : UNLIT} />
                </Touchable>
              );
            })}
          </View>
          <Button
            title="Submit"
            type={picked && !isSending ? undefined : 'disabled'}
            disabled={!picked || isSending}
            onPress={() => void submit()}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingTop: 8 },
  // Keeps its line, so that nothing moves under the thumb.
  label: { fontSize: 20, lineHeight: 28, textAlign: 'center' },
  stars: { flexDirection: 'row', justifyContent: 'center', marginBottom: 20 },
});
