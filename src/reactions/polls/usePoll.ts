/*
 * Fetches the poll for one item and kind, and hands it out with an `answer` function that saves a
 * response. A guest is sent to the login instead. Once an answer is saved, `again` asks for the
 * next poll, as the fetched one otherwise counts as fresh forever.
 */
import { useRef } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { useRecord } from '../../core/data/useRecord';
import { RouteNames } from '../../routes/RouteNames';
import { stay } from '../../services/base/stay';
import { PollUtility } from '../../services/PollUtility';
import type { ContentRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';

export type PollKind = 'normal' | 'quizShow';

/** The poll that waits for this viewer, one after the other. */
export function usePoll(content: ContentRecord | undefined, kind: PollKind) {
  const { data: poll, again } = useRecord(
    content && { key: ['poll', kind, content._id], read: () => PollUtility.getPollAndVisibleStatus(content, kind), fresh: Infinity },
  );
  // A ref changes at once, where state would wait for the next render and let a quick second press
  // through.
  const isSending = useRef(false);

  /** Whether the back end took it. The form stays otherwise. */
  const answer = async (response: number): Promise<boolean> => {
    const { isUserAuthorized, navigationRef } = DataContext.get();
    if (!isUserAuthorized) {
      navigationRef.current?.navigate(RouteNames.LOGIN);
      return false;
    }
    if (!poll || isSending.current) return false;
    isSending.current = true;
    // Taken before the request, so the checks afterwards are on the signal that was current when
    // the answer was sent.
    const { signal } = stay;
    try {
      await PollUtility.answerPoll(poll, response);
    } catch (error) {
      console.error('error while answering poll: ', error);
      if (!signal.aborted) Toast.showWarning('Your answer could not be saved. Try again.');
      return false;
    } finally {
      isSending.current = false;
    }
    // The answer was saved, hence true, but the message and the reload are left out.
    if (signal.aborted) return true;
    Toast.showInfo('Response saved successfully.');
    void NativeStorage.setItem('poll', false);
    await again();
    return true;
  };
  return { poll, answer };
}
