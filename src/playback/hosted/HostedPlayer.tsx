import { useEffect, useImperativeHandle, useRef, useState, type ComponentProps, type Ref } from 'react';
import { BackArrow } from '../../component/UI/page/BackArrow';
import { HOSTED_PAGE_SETTINGS, HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { Notice } from '../../component/UI/page/Notice';
import { useSound } from '../useSound';
import { HUSH, UNHUSH } from './bridgeScript';
import { readPlayerNews, type PlayerNews } from './playerNews';

/** How the app speaks with a hosted player page. */
export interface PlayerControl {
  play(): void;
  pause(): void;
  /** Silences the film, which goes on; afterwards it sounds as its viewer had set it. */
  hush(isHushed: boolean): void;
  /** As far as the page tells. */
  readonly isPaused: boolean;
  /** The page itself, for what only some screens say. */
  page: WebPage | null;
}

type PageProps = ComponentProps<typeof HostedPage>;

/** When a film's address was last renewed, by its title. The screen around its page may have been drawn afresh for that. */
const renewedAt = new Map<string | undefined, number>();
/** A page that is refused again within this time would be loaded for ever: its viewer says whether to go on. */
const SOON = 60000;

interface Props extends Pick<PageProps, 'address' | 'title' | 'settings' | 'script' | 'onLoad' | 'onBack'> {
  ref?: Ref<PlayerControl>;
  /** Whoever draws it says who is heard: a row of cards is heard as one. Nobody can press anything in such a page, either. */
  isOneOfMany?: boolean;
  onNews: (news: PlayerNews) => void;
}

/** Every player says something sooner. */
const SILENCE = 5000;

/** Whether a page tells nothing since it has loaded. What came in the player's place, such as a server's error, has no way back. */
function useSilence() {
  const [isSilent, setIsSilent] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const end = () => {
    clearTimeout(timer.current);
    setIsSilent(false);
  };
  const begin = () => {
    end();
    timer.current = setTimeout(() => setIsSilent(true), SILENCE);
  };
  return { isSilent, begin, end };
}

/** An item in the hosted player page. While it is heard, nothing else is. */
export function HostedPlayer({ ref, isOneOfMany = false, settings, onLoad, onNews, ...rest }: Props) {
  const page = useRef<WebPage>(null);
  const { isSilent, ...silence } = useSilence();
  const hasBridge = useRef(false);
  const isPaused = useRef(false);
  /** Where the film is; nothing before the page has loaded. */
  const moment = useRef<Pick<PlayerNews, 'currentTime' | 'duration'>>(undefined);
  /** The address whose page doesn't go on by itself. */
  const [gone, setGone] = useState<string>();
  /** As loud as the viewer has set it, as far as the page tells. */
  const volume = useRef(1);
  const isHushed = useRef(false);
  /** Since it has loaded, the page has said nothing: it doesn't know yet that it is to be silent. */
  const isNew = useRef(false);
  const obeyHush = () => {
    if (hasBridge.current) page.current?.run(isHushed.current ? HUSH : UNHUSH);
    else page.current?.post({ setVolume: isHushed.current ? 0 : volume.current });
  };
  const tell = useSound(() => page.current?.post('pause'));
  const tellSound = (isHeard: boolean) => isOneOfMany || tell(isHeard);

  useImperativeHandle(
    ref,
    () => ({
      play: () => page.current?.post('play'),
      pause: () => page.current?.post('pause'),
      hush(wanted) {
        isHushed.current = wanted;
        obeyHush();
      },
      get isPaused() {
        return isPaused.current;
      },
      get page() {
        return page.current;
      },
    }),
    [],
  );

  const renew = () => {
    renewedAt.set(rest.title, Date.now());
    onNews({ ...moment.current, isRefused: true });
  };

  const hear = (said: unknown) => {
    const { isRefused, ...news } = readPlayerNews(said);
    if (Object.values(news).some((told) => told !== undefined)) silence.end();
    if (news.isBridge) hasBridge.current = true;
    if (isNew.current && (news.isBridge || news.currentTime)) {
      isNew.current = false;
      if (isHushed.current) obeyHush();
    }
    if (news.volume) volume.current = news.volume;
    if (news.currentTime) moment.current = { currentTime: news.currentTime, duration: news.duration };
    if (news.asksIds && !hasBridge.current) page.current?.post(news.asksIds);
    if (news.isPlaying !== undefined) isPaused.current = !news.isPlaying;
    // A page may tell where it stands once more after it has stopped for something else.
    if (news.isPlaying !== undefined || (news.currentTime && !isPaused.current)) tellSound(!isPaused.current);
    onNews(news);
    if (!isRefused) return;
    if (isOneOfMany || Date.now() - (renewedAt.get(rest.title) ?? 0) > SOON) renew();
    else setGone(rest.address);
  };

  // The system has ended a page that was left paused for long, and its address is as old; or another address was no better.
  if (gone !== undefined && gone === rest.address) {
    const goOn = () => {
      setGone(undefined);
      renew();
    };
    return (
      <>
        <Notice onDark text="This film was interrupted." retry={goOn} />
        {rest.onBack && <BackArrow onPress={rest.onBack} />}
      </>
    );
  }
  return (
    <>
      <HostedPage
        {...rest}
        ref={page}
        settings={{ ...HOSTED_PAGE_SETTINGS, sharedCookiesEnabled: true, ...settings }}
        onLoad={() => {
          isPaused.current = false;
          isNew.current = true;
          moment.current ??= {};
          silence.begin();
          volume.current = 1;
          tellSound(true);
          onLoad?.();
        }}
        onFail={() => setGone(moment.current && rest.address)}
        onMessage={hear}
        onDirectMessage={hear}
      />
      {isSilent && rest.onBack && <BackArrow onPress={rest.onBack} />}
    </>
  );
}
