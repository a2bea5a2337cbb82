import { createContext, use, useEffect, useEffectEvent } from 'react';
import { eventBus, type AppEvents } from '../../base/eventBus';
import { channels } from '../../core/data/channels';
import { useRecord } from '../../core/data/useRecord';
import { useIsDesktop } from '../../core/form';
import { useAppNavigation, useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { topChannels } from '../../services/clients/Channel';
import type { ChannelRecord } from '../../services/records';
import type { HeaderProps } from './HeaderProps';

/** The channel that home shows: nothing before its bar has chosen one, and without an id when there is none. */
export const HomeChannel = createContext<{ id?: string } | undefined>(undefined);

/** Choices that have led home: a window that becomes another one has another bar, to which they would be new. */
const followed = new WeakSet<object>();

/**
 * The channels to choose from on top of home, and the chosen one. Home begins with the first. It comes back to that on the news
 * in `overOn`, a list that never changes, and when its own channel is gone. On a screen that can't change its channel a
 * choice leads home.
 */
export function useTopChannels(
  overOn: readonly (keyof AppEvents)[],
  { changeChannel, saveHomeChannelId }: Pick<HeaderProps, 'changeChannel' | 'saveHomeChannelId'>,
) {
  const { data, state } = useRecord(channels);
  const home = use(HomeChannel);
  const params = useRouteParams(RouteNames.CHANNEL);
  const navigation = useAppNavigation();
  const top = topChannels(data ?? [], useIsDesktop());
  const isKnown = state !== 'loading';
  const placeOf = (id: string | undefined) => top.findIndex(({ _id }) => _id === id);
  const index = Math.max(0, placeOf(home?.id));
  const [firstId, homeId] = [top[0]?._id, top[index]?._id];

  const isOther = !home || home.id !== homeId;
  useEffect(() => {
    if (!isKnown || !isOther) return;
    if (firstId) saveHomeChannelId?.(firstId);
    changeChannel?.(homeId, index);
  }, [isKnown, isOther, firstId, homeId, index, changeChannel, saveHomeChannelId]);

  const show = useEffectEvent((id: string) => changeChannel?.(id, placeOf(id)));
  useEffect(() => {
    // Chosen under the bar of another screen. Whoever comes without a choice finds home as they left it.
    if (!params.channelId || followed.has(params)) return;
    followed.add(params);
    show(params.channelId);
  }, [params]);

  const beginAgain = useEffectEvent((isAsked: boolean) => {
    // Whoever is there already keeps their place in its rows.
    if (firstId && (isAsked || homeId !== firstId)) changeChannel?.(firstId, 0);
  });
  useEffect(() => {
    const ends = [eventBus.on('HOME_AGAIN', () => beginAgain(true)), ...overOn.map((name) => eventBus.on(name, () => beginAgain(false)))];
    return () => ends.forEach((end) => end());
  }, [overOn]);

  const select = ({ _id }: ChannelRecord, at: number) => {
    if (changeChannel) changeChannel(_id, at);
    else navigation.navigate(RouteNames.HOME, { channelId: _id });
  };
  return { channels: top, isKnown, activeId: changeChannel ? homeId : params.channelId, select };
}
