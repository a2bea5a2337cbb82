import { createContext, type ReactNode, use, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useNewest } from '../../base/useNewest';
import { DataContext } from '../../core/context/DataContext';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useSound } from '../../playback/useSound';
import { useAppNavigation } from '../../routes/navigation';
import { getPlayerUrl } from '../../services/environment/webEnvironment';
import type { ContentRecord, PlaylistRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { storedUser } from '../../services/store/session';

type Item = Pick<ContentRecord, 'webhookResponse' | 'trailer' | 'trailerUrl'>;

/** The stream without the player's own extras. */
const plain = (address: string | undefined) => address?.replace('playlist', 'playlist-plain');

/** What a phone's card plays: the film for whom it is open, else the trailer. */
const getUrlNative = ({ webhookResponse, trailerUrl }: Item, isOpen: boolean) =>
  (isOpen && plain(webhookResponse?.accessUrl)) || trailerUrl || undefined;

const getTrailerUrlNative = ({ trailer, trailerUrl }: Item) => plain(trailer?.accessUrl) || trailerUrl || undefined;

function trailerPage({ trailerUrl }: Item, appUrl: string | undefined) {
  const player = getPlayerUrl(appUrl ?? '');
  return player && trailerUrl ? `${player}?sourceUrl=${trailerUrl}&controls=1` : undefined;
}

/** The hosted player page that a browser's card shows. */
function getUrl(item: Item, isOpen: boolean, appUrl: string | undefined): string | undefined {
  const page = isOpen ? item.webhookResponse?.playerUrl : undefined;
  if (!page) return trailerPage(item, appUrl);
  return PlatformUtility.isMobileWeb() ? `${page}&controls=1` : page;
}

const getTrailerUrl = (item: Item, appUrl: string | undefined) =>
  item.trailer?.playerUrl ? `${item.trailer.playerUrl}&controls=1` : trailerPage(item, appUrl);

/** A page in a card plays by itself, as loud as its row is. */
const playing = (page: string | undefined, muted: boolean) => page && `${page}&autoplay=1${muted ? '&muted=1' : ''}`;

interface CardsState {
  /** Place of the card that plays. */
  index: number;
  setIndex: (index: number) => void;
  /** Of the whole row: what plays next is as loud. */
  muted: boolean;
  setMuted: (muted: boolean) => void;
  /** What a card plays; a browser shows it as a page. */
  addressOf: (video: ContentRecord) => Promise<string | undefined>;
  onPlay: (video: ContentRecord) => void;
}

const CardsContext = createContext<CardsState | undefined>(undefined);

export function useCardsState(): CardsState {
  const state = use(CardsContext);
  if (!state) throw new Error('A playing card needs its row.');
  return state;
}

/** Presses within this time are one. */
const PRESS_TIME = 400;

/** Whether the viewer may play it. Nobody signed in: only trailers. */
async function checkVideoAccess({ _id }: ContentRecord): Promise<boolean> {
  const user = await storedUser();
  return Boolean(user && (await new SDKFactory().create('drives').getPlayableStatus(_id, user._id)));
}

interface Props {
  playlist: PlaylistRecord;
  /** Plays nothing but trailers, and leads to the content page. */
  trailers?: boolean;
  children: ReactNode;
}

/** What the cards of a playing row share. */
export function CardsStateProvider({ playlist, trailers = false, children }: Props) {
  const navigation = useAppNavigation();
  const [index, setIndex] = useState(0);
  const [muted, setIsMuted] = useState(true);
  const isMuted = useNewest(muted);
  const tellSound = useSound(() => setIsMuted(true));
  const setMuted = useCallback(
    (now: boolean) => {
      setIsMuted(now);
      tellSound(!now);
    },
    [tellSound],
  );

  const addressOf = useCallback(
    async (video: ContentRecord) => {
      const appUrl = DataContext.get().configuration?.appUrl;
      const isOpen = !trailers && (await checkVideoAccess(video));
      if (PlatformUtility.isWeb()) return playing(trailers ? getTrailerUrl(video, appUrl) : getUrl(video, isOpen, appUrl), isMuted.current);
      return trailers ? getTrailerUrlNative(video) : getUrlNative(video, isOpen);
    },
    [trailers, isMuted],
  );

  const press = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(press.current), []);
  const onPlay = useCallback(
    (video: ContentRecord) => {
      const open = async () => {
        const isOpen = !trailers && video.type === 'video' && (await checkVideoAccess(video));
        if (isOpen) {
          const key = ContentUtility.getContentId(video._id, 'video', playlist._id);
          NavigationUtility.navigateToPlayer(navigation, key, ContentUtility.getContentUrlTitle(video));
        } else await NavigationUtility.navigateToContent(navigation, video, playlist._id);
      };
      clearTimeout(press.current);
      press.current = setTimeout(() => void open().catch((error) => console.error('error in onPlay', error)), PRESS_TIME);
    },
    [navigation, playlist._id, trailers],
  );

  const state = useMemo(() => ({ index, setIndex, muted, setMuted, addressOf, onPlay }), [index, muted, setMuted, addressOf, onPlay]);
  return <CardsContext value={state}>{children}</CardsContext>;
}
