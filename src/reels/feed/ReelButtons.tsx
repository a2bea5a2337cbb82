/*
 * Builds the column of buttons beside a reel from the list of permitted actions, looking up one
 * component for each. Every button gets the reel and a way to hold the film, which those that
 * cover the picture use. Deeds in the viewer's name pass through a sign-in check first, and liking
 * and saving show their state on the button. The comments sheet is loaded only on demand, since
 * the column is drawn with every reel.
 */
import { useState, type ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { absoluteAddress } from '../../base/settings';
import { Toast } from '../../base/Toast';
import { Contained } from '../../component/UI/Contained';
import { Icon } from '../../component/UI/icon/Icon';
import { loadedPart } from '../../component/UI/loadedScreen';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useRecord } from '../../core/data/useRecord';
import { requireUser } from '../../core/hooks/requireUser';
import { useAlias, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useOptimisticToggle } from '../../core/hooks/useOptimisticToggle';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import { getUrlTitle } from '../../core/utilities/getUrlTitle';
import { SharedWidget } from '../../reactions/share/SharedWidget';
import { ShareSheet } from '../../reactions/share/ShareSheet';
import { useLike } from '../../reactions/useLike';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { ContentRecord } from '../../services/records';
import { saveReel, savedReels } from '../queries';
import { useButtonColumn } from '../upright/useButtonColumn';
import { reelActions, reelMessage } from './reelActions';
import { shortCount } from './shortCount';

interface PlayingProps {
  isPlaying: boolean;
  onPlay: (isPlaying: boolean) => void;
}

interface Props {
  reel: ContentRecord;
  /** Holds the film while something covers it. Returns the operation that ends that. */
  hold: () => () => void;
}

/** What can be done about a reel, in a column. Holding the column holds the film. */
export function ReelButtons({ reel, isPlaying, onPlay }: Pick<Props, 'reel'> & PlayingProps) {
  const actions = reelActions(useThemeConfig().reelsConfig, reel);
  // Remembers whether the film played at the moment of the call. The returned operation restores
  // just that, so a reel that the viewer had paused stays paused after a sheet closes.
  const hold = () => {
    onPlay(false);
    return () => onPlay(isPlaying);
  };
  return (
    <Pressable
      tabIndex={-1}
      accessible={false}
      accessibilityRole="none"
      onLongPress={() => onPlay(false)}
      onPressOut={() => onPlay(true)}
      style={useButtonColumn().column}
    >
      {actions.map((action) => {
        const Action = BUTTONS[action];
        return <Action key={action} reel={reel} hold={hold} />;
      })}
    </Pressable>
  );
}

/**
 * Without onPress the button is a mere display: disabled and with no button role. An absent isOn
 * leaves the pressed state unsaid, as for buttons that do not toggle.
 */
interface ButtonProps {
  label: string;
  icon: ComponentProps<typeof Icon>;
  count?: number;
  isOn?: boolean;
  onPress?: () => void;
}

const WHITE = '#FDFEFF';

function ReelButton({ label, icon, count, isOn, onPress }: ButtonProps) {
  // Only an absent count shows no number; a zero is formatted like the rest.
  const counted = count === undefined ? undefined : shortCount(count);
  return (
    <Touchable
      accessibilityRole={onPress ? 'button' : 'none'}
      accessibilityLabel={label}
      accessibilityValue={{ text: counted }}
      aria-pressed={isOn}
      disabled={!onPress}
      onPress={onPress}
      style={styles.button}
    >
      <Icon size={28} color={WHITE} {...icon} />
      {counted && <Text style={styles.count}>{counted}</Text>}
    </Touchable>
  );
}

/** Does something in the viewer's name. A guest signs in first, and comes back to the same reel. */
function useAsUser({ _id, title }: ContentRecord) {
  const navigation = useAppNavigation();
  // The act runs only when requireUser agrees. Otherwise the address is set to this reel, because
  // the viewer may have swiped far from the one that the address still names.
  return (act: () => void) => {
    const params = { reelId: _id, title: getUrlTitle(title) };
    if (requireUser({ returnTo: { name: RouteNames.REELS, params } })) act();
    else navigation.setParams(params);
  };
}

const Views = ({ reel }: Props) => <ReelButton label="Views" icon={{ name: 'eye' }} count={reel.reelViews} />;

function Like({ reel }: Props) {
  const asUser = useAsUser(reel);
  const { _id, likes } = reel;
  // The hook yields a count in any case, but the button shows it only if the record itself carries
  // likes.
  const { isLiked, count, toggle } = useLike({ _id, likes, isCounted: true });
  return (
    <ReelButton
      label={isLiked ? 'Unlike' : 'Like'}
      icon={isLiked ? { name: 'heart', color: 'red' } : { name: 'heartOutline' }}
      count={likes === undefined ? undefined : count}
      isOn={isLiked}
      onPress={() => asUser(toggle)}
    />
  );
}

function Save({ reel }: Props) {
  const asUser = useAsUser(reel);
  const alias = useAlias();
  const { data } = useRecord(savedReels);
  // While the saved list is still on its way this is false, so the button begins as not saved.
  const isKnown = Boolean(data?.some(({ _id }) => _id === reel._id));
  // The toggle gets back whether the back end took the wish, and the message appears only then.
  // Passing isDone on matters: without it the toggle could not tell a refusal from a success.
  const [isSaved, toggle] = useOptimisticToggle(isKnown, async (isWanted) => {
    const isDone = await saveReel(reel, isWanted);
    if (isDone) Toast.showInfo(isWanted ? alias('saveReel') || 'Saved reel' : alias('unsaveReel') || 'Unsaved');
    return isDone;
  });
  return (
    <ReelButton
      label={isSaved ? 'Unsave' : 'Save'}
      icon={{ iconType: 'FontAwesome', iconName: isSaved ? 'bookmark' : 'bookmark-o' }}
      isOn={isSaved}
      onPress={() => asUser(() => void toggle())}
    />
  );
}

/** With the long list that it holds it would keep the first film waiting. */
const ReelComments = loadedPart(() => import('./ReelComments'));

/**
 * Leaves hold unused, as the film plays on behind the comments.
 */
function Comments({ reel }: Props) {
  const asUser = useAsUser(reel);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <ReelButton label="Comments" icon={{ name: 'comment' }} count={reel.comments} onPress={() => asUser(() => setIsOpen(true))} />
      <Contained of={isOpen} onFailure={() => Toast.showError('The comments could not be loaded.')}>
        {isOpen && <ReelComments reelId={reel._id} onClose={() => setIsOpen(false)} />}
      </Contained>
    </>
  );
}

/**
 * Reads the context at the moment of sharing and does not subscribe to it, so it can be called
 * from event handlers. A missing or empty appUrl becomes the root address, and without words of
 * the customer's own reelMessage puts in its standard sentence.
 */
function messageOf(reel: ContentRecord) {
  const { configuration, themeConfig } = DataContext.get();
  const app = {
    url: absoluteAddress(configuration?.appUrl || '/'),
    name: configuration?.appName ?? '',
    words: themeConfig?.alias.reelsShareDescription,
  };
  return { message: reelMessage(app, reel) };
}

function Share({ reel, hold }: Props) {
  // Serves as two things at once: while it holds a function the sheet is open, and that function
  // ends the hold.
  const [letGo, setLetGo] = useState<() => void>();
  return (
    <>
      <ReelButton
        label="Share"
        icon={{ iconType: 'MaterialIcons', iconName: 'share' }}
        onPress={() => {
          const end = hold();
          // React calls a function given to a setter and stores its result. Handed over bare, end
          // would run at once and undo the hold, and the sheet would not open.
          setLetGo(() => end);
        }}
      />
      {letGo && (
        <ShareSheet
          visible
          oncloseHandler={() => {
            // The letGo called next is the one from this render, so clearing the state first does
            // not lose it.
            setLetGo(undefined);
            letGo();
          }}
          openShareHandler={() => void SharedWidget.open(messageOf(reel))}
          getShareOption={() => messageOf(reel)}
        />
      )}
    </>
  );
}

function Donate({ reel, hold }: Props) {
  const asUser = useAsUser(reel);
  const { openPaymentModal } = usePaymentContext();
  // The hold is taken inside the act, so a guest who is sent to sign in does not stop the film.
  // The payment dialog receives the operation that ends the hold.
  const donate = () => asUser(() => openPaymentModal({ contentId: reel._id, isReel: true, isDonationScreen: true }, hold()));
  return <ReelButton label="Donate" icon={{ name: 'donate' }} onPress={donate} />;
}

/**
 * The keys have to match the names that reelActions returns. The table can stand below its use,
 * since it is read only when a column is drawn.
 */
const BUTTONS = { views: Views, likes: Like, save: Save, comments: Comments, share: Share, donation: Donate };

const styles = StyleSheet.create({
  button: { minWidth: 50, minHeight: 50, alignItems: 'center', justifyContent: 'center', gap: 2 },
  count: { color: WHITE, fontSize: 12, lineHeight: 16 },
});
