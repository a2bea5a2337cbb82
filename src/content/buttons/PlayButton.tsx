import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Button, Icon, Text } from '../../component/UI';
import { SpinnerAnimation } from '../../component/UI/spinner/SpinnerAnimation';
import { Touchable } from '../../component/UI/Touchable';
import { useDataContext } from '../../core/context/DataContext';
import { loadDetails } from '../../core/data/contentDetails';
import { requireUser } from '../../core/hooks/requireUser';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation } from '../../routes/navigation';
import type { ContentRecord } from '../../services/records';
import { playAction, playLabel } from './playAction';

export interface PlayButtonProps {
  /** The key of the page. */
  contentId: string;
  content?: ContentRecord;
  /** The page's details are on their way; until they are here nobody knows what a press would do. */
  loading?: boolean;
  /** Takes the item as it is after a purchase. */
  setContent: (content: ContentRecord) => void;
  /** One of the page's layouts draws the label in a place of its own. */
  onContentPage?: boolean;
}

/** Layouts whose play button is a disc on phones. */
const ROUND = new Set([0, 4]);
/** Details that take no longer than this are not worth a spinner. */
const PATIENCE = 250;

/** Plays the item, or leads to what has to happen first. */
export function PlayButton({ contentId, content, loading = false, setContent, onContentPage }: PlayButtonProps) {
  const navigation = useAppNavigation();
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  const { playerPage, alias, icons } = useThemeConfig();
  const { primaryColor, buttonTextColor, iconColor } = useColorPalette();
  const { openPaymentModal } = usePaymentContext();
  const [refreshing, setRefreshing] = useState(false);
  const isSlow = useIsSlow(loading);
  const isBusy = refreshing || isSlow;

  const refresh = async () => {
    setRefreshing(true);
    try {
      const details = await loadDetails(contentId);
      if (details?.content) setContent(details.content);
    } catch {
      // Logged by the client. What the page holds stays true until its next load.
    } finally {
      setRefreshing(false);
    }
  };

  const press = () => {
    if (loading || refreshing) return;
    try {
      const action = playAction(contentId, content, isUserAuthorized);
      if (action.does === 'signIn') requireUser();
      else if (action.does === 'buy') openPaymentModal({ contentId: action.contentId }, () => void refresh());
      else NavigationUtility.navigateToVideoPlayer(navigation, action.key, content!);
    } catch (error) {
      console.error('Error in play video', error);
    }
  };

  const says = { accessibilityLabel: 'Play video', accessibilityRole: 'button', onPress: press } as const;
  const restricted = Boolean(content?.restricted);

  if (PlatformUtility.isMobile() && ROUND.has(playerPage ?? -1)) {
    return (
      <Touchable
        {...says}
        disabled={restricted || loading || refreshing}
        style={[styles.disc, { backgroundColor: primaryColor }, restricted && styles.off]}
      >
        {isBusy ? <Busy color={iconColor} /> : <Icon iconType={2} iconName="play" size={24} color={iconColor} style={styles.play} />}
      </Touchable>
    );
  }

  const color = buttonTextColor || iconColor;
  const label = playLabel(content, alias.startWatching);
  return (
    <Button
      {...says}
      accessibilityValue={{ text: label }}
      type={restricted ? 'disabled' : undefined}
      disabled={restricted || refreshing}
      onContentPage={onContentPage}
      title={
        <ButtonLabel text={label} color={color}>
          {isBusy ? <Busy color={color} /> : <Icon name="playIcon" size={icons === 6 ? 34 : 24} color={color} />}
        </ButtonLabel>
      }
    />
  );
}

/** What the page's themed buttons say: a glyph and a word. */
export function ButtonLabel({ text, color, children }: { text: string; color: string; children: ReactNode }) {
  return (
    <View style={styles.label}>
      {children}
      <Text numberOfLines={1} style={{ color, fontSize: 16 }}>
        {text}
      </Text>
    </View>
  );
}

const Busy = ({ color }: { color: string }) => (
  <View style={styles.busy}>
    <SpinnerAnimation type="Circle" size={24} color={color} />
  </View>
);

/** Whether something has been going on for so long that the viewer should see it. */
function useIsSlow(going: boolean) {
  const [slow, setSlow] = useState(false);
  useEffect(() => {
    if (!going) return;
    const timer = setTimeout(() => setSlow(true), PATIENCE);
    return () => {
      clearTimeout(timer);
      setSlow(false);
    };
  }, [going]);
  return slow;
}

const styles = StyleSheet.create({
  disc: { width: 60, height: 60, borderRadius: 30, alignItems: 'center', justifyContent: 'center' },
  // The triangle's weight lies on its left.
  play: { marginLeft: 3 },
  off: { opacity: 0.5 },
  label: { minWidth: 160, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 10 },
  busy: { width: 24, height: 24 },
});
