import { useDataContext } from '../../core/context/DataContext';
import { resetTo } from '../../core/context/resetTo';
import { changeContent } from '../../core/data/contentDetails';
import { useRecord } from '../../core/data/useRecord';
import { requireUser } from '../../core/hooks/requireUser';
import { useNavigate, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { BaseButton, type ButtonConfig } from '../../reactions/BaseButton';
import { reviewsOf } from '../../reactions/comments/reviewsOf';
import { RatingModal } from '../../reactions/RatingModal';
import { RouteNames } from '../../routes/RouteNames';
import { usePageDialog } from '../PageDialogs';

const GLYPH = { iconType: 'Entypo', iconName: 'star', size: 24 } as const;

interface Props extends ButtonConfig {
  /** What the page was opened with: a guest who signs in from here comes back to it. */
  routeParams?: object;
}

/** Asks for stars; where the customer wants more than that, it leads to the review. */
export function RatingButton(props: Props) {
  const takesReviews = useDataContext(({ interaction }) => interaction);
  return takesReviews ? <ReviewButton {...props} /> : <StarsButton {...props} />;
}

/** A press that asks a user for stars; a guest is led to the sign-in. */
export function useStars({ content, contentId, routeParams }: Pick<Props, 'content' | 'contentId' | 'routeParams'>) {
  const openDialog = usePageDialog();
  const [isUser] = useUserAuthenticated();
  return () => {
    if (!isUser) {
      resetTo({ name: RouteNames.HOME });
      requireUser({ returnTo: { name: RouteNames.CONTENT, params: routeParams } });
    } else if (content) {
      openDialog((close) => (
        <RatingModal content={content} onClose={close} onRated={(totalRating) => changeContent(contentId, { ...content, totalRating })} />
      ));
    }
  };
}

const StarsButton = (props: Props) => <BaseButton {...props} title="Rating" glyph={GLYPH} onPress={useStars(props)} />;

function ReviewButton(props: Props) {
  const { content, contentId } = props;
  const navigate = useNavigate();
  const [, userId] = useUserAuthenticated();
  const { data: reviews = [], again } = useRecord(userId && content ? reviewsOf(content._id) : undefined);
  const hasReviewed = reviews.some(({ user }) => user?._id === userId);
  return (
    <BaseButton
      {...props}
      title={hasReviewed ? 'Review' : 'Logs'}
      glyph={GLYPH}
      onPress={() => navigate(RouteNames.USER_FEEDBACK, { id: contentId, content, onReviewUpdate: () => void again() })}
    />
  );
}
