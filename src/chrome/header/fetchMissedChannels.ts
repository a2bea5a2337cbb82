import { Channel } from '../../services/clients/Channel';

/** Asks again for channels that did not come at the start. A press on home or on a tab is worth another try. */
export const fetchMissedChannels = () => {
  if (!Channel.TOP_CHANNELS.length) void new Channel().getChannels();
};
