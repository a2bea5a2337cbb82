import { scriptLiteral } from '../base/scriptLiteral';
import type { WebPage } from '../component/UI/page/HostedPage';
import { DataContext } from '../core/context/DataContext';
import type { ContentRecord } from '../services/records';
import { storedUser } from '../services/store/session';

/** On a phone the film fills the screen already: the page's button for that leaves the player. */
const LEAVE_BY_FULL_SCREEN = `if (window.player) player.requestFullscreen = function () {
  ReactNativeWebView.postMessage(${scriptLiteral(JSON.stringify({ exitPlayer: true }))});
};`;

const toText = (value: unknown) => String(value ?? '');

/** Tells a page that has just loaded who is watching, and what. */
export async function introduce(page: WebPage | null, content: ContentRecord, trailer: boolean): Promise<void> {
  if (!page) return;
  page.run(LEAVE_BY_FULL_SCREEN);

  const userId = (await storedUser())?._id;
  if (userId) {
    page.run(`window.userId = ${scriptLiteral(toText(userId))};`);
    page.post({ userId: toText(userId) });
  }
  const videoAppId = toText(content.videoAppId);
  if (trailer) page.post({ videoId: 'SKIP', videoAppId });
  page.post({ videoId: toText(content.encodeId), videoAppId });

  const { qr } = DataContext.get().configuration ?? {};
  if (qr?.enable) page.post({ qr: { appearance: qr.appearance, delay: qr.delay } });
}
