/*
 * Draws a share sheet from DOM elements and answers with the button that is pressed. Only `open`
 * is replaced; the rest comes from the browser's implementation.
 */
import type { Share, ShareResult } from './contract';
import { share as browser } from './index.web';

const SHEET =
  'position:fixed;inset:auto 0 0;z-index:2147483647;padding:20px 20px calc(28px + env(safe-area-inset-bottom));border-radius:20px 20px 0 0;' +
  'background:#f2f2f7;color:#111;font:15px/1.4 system-ui;box-shadow:0 -8px 40px rgba(0,0,0,.5);overflow-wrap:anywhere';
const BUTTON = 'margin:16px 12px 0 0;padding:12px 20px;border:0;border-radius:12px;background:#0b3d5c;color:#fff;font:inherit';

/** A phone's sheet in small: it shows what would be sent, and one can send it or not. */
export const share: Share = {
  ...browser,
  // The promise stays open until one of the two buttons is pressed; there is no time limit.
  open: ({ message, title }) =>
    new Promise<ShareResult>((resolve) => {
      const sheet = document.createElement('div');
      sheet.setAttribute('role', 'dialog');
      sheet.setAttribute('aria-label', 'Share sheet');
      sheet.style.cssText = SHEET;
      for (const text of [title, message]) {
        const line = document.createElement('p');
        line.style.margin = '0 0 8px';
        // Set as text, so that angle brackets in a title show as they are. A missing title leaves
        // an empty paragraph.
        line.textContent = text ?? '';
        sheet.append(line);
      }
      const answers: [string, ShareResult][] = [
        ['Send', 'shared'],
        ['Cancel', 'cancelled'],
      ];
      for (const [label, result] of answers) {
        const button = document.createElement('button');
        button.textContent = label;
        button.style.cssText = BUTTON;
        button.onclick = () => {
          // The sheet goes before the answer is given, so whatever the caller does next finds the
          // page without it.
          sheet.remove();
          resolve(result);
        };
        sheet.append(button);
      }
      document.body.append(sheet);
    }),
};
