import { Toast } from '../../base/Toast';
import { share } from '../../platform/share';
import type { Shared } from '../../platform/share/contract';

/** The system's share sheet in one call. Whoever changes their mind is not troubled with a message. */
export const SharedWidget = {
  async open(options: Shared, whenDone?: () => void): Promise<void> {
    try {
      const result = await share.open(options);
      if (result === 'copied') Toast.showInfo('Link copied');
      console.info('sharing info: ', result);
    } catch (error) {
      const { message } = error as Error;
      if (!message.includes('User did not share')) console.error('error while sharing: ', message);
    } finally {
      whenDone?.();
    }
  },
};
