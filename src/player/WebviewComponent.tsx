import { useEffect, useRef, useState } from 'react';
import { attempt } from '../base/attempt';
import { scriptLiteral } from '../base/scriptLiteral';
import type { WebPage } from '../component/UI/page/HostedPage';
import { DataContext } from '../core/context/DataContext';
import { useThemeConfig } from '../core/hooks/ThemeHooks';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { pictureInPicture } from '../platform/pictureInPicture';
import { getLoadedAddress } from '../playback/hosted/embedAddress';
import { HostedPlayer, type PlayerControl } from '../playback/hosted/HostedPlayer';
import type { PlayerNews } from '../playback/hosted/playerNews';
import { useAdvertBreaks } from '../playback/useAdvertBreaks';
import { useAppNavigation, useRouteParams } from '../routes/navigation';
import type { ContentRecord } from '../services/records';
import { storedUser } from '../services/store/session';
import { Autoplay } from './autoplay/Autoplay';
import { useLevels } from './useLevels';
import type { PlayerItem } from './usePlayerItem';
import { useViewersPlace } from './useViewersPlace';

const telling = (message: object) => `function () { ReactNativeWebView.postMessage(${scriptLiteral(JSON.stringify(message))}); }`;

/**
 * Where a script can run in the page, it says when the film plays. The film fills the screen already: the page's button
 * for that leaves the player.
 */
const BRIDGE = `if (window.player) {
  player.requestFullscreen = ${telling({ exitPlayer: true })};
  player.on('play', ${telling({ play: true })});
  player.on('pause', ${telling({ pause: true })});
}`;

const toText = (value: unknown) => String(value ?? '');

/** Tells a page that has just loaded who is watching, and what. */
async function introduce(page: WebPage | null | undefined, content: ContentRecord, trailer: boolean): Promise<void> {
  if (!page) return;
  page.run(BRIDGE);

  const userId = (await storedUser())?._id;
  if (userId) {
    page.run(`window.userId = ${scriptLiteral(toText(userId))};`);
    page.post({ userId: toText(userId) });
  }
  const videoAppId = toText(content.videoAppId);
  if (trailer) page.post({ videoId: 'SKIP', videoAppId });
  page.post({ videoId: toText(content.encodeId), videoAppId });

  const { qr } = DataContext.get().configuration ?? {};
  if (qr?.enable) page.post({ qr: { appearance: qr.appearance, delay: qr.delay } });
}

interface Props {
  item: PlayerItem;
  trailer: boolean;
  contentUrl: string;
  /** Leaves while the page can't do so itself. */
  onBack: () => void;
  /** The address has run out in the middle of the film, at this second. */
  onRefused: (currentTime?: number) => void;
}

/** The page needs a moment to make room for the picture alone. */
const PIP_DELAY = 1000;

/** Plays one item in the hosted player page and acts on what the page tells. */
export function WebviewComponent({ item, trailer, contentUrl, onBack, onRefused }: Props) {
  const navigation = useAppNavigation();
  const { currentTime: start } = useRouteParams('watch');
  const player = useRef<PlayerControl>(null);
  const pipTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const followPlace = useViewersPlace(item, trailer);
  const levels = useLevels(player);
  // Held for as long as the item plays: a new address would start the page again.
  const [address] = useState(() => {
    const { searchedContentPlayerUrl, searchedContentId } = DataContext.get();
    const searched = searchedContentId === item.content._id ? searchedContentPlayerUrl : '';
    return getLoadedAddress(contentUrl, item.content.qualities ?? [], searched);
  });

  // Whoever does not want what follows is asked again only after the next end.
  const [end, setEnd] = useState<'to come' | 'reached' | 'settled'>('to come');
  const wantsAutoplay = useThemeConfig().autoplay !== false && !trailer;
  const countFilm = useAdvertBreaks(Boolean(item.content.AVOD) && !trailer && end === 'to come', player);
  useEffect(
    () => () => {
      clearTimeout(pipTimer.current);
      DataContext.get().setsearchedContentPlayerUrl('');
    },
    [],
  );

  const enterPIPMode = () => {
    clearTimeout(pipTimer.current);
    pipTimer.current = setTimeout(() => {
      void attempt('error while entering pip mode', () => pictureInPicture.enter(16, 9));
    }, PIP_DELAY);
  };

  const hear = (message: PlayerNews) => {
    followPlace(message);
    if (message.currentTime) countFilm(message.currentTime);
    // A page that is loaded anew is to go on where the film was left, and that stands in the viewer's list.
    if (message.currentTime && start && DataContext.get().isUserAuthorized) navigation.setParams({ currentTime: undefined });
    const isEnd = message.ended || Boolean(message.duration && message.currentTime === message.duration);
    if (isEnd) setEnd((before) => (before === 'settled' ? before : 'reached'));
    else if (message.currentTime) setEnd((before) => (before === 'settled' ? 'to come' : before));
    // A second press would leave the screen below as well.
    if ((message.back || message.exitPlayer) && navigation.isFocused()) NavigationUtility.goBack(navigation);
    if (message.isRefused) onRefused(message.currentTime);
    if (message.enterPIP) enterPIPMode();
    if (message.brightness) levels.setBrightness(message.brightness);
    if (message.volume) levels.setVolume(message.volume);
  };

  return (
    <>
      <HostedPlayer
        ref={player}
        address={address}
        title={item.content.title}
        settings={{ allowsFullscreenVideo: true, bounces: true }}
        onLoad={() => void attempt('error while loading the player: ', () => introduce(player.current?.page, item.content, trailer))}
        onNews={hear}
        onBack={onBack}
      />
      {end === 'reached' && wantsAutoplay && <Autoplay item={item} onSkip={() => setEnd('settled')} />}
    </>
  );
}
