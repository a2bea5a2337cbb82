import { DESKTOP_WIDTH } from '../../../base/PlatformUtility';
import { COLUMN, measures } from '../../../core/form';
import { linksWithin } from './linksWithin';

interface PageLook {
  textColor: string;
  fontFamily: string;
  fontAddresses: { regular: string; bold: string };
}

const sides = (isDesktop: boolean) => {
  const { edge, right } = measures(isDesktop);
  return `padding-left: ${edge}px; padding-right: ${right}px;`;
};

/** A list of contents leads to the parts of its own page, also where no script runs. */
const stayWithin = (content: string) => content.replace(/<a(?=\s[^>]*\bhref\s*=\s*["']?#)/gi, '<a target="_self"');

/**
 * A customer's page as a document of its own, in the theme's font and colour. Its text is a column as `useColumn` makes
 * them; here the document itself follows the window, since another one would begin at its top again.
 */
export const pageDocument = (content: string, { textColor, fontFamily, fontAddresses }: PageLook) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<base target="_blank">
<style>
  @font-face { font-family: "${fontFamily}"; src: url("${fontAddresses.regular}"); font-display: swap; }
  @font-face { font-family: "${fontFamily}"; font-weight: bold; src: url("${fontAddresses.bold}"); font-display: swap; }
  html { scrollbar-color: rgb(128 128 128 / 60%) transparent; }
  body { margin: 0; font-family: "${fontFamily}", sans-serif; line-height: 1.5; }
  .page p { white-space: break-spaces; }
  .page, .page :not(a) { color: ${textColor} !important; background-color: transparent !important; }
  .page { box-sizing: border-box; max-width: ${COLUMN}px; margin: 0 auto; padding: 12px 0 32px; ${sides(false)} overflow-wrap: break-word; }
  @media (min-width: ${DESKTOP_WIDTH}px) { .page { ${sides(true)} } }
  @media (min-width: ${COLUMN + 40}px) { html { scrollbar-gutter: stable both-edges; } }
  .page a { color: inherit; }
  .page img { max-width: 100%; height: auto; object-fit: contain; border-radius: 8px; }
</style>
</head>
<body><div class="page"> ${stayWithin(content)} </div>${linksWithin}</body>
</html>`;
