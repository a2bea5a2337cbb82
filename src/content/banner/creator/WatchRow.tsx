/*
 * Lays two gradient boxes side by side, the trailer with one share of the width and the film with
 * two. The second label follows from the item: a playable one is started or resumed, a rental
 * names its ticket, anything else points to the plans. Whatever the label says, the press goes to
 * the one handler from usePlay, so a new label here doesn't change what happens. The ticket is
 * looked up only for a rental that isn't playable.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { Toast } from '../../../base/Toast';
import { SpinnerAnimation } from '../../../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../../../component/UI/Touchable';
import { useRecord } from '../../../core/data/useRecord';
import { useThemeConfig, useUserAuthenticated } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { ContentUtility } from '../../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../../core/utilities/NavigationUtility';
import { PaymentUtility } from '../../../core/utilities/PaymentUtility';
import { isDownloadable } from '../../../downloads/isDownloadable';
import { useAppNavigation } from '../../../routes/navigation';
import type { ContentRecord } from '../../../services/records';
import { usePlay } from '../../buttons/usePlay';
import type { PieceProps } from '../BannerProps';
import { DownloadMenu } from './DownloadMenu';

const RED = ['#D61A20', '#881114'] as const;

/** The trailer, and beside it the film or the way to it. */
export function WatchRow(props: PieceProps) {
  const { content, loading } = props;
  const theme = useThemeConfig();
  const [isUser] = useUserAuthenticated();
  const { press, isBusy } = usePlay(props);
  // Called for playable items too, since a hook can't be skipped; its query is then undefined and
  // its answer unused.
  const buyLabel = useBuyLabel(content);
  // A film left at 60 reads "Resume"; one at 0 or without a time reads "Play now".
  const label = content.playable ? ((content.currentTime ?? 0) > 0 ? 'Resume' : 'Play now') : buyLabel;
  const canBeKept = isDownloadable(content, { theme, isUser, isNative: PlatformUtility.isNative() });
  return (
    <View style={styles.row}>
      <LinearGradient colors={RED} style={[styles.box, styles.trailer]}>
        <Trailer {...props} />
      </LinearGradient>
      <LinearGradient colors={RED} style={[styles.box, styles.watch, content.restricted && styles.off]}>
        <Press label={label} disabled={content.restricted || loading} onPress={press}>
          {isBusy && <SpinnerAnimation type="Circle" size={24} color="#ffffff" />}
        </Press>
        {canBeKept && <DownloadMenu content={content} />}
      </LinearGradient>
    </View>
  );
}

function Trailer({ content, contentId, loading }: PieceProps) {
  const navigation = useAppNavigation();
  // The final `true` asks the player for the trailer and not the film. Without a trailer, a press
  // is dropped silently during loading and brings the warning afterwards.
  const play = () => {
    if (content.trailer) NavigationUtility.navigateToPlayer(navigation, contentId, ContentUtility.getContentUrlTitle(content), true);
    // A card may not know of it yet.
    else if (!loading) Toast.showWarning('Trailer not found !!');
  };
  return <Press label="Trailer" onPress={play} />;
}

interface PressProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
  /** In place of the label. */
  children?: ReactNode;
}

/**
 * The spinner arrives as `false` when nothing is busy, so `||` falls back to the label. The
 * accessibility label is set either way, and a screen reader can still name the button while it
 * spins.
 */
const Press = ({ label, disabled, onPress, children }: PressProps) => (
  <Touchable accessibilityLabel={label} disabled={disabled} onPress={onPress} style={styles.press}>
    {children || (
      <Text bold numberOfLines={1} style={styles.label}>
        {label}
      </Text>
    )}
  </Touchable>
);

/** What a ticket costs this viewer; a film that comes with a package has no price of its own. */
function useBuyLabel(content: ContentRecord): string {
  // A playable film needs no ticket, even if it is of the kind that is sold by one.
  const isRental = !content.playable && PaymentUtility.isTVOD(content);
  // The price and the number of payments are part of the key, so a change in either asks for the
  // ticket under a new key. Without a rental no query is made at all.
  const { data } = useRecord(
    isRental
      ? {
          key: ['ticket', content._id, content.TVOD?.price, content.tvodPayments?.length],
          read: () => PaymentUtility.getTvod(content),
          fresh: Infinity,
        }
      : undefined,
  );
  if (!isRental) return 'See the plans';
  // A price that is missing or 0 gives the bare "Buy ticket". With { price: 99 } it reads "Buy
  // ticket @ INR 99", since INR fills in for a missing currency.
  return data?.price ? `Buy ticket @ ${data.currency || 'INR'} ${data.price}` : 'Buy ticket';
}

const styles = StyleSheet.create({
  row: { width: '100%', maxWidth: 480, flexDirection: 'row', gap: 8 },
  box: { height: 46, borderRadius: 16, overflow: 'hidden', flexDirection: 'row' },
  trailer: { flex: 1 },
  watch: { flex: 2 },
  off: { opacity: 0.5 },
  press: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8 },
  label: { color: '#ffffff', fontSize: 16 },
});
