import { useIsMutating, useMutation } from '@tanstack/react-query';
import { useEffect } from 'react';
import { eventBus } from '../base/eventBus';
import { Toast } from '../base/Toast';
import { queryClient, tellOtherTabs } from '../core/data/client';
import { readRecord, useRecord, type ReadRecord, type RecordQuery } from '../core/data/useRecord';
import { requireUser, type SignInRequest } from '../core/hooks/requireUser';
import { useUserAuthenticated } from '../core/hooks/ThemeHooks';
import { useAppNavigation } from '../routes/navigation';
import { isFailedReply } from '../services/base/reply';
import { stay } from '../services/base/stay';
import type { CreatorProfile } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';

const keyOf = (creatorId: string) => ['creator', creatorId];

/** A creator as everybody sees them, subscribers included. */
const creatorProfile = (creatorId: string): RecordQuery<CreatorProfile> => ({
  key: keyOf(creatorId),
  read: () => new SDKFactory().create('admin-user').getCreator(creatorId),
  fresh: 5000,
});

const subscriberIds = (creator: CreatorProfile | undefined) => creator?.creator?.subscribers?.subscriberIds ?? [];

export const nameOf = (creator: Pick<CreatorProfile, 'name'> | null | undefined) => creator?.name || 'Unknown Creator';

export interface Subscription extends Pick<ReadRecord<CreatorProfile>, 'state' | 'again'> {
  creator: CreatorProfile | undefined;
  isSubscribed: boolean;
  /** A change is on its way, wherever it was asked for. */
  isBusy: boolean;
  /** Subscribes or unsubscribes, and says so once it is true. A guest is led to the sign-in. */
  toggle(): void;
}

interface Options {
  /** Where a guest who signs in from here comes back to. */
  returnTo?: SignInRequest['returnTo'];
  /** What a list of creators has told. It saves each of them a request until somebody presses. */
  known?: boolean;
}

/**
 * A creator and whether the viewer follows them: one state for every button on every screen. It changes when the back
 * end has it, and not before.
 */
export function useSubscription(creatorId: string | undefined, { returnTo, known }: Options = {}): Subscription {
  const isKnown = known !== undefined;
  const { data: creator, state, again } = useRecord(creatorId ? { ...creatorProfile(creatorId), waits: isKnown } : undefined);
  const [, userId] = useUserAuthenticated();
  const isSubscribed = Boolean(userId) && (creator ? subscriberIds(creator).includes(userId!) : Boolean(known));
  const mutationKey = ['subscribe', creatorId];
  const isBusy = useIsMutating({ mutationKey }, queryClient) > 0;

  const { mutate } = useMutation(
    {
      mutationKey,
      networkMode: 'always',
      async mutationFn({ id, wanted }: { id: string; wanted: boolean }) {
        const { signal } = stay;
        const service = new SDKFactory().create('creator');
        const reply = await (wanted ? service.subscribeCreator(id) : service.unsubscribeCreator(id));
        if (signal.aborted) return;
        const isDone = !isFailedReply(reply);
        if (isDone) tellOtherTabs();
        else Toast.showWarning('Something went wrong. Try again.');
        // Others follow too: only the back end knows how many there are now.
        const now = await readRecord({ ...creatorProfile(id), fresh: 0 }).catch(() => undefined);
        if (!isDone || signal.aborted) return;
        if (!now) assume(id, userId!, wanted);
        Toast.showInfo(`You ${wanted ? 'subscribed' : 'unsubscribed'} ${nameOf(now ?? creator)}`);
      },
    },
    queryClient,
  );

  const toggle = () => {
    if (!requireUser({ toast: 'You need to login first', returnTo })) return;
    // Before the record is here nobody knows what a press would do.
    if (!creatorId || (state === 'loading' && !isKnown)) return;
    if (queryClient.isMutating({ mutationKey }) === 0) mutate({ id: creatorId, wanted: !isSubscribed });
  };
  return { creator, state, again, isSubscribed, isBusy, toggle };
}

/** The change was made, but the record could not be read again. */
const assume = (creatorId: string, userId: string, isSubscribed: boolean) =>
  void queryClient.setQueryData<CreatorProfile>(keyOf(creatorId), (known) => {
    if (!known) return known;
    const others = subscriberIds(known).filter((id) => id !== userId);
    const ids = isSubscribed ? [...others, userId] : others;
    const count = (known.creator?.subscribers?.count ?? 0) + ids.length - subscriberIds(known).length;
    return { ...known, creator: { ...known.creator, subscribers: { count, subscriberIds: ids } } };
  });

/** Channels are chosen by what the viewer follows: whoever leaves a screen with such buttons finds them up to date. */
export function useChannelNews() {
  const navigation = useAppNavigation();
  useEffect(() => {
    let isSeen = navigation.isFocused();
    const leave = () => {
      if (isSeen) eventBus.emit('STATUS_UPDATED');
      isSeen = false;
    };
    const ends = [navigation.addListener('blur', leave), navigation.addListener('focus', () => void (isSeen = true))];
    return () => {
      ends.forEach((end) => end());
      // A screen that is left by Back is gone before it could hear of it.
      leave();
    };
  }, [navigation]);
}
