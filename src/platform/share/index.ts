import { Linking, Share as SystemShare } from 'react-native';
import { roomForSystem } from '../../base/leavingWindows';
import type { Share, ShareTarget } from './contract';
import { withLink } from './withLink';

const APPS: Record<ShareTarget, string> = { whatsapp: 'whatsapp://send?text=', telegram: 'tg://msg?text=' };

export const share: Share = {
  async open({ message, url, title }) {
    await roomForSystem();
    const { action } = await SystemShare.share({ message, url, title }, { dialogTitle: title });
    return action === SystemShare.dismissedAction ? 'cancelled' : 'shared';
  },
  sendTo: async (target, shared) => {
    await Linking.openURL(APPS[target] + encodeURIComponent(withLink(shared)));
  },
};
