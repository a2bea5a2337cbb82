/*
 * Sends events from a web page to Google's tag script. Without a measurement id in the page's
 * configuration `log` does nothing; otherwise the first call sets up the queue and the script, and
 * later calls just add to the queue.
 */
import type { Analytics } from './contract';

interface AnalyticsPage {
  __CONFIG__?: { firebaseConfig?: { measurementId?: string } };
  /** Read by the script, also what was written before it arrived. It takes `arguments`, not lists. */
  dataLayer?: IArguments[];
}

const page = () => window as unknown as AnalyticsPage;

function send(..._command: unknown[]) {
  // oxlint-disable-next-line prefer-rest-params
  page().dataLayer?.push(arguments);
}

function start(measurementId: string) {
  // The queue doubles as the sign that the script was already requested.
  if (page().dataLayer) return;
  page().dataLayer = [];
  const script = document.createElement('script');
  script.async = true;
  script.src = `https://www.googletagmanager.com/gtag/js?id=${encodeURIComponent(measurementId)}`;
  document.head.append(script);
  send('js', new Date());
  send('config', measurementId);
}

export const analytics = {
  async log(name, details) {
    const id = page().__CONFIG__?.firebaseConfig?.measurementId;
    if (!id) return;
    start(id);
    send('event', name, details);
  },
} satisfies Analytics;
