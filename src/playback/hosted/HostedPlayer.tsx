import { useImperativeHandle, useRef, type ComponentProps, type Ref } from 'react';
import { HOSTED_PAGE_SETTINGS, HostedPage, type WebPage } from '../../component/UI/page/HostedPage';
import { useSound } from '../useSound';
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

interface Props extends Pick<PageProps, 'address' | 'title' | 'settings' | 'script' | 'onLoad' | 'onBack'> {
  ref?: Ref<PlayerControl>;
  /** Whoever draws it says who is heard: a row of cards is heard as one. */
  isOneOfMany?: boolean;
  onNews: (news: PlayerNews) => void;
}

/** What the viewer has muted stays so. */
const HUSH =
  'try { if (window.player && !player.muted()) { window.isHushed = true; player.muted(true); } } catch (error) { console.log(error); }';
const UNHUSH = 'try { if (window.isHushed) { window.isHushed = false; player.muted(false); } } catch (error) { console.log(error); }';

/** An item in the hosted player page. While it is heard, nothing else is. */
export function HostedPlayer({ ref, isOneOfMany = false, settings, onLoad, onNews, ...rest }: Props) {
  const page = useRef<WebPage>(null);
  const hasBridge = useRef(false);
  const isPaused = useRef(false);
  /** As loud as the viewer has set it, as far as the page tells. */
  const volume = useRef(1);
  const tell = useSound(() => page.current?.post('pause'));
  const tellSound = (isHeard: boolean) => isOneOfMany || tell(isHeard);

  useImperativeHandle(
    ref,
    () => ({
      play: () => page.current?.post('play'),
      pause: () => page.current?.post('pause'),
      hush(isHushed) {
        if (hasBridge.current) page.current?.run(isHushed ? HUSH : UNHUSH);
        else page.current?.post({ setVolume: isHushed ? 0 : volume.current });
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

  const hear = (said: unknown) => {
    const news = readPlayerNews(said);
    if (news.isBridge) hasBridge.current = true;
    if (news.volume) volume.current = news.volume;
    if (news.asksIds && !hasBridge.current) page.current?.post(news.asksIds);
    if (news.isPlaying !== undefined) isPaused.current = !news.isPlaying;
    // A page may tell where it stands once more after it has stopped for something else.
    if (news.isPlaying !== undefined || (news.currentTime && !isPaused.current)) tellSound(!isPaused.current);
    onNews(news);
  };
  return (
    <HostedPage
      {...rest}
      ref={page}
      settings={{ ...HOSTED_PAGE_SETTINGS, sharedCookiesEnabled: true, ...settings }}
      onLoad={() => {
        isPaused.current = false;
        volume.current = 1;
        tellSound(true);
        onLoad?.();
      }}
      onMessage={hear}
      onDirectMessage={hear}
    />
  );
}
