import { COLUMN } from '../../../core/form';

interface PageLook {
  textColor: string;
  fontFamily: string;
  fontAddress: string;
  /** Where the text begins, and what stays clear on the right. */
  edge: number;
  right: number;
}

/** A customer's page as a document of its own, in the theme's font and colour. Its text is a column that scrolls, as `useColumn` makes them. */
export const pageDocument = (content: string, { textColor, fontFamily, fontAddress, edge, right }: PageLook) => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
<base target="_blank">
<style>
  @font-face { font-family: "${fontFamily}"; src: url("${fontAddress}"); }
  body { margin: 0; font-family: "${fontFamily}", sans-serif; line-height: 1.5; }
  .page p { white-space: break-spaces; }
  .page, .page b, .page strong, .page span { color: ${textColor} !important; }
  .page { box-sizing: border-box; max-width: ${COLUMN}px; margin: 0 auto; padding: 12px ${right}px 32px ${edge}px; overflow-wrap: break-word; }
  @media (min-width: ${COLUMN + 40}px) { html { scrollbar-gutter: stable both-edges; } }
  .page a { color: inherit; }
  .page img { max-width: 100%; height: auto; object-fit: contain; border-radius: 8px; }
</style>
</head>
<body><div class="page"> ${content} </div></body>
</html>`;
