/*
 * Hands content to the phone's own share sheet, or to a messaging app through its address scheme.
 * In that address the text and its link travel as one encoded string.
 */
import { Linking, Share as SystemShare } from 'react-native';
import { roomForSystem } from '../../base/leavingWindows';
import { platformName } from '../target';
import type { Share, ShareTarget } from './contract';
import { onIphone } from './onIphone';
import { withLink } from './withLink';

const APPS: Record<ShareTarget, string> = { whatsapp: 'whatsapp://send?text=', telegram: 'tg://msg?text=' };

export const share: Share = {
  async open(shared) {
    const { message, title } = shared;
    await roomForSystem();
    const content = platformName === 'ios' ? onIphone(shared) : { message, title };
    const { action } = await SystemShare.share(content, { dialogTitle: title, subject: title });
    // Only iOS reports a dismissal. On Android a sheet that is closed without a choice counts as
    // "shared" too.
    return action === SystemShare.dismissedAction ? 'cancelled' : 'shared';
  },
  sendTo: async (target, shared) => {
    await Linking.openURL(APPS[target] + encodeURIComponent(withLink(shared)));
  },
};
