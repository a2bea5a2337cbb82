import { useEffect, useRef, useState } from 'react';
import { HostedPage, type WebPage } from '../component/UI/page/HostedPage';
import { DataContext } from '../core/context/DataContext';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { pictureInPicture } from '../platform/pictureInPicture';
import { useSound } from '../playback/useSound';
import { useAppNavigation } from '../routes/navigation';
import { attempt } from './attempt';
import { getLoadedAddress } from './embedAddress';
import { introduce } from './introduce';
import { relay, readPlayerMessage } from './playerMessages';
import { PlayerUtility } from './PlayerUtility';
import { useLevels } from './useLevels';
import type { PlayerItem } from './usePlayerItem';
import { useViewersPlace } from './useViewersPlace';

interface Props {
  item: PlayerItem;
  trailer: boolean;
  contentUrl: string;
  /** Leaves while the page can't do so itself. */
  onBack: () => void;
}

/** The page needs a moment to make room for the picture alone. */
const PIP_DELAY = 1000;

/** Plays one item in the hosted player page and acts on what the page tells. */
export function WebviewComponent({ item, trailer, contentUrl, onBack }: Props) {
  const navigation = useAppNavigation();
  const page = useRef<WebPage>(null);
  const pipTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const followPlace = useViewersPlace(item, trailer);
  const levels = useLevels(page);
  // Held for as long as the item plays: a new address would start the page again.
  const [address] = useState(() =>
    getLoadedAddress(contentUrl, item.content.qualities ?? [], DataContext.get().searchedContentPlayerUrl),
  );

  const tellSound = useSound(() => PlayerUtility.sendPauseEvent(page.current));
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

  const onMessage = (said: unknown) => {
    const message = readPlayerMessage(said);
    followPlace(message);
    if (message.currentTime) tellSound(true);
    // A second press would leave the screen below as well.
    if ((message.back || message.exitPlayer) && navigation.isFocused()) NavigationUtility.goBack(navigation);
    if (message.enterPIP) enterPIPMode();
    if (message.currentBrightnes) levels.setBrightness(message.currentBrightnes);
    if (message.currentVolume) levels.setVolume(message.currentVolume);
  };

  return (
    <HostedPage
      ref={page}
      address={address}
      title={item.content.title}
      settings={PlayerUtility.getWebViewConfig()}
      onLoad={() => void attempt('error while loading the player: ', () => introduce(page.current, item.content, trailer))}
      onMessage={(said) => relay(said).forEach(onMessage)}
      onDirectMessage={onMessage}
      onBack={onBack}
    />
  );
}
