/*
 * Lets the viewer rate a title, like it and write about it, and change or take back what they said
 * before. What is shown is the kept review with the viewer's unsent changes laid over it; a press
 * changes the draft alone, and the services hear of it on submit or delete. Both of these block
 * the buttons while they run, then have the likes read again and tell the other tabs, even after a
 * failure.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { Toast } from '../base/Toast';
import { Button } from '../component/UI/button/Button';
import { Column } from '../component/UI/Column';
import { LinearGradientWidget } from '../component/UI/gradient/LinearGradientWidget';
import { ScreenHeader } from '../component/UI/header/ScreenHeader';
import { Icon } from '../component/UI/icon/Icon';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { Input } from '../component/UI/input/Input';
import { FormScroll } from '../component/UI/page/FormScroll';
import { Touchable } from '../component/UI/Touchable';
import { tellOtherTabs } from '../core/data/client';
import { contentDetails } from '../core/data/contentDetails';
import { useRecord } from '../core/data/useRecord';
import { formStyles, measures } from '../core/form';
import { requireUser } from '../core/hooks/requireUser';
import { useColorPalette, useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { useDraft } from '../core/hooks/useDraft';
import { Text } from '../core/text/Text';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { readLikesAgain } from '../reactions/useLike';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { stay } from '../services/base/stay';
import { SDKFactory } from '../services/SDKFactory';
import { keepReview, keptReview, NO_REVIEW, type Review } from './review/review';
import { reviewDate } from './review/reviewDate';

const GOLD = '#f5b301';
const RED = '#ff4d5e';
/**
 * Serves as keys, labels and values. None of them stands for zero, so a press can change a rating
 * but not remove it.
 */
const STARS = [1, 2, 3, 4, 5];

/** Who signs in from here comes back to the title. */
const requireReviewer = (id?: string) => requireUser({ returnTo: id ? { name: RouteNames.CONTENT, params: { id } } : undefined });

/** What the viewer thinks of a title: stars, a heart and some words. */
export default function ReviewScreen() {
  const navigation = useAppNavigation();
  const { id, content: given, onReviewUpdate } = useRouteParams('user-feedback');
  // The title usually need not be read: this is for a route that brings an id without the content.
  const { data: details } = useRecord(id && !given ? contentDetails(id) : undefined);
  const content = given ?? details?.content;
  const [, userId] = useUserAuthenticated();
  // Needs both the title and the user; until both are known there is no query and nothing to wait
  // for.
  const { data: kept, state } = useRecord(content && userId ? keptReview(content._id, userId) : undefined);
  // The title's id is part of the key, so that the drafts of two titles do not mix.
  const [draft, setDraft, forgetDraft] = useDraft<Partial<Review>>(`review ${content?._id}`, {});
  const [isSending, setSending] = useState(false);
  // Worked out once on opening, so the date does not change under the viewer at midnight.
  const [today] = useState(() => reviewDate(new Date()));
  const { textColor } = useColorPalette();
  const styles = useStyles();

  // Later parts win. With 4 stars and "Fine" kept, and 5 stars in the draft, the form shows 5
  // stars and "Fine".
  const review = { ...NO_REVIEW, ...kept, ...draft };
  // The draft holds just the fields that were touched, so the others still take their values from
  // the kept review if it arrives later. Building on the draft before lets two quick changes both
  // count.
  const change = (part: Partial<Review>) => setDraft((before) => ({ ...before, ...part }));
  // While the kept review is loading, the form may lack its stars or words, and sending then could
  // overwrite them with less.
  const isWaiting = isSending || Boolean(content && userId && state === 'loading');

  // Asks for the sign-in on arrival, not after the viewer has written everything. `void` drops the
  // result, since React takes what an effect returns for its cleanup.
  useEffect(() => void requireReviewer(id), [id]);

  const submit = async () => {
    const comment = review.comment.trim();
    // Both stars and words are required, and words made of spaces do not count. A like alone is
    // not enough to submit.
    if (!review.rating || !comment) return Toast.showWarning('Please give rating and comment');
    // The sign-in is asked for again because the viewer may have turned down the first request or
    // been signed out since.
    if (isWaiting || !requireReviewer(id) || !userId) return;
    if (!content) return Toast.showWarning('Please open the title that you want to review');
    // Taken before the request, so that the checks after it ask about the stay in which the
    // sending began, even if `stay` holds another signal by then.
    const { signal } = stay;
    setSending(true);
    try {
      await keepReview(content, userId, { ...review, comment });
      // Forgotten as soon as the review is kept and before the check of the signal, or the old
      // draft would lie over the kept review at the next visit.
      forgetDraft();
      if (signal.aborted) return undefined;
      Toast.showInfo('Review submitted successfully!');
      // The screen that opened this one hears of the change before the viewer is back on it.
      onReviewUpdate?.();
      NavigationUtility.goBack(navigation);
    } catch (error) {
      // The draft is still there at this point, so the viewer can simply send it again.
      if (!signal.aborted) Toast.showWarning((error as Error).message);
    } finally {
      // Also runs after the early return above; otherwise the buttons would stay disabled.
      setSending(false);
      // A part of it may have been kept.
      tellOtherTabs();
      void readLikesAgain(content._id);
    }
  };

  /** The services take a like back, but neither stars nor words: a review that has such can only be changed. */
  const canDelete = state !== 'failed' && !kept?.rating && !kept?.comment;
  // Looks at what is shown, not at what is kept: a like or some words that were not sent yet can
  // be cleared too.
  const isEmpty = !review.rating && !review.comment && !review.isLiked;

  const clear = async () => {
    if (isWaiting) return;
    setSending(true);
    try {
      // Only a kept like has to be taken back from the services; one that was just drafted goes
      // with the draft. If this fails, the lines after it are skipped and the form keeps what it
      // shows.
      if (content && kept?.isLiked) await new SDKFactory().create('likes').unlikeVideo(content._id);
      // An empty review is drafted rather than the draft forgotten, because the kept one may still
      // say that it is liked and would show through.
      setDraft(NO_REVIEW);
      Toast.showInfo('successfully deleted');
    } catch {
      Toast.showWarning('Your like could not be deleted. Please try again.');
    } finally {
      setSending(false);
      tellOtherTabs();
      if (content) void readLikesAgain(content._id);
    }
  };

  // Two more hex digits set the opacity: 80 is 128 of 255, about half, and 26 is 38 of 255, about
  // 15 percent. This needs a text colour written with six hex digits.
  const faint = `${textColor}80`;
  const line = [styles.line, { borderBottomColor: `${textColor}26` }];
  return (
    <LinearGradientWidget>
      <Column>
        <ScreenHeader title="Review" />
        <FormScroll contentContainerStyle={styles.form}>
          <View style={line}>
            <Text bold numberOfLines={1} style={styles.title}>
              {content?.title || 'Title'}
            </Text>
            {content?.horizontalThumbnail && (
              <ImageComponent
                source={{ uri: content.horizontalThumbnail }}
                blurhash={content.blurHash?.horizontal}
                style={styles.picture}
              />
            )}
          </View>
          <View style={line}>
            <Text>Date</Text>
            <Text>{today}</Text>
          </View>
          <View style={line}>
            <View accessibilityRole="radiogroup" accessibilityLabel="Rating" style={styles.stars}>
              {STARS.map((star) => (
                <Touchable
                  key={star}
                  accessibilityRole="radio"
                  accessibilityLabel={star === 1 ? '1 star' : `${star} stars`}
                  aria-checked={review.rating === star}
                  onPress={() => change({ rating: star })}
                  style={styles.glyph}
                >
                  <Icon iconType="Ionicons" iconName="star" size={26} color={star <= review.rating ? GOLD : faint} />
                </Touchable>
              ))}
            </View>
            <Touchable
              accessibilityLabel="Like"
              aria-pressed={review.isLiked}
              onPress={() => change({ isLiked: !review.isLiked })}
              style={[styles.glyph, styles.heart]}
            >
              <Icon iconType="Ionicons" iconName="heart" size={26} color={review.isLiked ? RED : faint} />
            </Touchable>
          </View>
          <Input
            accessibilityLabel="Review"
            placeholder="Review..."
            value={review.comment}
            onChangeText={(comment) => change({ comment })}
            multiline
            textAlignVertical="top"
            style={styles.comment}
          />
          <View style={styles.buttons}>
            {canDelete && (
              <View style={styles.button}>
                <Button
                  quiet
                  title="DELETE"
                  type={isWaiting || isEmpty ? 'disabled' : undefined}
                  disabled={isWaiting || isEmpty}
                  onPress={() => void clear()}
                />
              </View>
            )}
            <View style={styles.button}>
              <Button
                title={kept ? 'UPDATE' : 'POST'}
                type={isWaiting ? 'disabled' : undefined}
                disabled={isWaiting}
                onPress={() => void submit()}
              />
            </View>
          </View>
        </FormScroll>
      </Column>
    </LinearGradientWidget>
  );
}

/**
 * The touch areas are 44 wide and the glyphs 26, which leaves (44 − 26) / 2 = 9 on either side.
 * The margins of −9 take that back, so the first star and the heart line up with the page's edges.
 */
const useStyles = formStyles((isDesktop) => ({
  form: { paddingLeft: measures(isDesktop).edge, paddingRight: measures(isDesktop).right, paddingBottom: 24 },
  line: { minHeight: 64, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16, borderBottomWidth: 1 },
  title: { flex: 1, fontSize: 17 },
  picture: { width: 80, height: 45, borderRadius: 6 },
  // The first star stands at the page's edge.
  stars: { flexDirection: 'row', marginLeft: -9 },
  heart: { marginRight: -9 },
  glyph: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  comment: { height: 200, marginVertical: 24, paddingTop: 12 },
  buttons: { flexDirection: 'row', gap: 16 },
  button: { flex: 1 },
}));
