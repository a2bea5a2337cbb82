import { useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { eventBus, type AppEvents } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useDataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { Channel } from '../../services/clients/Channel';
import type { ChannelRecord } from '../../services/records';
import type { HeaderProps } from './HeaderProps';

type News = { [Name in keyof AppEvents]: AppEvents[Name] extends undefined ? Name : never }[keyof AppEvents];
type Callbacks = Pick<HeaderProps, 'changeChannel' | 'saveHomeChannelId'>;

/** Creator subscriptions that change what home offers. */
export const subscriberEventEmitConfig = {
  SUBSCRIBE: 'SUBSCRIBE',
  UNSUBSCRIBE: 'UNSUBSCRIBE',
  STATUS_UPDATED: 'STATUS_UPDATED',
} as const;

/** A channel that was chosen on another screen than home, or under another bar, which then begins with it. */
let chosenElsewhere: string | undefined;

function takeChosenElsewhere(): number {
  const index = Channel.TOP_CHANNELS.findIndex(({ _id }) => _id === chosenElsewhere);
  chosenElsewhere = undefined;
  return index;
}

/**
 * The channels to choose from on top of home, and the chosen one. They start over at the first one on the
 * news in `refreshOn`, a list that never changes. An empty list is asked for again when the connection
 * returns; whoever else asks for the channels brings this one up to date too. On a screen that can't change its channel
 * a choice leads home.
 */
export function useTopChannels(refreshOn: readonly News[], callbacks: Callbacks) {
  const [channels, setChannels] = useState<ChannelRecord[]>(Channel.TOP_CHANNELS);
  const [isKnown, setIsKnown] = useState(channels.length > 0);
  const [activeId, setActiveId] = useState(channels[0]?._id);
  const isDesktop = useIsDesktop();
  const latest = useRef({ callbacks, activeId, channels, isDesktop });
  useEffect(() => {
    latest.current = { callbacks, activeId, channels, isDesktop };
  });

  const navigation = useAppNavigation();
  const select = useCallback(
    (channel: ChannelRecord, index: number) => {
      const { changeChannel } = latest.current.callbacks;
      if (changeChannel) {
        setActiveId(channel._id);
        changeChannel(channel._id, index);
      } else {
        chosenElsewhere = channel._id;
        navigation.navigate(RouteNames.HOME);
      }
    },
    [navigation],
  );

  useEffect(
    () =>
      eventBus.on('HOME_AGAIN', () => {
        const { callbacks, channels } = latest.current;
        if (callbacks.changeChannel && channels[0]) select(channels[0], 0);
      }),
    [select],
  );

  const announceFirst = useCallback(() => {
    const [first] = Channel.TOP_CHANNELS;
    if (first) latest.current.callbacks.saveHomeChannelId?.(first._id);
    latest.current.callbacks.changeChannel?.(first?._id, 0);
  }, []);
  const startOver = useCallback(() => {
    const [first] = Channel.TOP_CHANNELS;
    setIsKnown(true);
    setChannels(Channel.TOP_CHANNELS);
    setActiveId(first?._id);
    // Whoever is there already keeps their place in its rows.
    if (!first || first._id !== latest.current.activeId) announceFirst();
  }, [announceFirst]);

  /** The list has changed, and keeps its chosen channel for as long as that is in it. */
  const follow = useCallback(() => {
    const top = Channel.TOP_CHANNELS;
    const { activeId, channels } = latest.current;
    if (top.some(({ _id }) => _id === activeId)) setChannels(top);
    else if (top.length || channels.length) startOver();
  }, [startOver]);

  useEffect(() => {
    const top = Channel.TOP_CHANNELS;
    if (!top.length) return;
    // They may have arrived since the first drawing.
    if (!latest.current.channels.length) return startOver();
    const index = latest.current.callbacks.changeChannel ? takeChosenElsewhere() : 0;
    if (index > 0) select(top[index]!, index);
    else announceFirst();
  }, [announceFirst, startOver, select]);

  useEffect(
    () =>
      navigation.addListener('focus', () => {
        const index = latest.current.callbacks.changeChannel ? takeChosenElsewhere() : -1;
        if (index >= 0) select(Channel.TOP_CHANNELS[index]!, index);
      }),
    [navigation, select],
  );

  useEffect(() => {
    let refreshing = false;
    const refresh = async () => {
      const { activeId, channels } = latest.current;
      if (channels[0] && channels[0]._id !== activeId) select(channels[0], 0);
      refreshing = true;
      await new Channel().getChannels(true);
      refreshing = false;
      startOver();
    };
    const subscriptions = [
      ...refreshOn.map((name) => eventBus.on(name, () => void refresh())),
      eventBus.on('CHANNELS', () => refreshing || follow()),
    ];
    return () => subscriptions.forEach((end) => end());
  }, [refreshOn, select, startOver, follow]);

  // A window that becomes narrow or wide has other channels, and most often another bar, which begins with the chosen one.
  const drawnFor = useRef(isDesktop);
  useEffect(() => {
    if (drawnFor.current !== isDesktop) follow();
    drawnFor.current = isDesktop;
  }, [isDesktop, follow]);
  useEffect(
    () => () => {
      const { callbacks, activeId, isDesktop } = latest.current;
      if (callbacks.changeChannel && PlatformUtility.isDesktopWeb() !== isDesktop) chosenElsewhere = activeId;
    },
    [],
  );

  const connected = useDataContext(({ internetConnected }) => internetConnected);
  useEffect(() => {
    if (!connected || Channel.TOP_CHANNELS.length) return;
    // Channels that come announce themselves.
    void new Channel().getChannels().then(() => Channel.TOP_CHANNELS.length || startOver());
  }, [connected, startOver]);

  const { params } = useRoute();
  const shownId = (params as { channelId?: string } | undefined)?.channelId;
  return { channels, isKnown, activeId: callbacks.changeChannel ? activeId : shownId, select };
}
