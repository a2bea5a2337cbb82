/*
 * Plays one live stream with its title, its buttons and the list of donations. LiveStream reads
 * the record and the donations by the key in the route and hands the content to Stage, which shows
 * the player once it has an address and the picture until then. Buying in Stage reads the record
 * again, and that can turn the picture into the player. One ref runs from LiveStream through Stage
 * to the player page, so that Actions can silence the stream while a donor is asked and let it
 * sound afterwards.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { sizedPicture } from '../../base/sizedPicture';
import { LinearGradientWidget } from '../../component/UI/gradient/LinearGradientWidget';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Notice } from '../../component/UI/page/Notice';
import { Loading } from '../../component/UI/shape/Loading';
import { Shape } from '../../component/UI/shape/Shape';
import { Touchable } from '../../component/UI/Touchable';
import { contentDetails } from '../../core/data/contentDetails';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useRecord } from '../../core/data/useRecord';
import { formStyles, measures, useIsDesktop } from '../../core/form';
import { requireUser } from '../../core/hooks/requireUser';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useHasSide } from '../../core/hooks/useHasSide';
import { usePaymentContext } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import { decodeContentId } from '../../core/utilities/contentKey';
import type { PlayerControl } from '../../playback/hosted/HostedPlayer';
import { playerAddress } from '../../playback/hosted/playerAddress';
import { usePlayerAddress } from '../../playback/hosted/usePlayerAddress';
import { Likes } from '../../reactions/Likes';
import { ShareButton } from '../../reactions/share/ShareButton';
import { useRouteParams, useScreenTitle } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { useContentWidth } from '../../rows/useSliderWidth';
import type { ContentRecord } from '../../services/records';
import { MediaHeader } from '../page/MediaHeader';
import { Donations } from './Donations';
import { LivePortraitPlayer } from './LivePortraitPlayer';
import { useDonations } from './useDonations';

/** A live stream, and what its viewers give for it. */
export default function LiveStreamScreen() {
  const { id = '' } = useRouteParams('live-stream');
  // The key makes a new LiveStream for another id, so that no ref or donation of the last stream
  // is carried over.
  return (
    <LinearGradientWidget>
      <MediaHeader />
      <LiveStream key={id} contentKey={id} />
    </LinearGradientWidget>
  );
}

function LiveStream({ contentKey }: { contentKey: string }) {
  const styles = useStyles();
  const { data, isWhole, state, again } = useRecord(contentDetails(contentKey));
  // Donations are looked up by the content id inside the key, not by the key itself.
  const donations = useDonations(decodeContentId(contentKey).contentId);
  // Empty while Stage shows the picture, which is why hush is called with a question mark below: a
  // donation can be made without a player.
  const player = useRef<PlayerControl>(null);
  const hasSide = useHasSide(true);
  const beside = useStreamWidth();
  const content = data?.content;
  useScreenTitle(content?.title);
  if (!content) {
    // Neither whole nor failed means that the answer is still awaited. A failure, or a whole
    // record without content, gets the notice, and both can be tried again.
    if (!isWhole && state !== 'failed') return <Shapes />;
    return <Notice text="No Content Available" retry={again} leadsHome />;
  }
  // The donations have three states: undefined keeps their place empty until they are known, a
  // filled list is drawn there, and an empty list takes the place away.
  return (
    <View style={[styles.page, hasSide && styles.row]}>
      {/* In a low window, as of a phone that lies down, the buttons are reached by scrolling. */}
      <ScrollView showsVerticalScrollIndicator={false} style={[styles.stream, hasSide && beside]}>
        <Stage ref={player} contentKey={contentKey} content={content} isWhole={isWhole} reload={again} />
        <View style={styles.about}>
          <Text bold isScreenTitle numberOfLines={3} style={styles.title}>
            {content.title}
          </Text>
          <Actions contentKey={contentKey} content={content} hush={(isHushed) => player.current?.hush(isHushed)} />
        </View>
      </ScrollView>
      {/* Without any the stream has the middle of the window. */}
      {donations?.length !== 0 && (
        <View style={hasSide ? styles.donationsBeside : styles.donations}>{donations && <Donations donations={donations} />}</View>
      )}
    </View>
  );
}

/** Beside the donations the stream is as large as the window lets it: its title and buttons stay in sight under it. */
function useStreamWidth() {
  const { height } = useWindowDimensions();
  const below = useIsDesktop() ? BELOW : BELOW + TABS;
  // The height left for the film, turned into a width by 16:9. A desktop window 800 high gives
  // (800 - 200) * 16 / 9, rounded to 1067; with a phone's tabs it is 889. A height of 390 with
  // tabs would give 160, so LEAST makes it 360.
  return { flexBasis: Math.max(LEAST, Math.round(((height - below) * 16) / 9)) };
}

/**
 * Stands in for the page until the record comes, in the same styles and with the same room at the
 * side, so that little moves when the real one takes over.
 */
function Shapes() {
  const styles = useStyles();
  const hasSide = useHasSide(true);
  const beside = useStreamWidth();
  return (
    <Loading style={[styles.page, hasSide && styles.row]}>
      <View style={[styles.stream, hasSide && beside]}>
        <Shape style={styles.stage} />
        <View style={styles.about}>
          <Shape style={{ width: '60%', height: 32 }} />
          <Shape style={[styles.actions, { height: 48 }]} />
        </View>
      </View>
      {hasSide && <View style={styles.donationsBeside} />}
    </Loading>
  );
}

interface StageProps {
  ref: React.Ref<PlayerControl>;
  contentKey: string;
  content: ContentRecord;
  isWhole: boolean;
  reload: () => unknown;
}

/** The stream, or its picture for whoever has to buy it first. */
function Stage({ ref, contentKey, content, isWhole, reload }: StageProps) {
  const styles = useStyles();
  const isSeen = useIsSeen();
  const { openPaymentModal } = usePaymentContext();
  const { buttonColor } = useColorPalette();
  // A playerUrl is handed over only for content that is playable; otherwise the hook has nothing
  // to make an address from, and the picture stays.
  const { address, renew } = usePlayerAddress({
    playerUrl: content.playable ? content.webhookResponse?.playerUrl : undefined,
    isShown: isSeen,
    finish: playerAddress,
    reload,
  });

  // Whoever signs in comes back here.
  const buy = () => {
    // Without a user the press ends here. With one the payment opens, and its callback reads the
    // record again: once that says playable and has a playerUrl, the player can take the picture's
    // place.
    if (requireUser({ returnTo: { name: RouteNames.LIVESTREAM, params: { id: contentKey } } })) {
      openPaymentModal({ contentId: contentKey }, () => void reload());
    }
  };

  const width = useContentWidth();
  // Before the record is whole a missing playable proves nothing, so the play button, which leads
  // to the payment, waits for isWhole.
  const isLocked = isWhole && !content.playable;
  return (
    <View style={[styles.stage, styles.film]}>
      {address ? (
        <LivePortraitPlayer ref={ref} contentKey={contentKey} address={address} title={content.title} onRefused={renew} />
      ) : (
        <>
          <ImageComponent
            source={{ uri: sizedPicture(content.horizontalThumbnail, Math.min(width, WIDEST)) }}
            blurhash={content.blurHash?.horizontal}
            accessibilityRole="image"
            accessibilityLabel="Video thumbnail"
            style={StyleSheet.absoluteFill}
          />
          {isLocked && (
            <Touchable accessibilityLabel="Play video" onPress={buy} style={styles.play}>
              <View style={styles.disc} />
              <Icon iconType="Feather" iconName="play-circle" size={65} color={readableOn('#ffffff', buttonColor)} />
            </Touchable>
          )}
        </>
      )}
    </View>
  );
}

interface ActionsProps {
  contentKey: string;
  content: ContentRecord;
  hush: (isHushed: boolean) => void;
}

function Actions({ contentKey, content, hush }: ActionsProps) {
  const styles = useStyles();
  const { likes } = useThemeConfig();
  const { buttonColor, textColor } = useColorPalette();
  const { openPaymentModal, visible } = usePaymentContext();
  const color = readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST);
  const face = { backgroundColor: buttonColor };

  // The donor is asked more than once, and only the last question is told of its end: the stream sounds when all are closed.
  const isGiving = useRef(false);
  // The payment context is shared with the purchase in Stage, and hush is a new function with each
  // render of LiveStream, so this effect also runs when no donation has ended. isGiving keeps
  // those runs from touching the sound: it is set by donate and cleared here, once visible is
  // false.
  useEffect(() => {
    if (visible || !isGiving.current) return;
    isGiving.current = false;
    hush(false);
  }, [visible, hush]);

  const donate = () => {
    if (!requireUser({ returnTo: { name: RouteNames.LIVESTREAM, params: { id: contentKey } } })) return;
    // The sound goes before the questions open, and isGiving is set before them too, so that their
    // closing finds it set.
    hush(true);
    isGiving.current = true;
    openPaymentModal({ contentId: contentKey, isLiveScreen: true, isDonationScreen: true });
  };

  return (
    <View style={styles.actions}>
      <Touchable onPress={donate} style={[styles.action, styles.donate, face]}>
        <Text bold numberOfLines={2} style={{ color, flexShrink: 1, textAlign: 'center' }}>
          Show Your Appreciation
        </Text>
        <Icon iconType="MaterialCommunityIcons" iconName="hands-pray" size={20} color={color} />
      </Touchable>
      {likes && (
        <View style={[styles.action, styles.small, face]}>
          <Likes content={content} ground={buttonColor} />
        </View>
      )}
      <View style={[styles.action, styles.small, face]}>
        <ShareButton isLiveStream contentId={contentKey} content={content} buttonStyles={face} />
      </View>
    </View>
  );
}

/**
 * The thumbnail is asked for no wider than this: a content width of 1400 asks for 1100, one of 390
 * for 390.
 */
const WIDEST = 1100;
/** Title, buttons and what lies around them, in points. */
const BELOW = 200;
/** What a phone's tabs and its own bars take besides. */
const TABS = 100;
/** Narrower, the buttons would have no room. */
const LEAST = 360;
/**
 * The shapes and the film share the stage style, so a place of 16:9 is there before the film is. A
 * minHeight of 0 lets the donations shrink below the height of their rows, so that the list
 * scrolls inside its own box.
 */
const useStyles = formStyles((isDesktop) => ({
  page: { flex: 1, paddingLeft: isDesktop ? measures(isDesktop).edge : 0, paddingRight: isDesktop ? measures(isDesktop).right : 0 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
  stream: { flexGrow: 0, flexShrink: 1 },
  stage: { width: '100%', aspectRatio: 16 / 9, overflow: 'hidden', borderRadius: isDesktop ? 12 : 0 },
  film: { backgroundColor: '#000000' },
  play: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', backgroundColor: '#00000059' },
  disc: { position: 'absolute', width: 48, height: 48, borderRadius: 24, backgroundColor: '#ffffff' },
  about: { gap: 16, paddingVertical: 16, paddingHorizontal: isDesktop ? 0 : measures(isDesktop).edge },
  title: { fontSize: 25, lineHeight: 32 },
  actions: { flexDirection: 'row', gap: 8, maxWidth: 560 },
  action: { minHeight: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  donate: { flex: 1, gap: 8, paddingHorizontal: 12 },
  small: { width: '15%', minWidth: 48 },
  donations: { flex: 1, minHeight: 0, paddingHorizontal: isDesktop ? 0 : measures(isDesktop).edge },
  donationsBeside: { flexGrow: 1, flexShrink: 0, flexBasis: 320, minHeight: 0, paddingRight: isDesktop ? 0 : measures(isDesktop).right },
}));
