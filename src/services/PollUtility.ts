import type { ContentRecord, PollRecord } from './records';
import { SDKFactory } from './SDKFactory';

const factory = new SDKFactory();

/** Polls of content items. An answer is the index of the chosen option, 5 when the viewer skips. */
export const PollUtility = {
  /** Items carry no polls of their own yet, so there is none to show. */
  getPollAndVisibleStatus: async (_content: ContentRecord, _kind: string = 'normal'): Promise<PollRecord | null> => null,

  getPollsByIds: (contentId: string, pollIds: string[], subscriberId: string, type: string | number) =>
    factory.create('drives').getPollsByIds(contentId, pollIds, subscriberId, type),

  answerPoll: (poll: PollRecord, response: number) => factory.create('user').answerPoll(poll._id, response),

  /** Whether the poll still waits for the user's answer. */
  getPollVisibleStatus: async (pollId: string) => !(await factory.create('user').getPollStatus(pollId)),
};
