/*
 * Turns an article into one complete HTML document, held in a string. The rules for the editor's
 * class names are built once, when the module loads; each call then searches the description for
 * font classes, makes the link for them and fills the template. The script at the end of the page
 * works on the finished document: it sends links to a new window, hides empty paragraphs, keeps
 * the reading place when the width changes, and last of all posts 'readable' to the parent window.
 */
import { linksWithin } from '../../component/UI/page/linksWithin';

export interface Article {
  title: string;
  /** What the editor's tool has written: HTML with its own class names. */
  description: string;
  /**
   * Has to be a hex colour of six digits, because the page also appends 55 to it for a paler
   * shade: '#123456' becomes '#12345655', a third opaque. A colour name or a short form such as
   * '#abc' would make those declarations invalid.
   */
  textColor: string;
  showTitle: boolean;
}

const ESCAPES = new Map(Object.entries({ '&': '&amp;', '<': '&lt;', '>': '&gt;' }));
/**
 * One pass over the text, so the ampersand of a fresh '&lt;' is not escaped again. The pattern
 * matches exactly the keys of ESCAPES, which is why the lookup can't miss. Quotes stay as they
 * are: the result fits between tags, not inside an attribute.
 */
const escapeText = (text: string) => text.replace(/[&<>]/g, (letter) => ESCAPES.get(letter)!);

/** Class names of the editor's tool, and what the fonts are called where they lie. */
const FONTS: Record<string, string> = {
  serif: 'serif',
  sansserif: 'sans-serif',
  monospace: 'monospace',
  openSans: 'Open Sans',
  josefinSans: 'Josefin Sans',
  montserrat: 'Montserrat',
  quicksand: 'Quicksand',
  roboto: 'Roboto',
  verdana: 'Verdana',
  inter: 'Inter',
  workSans: 'Work Sans',
  calibri: 'Calibri',
  dmSans: 'DM Sans',
};
/**
 * Families that are never fetched. The order counts: the first three are generic CSS keywords,
 * which fontRules picks out by position, so another installed font belongs at the end.
 */
const INSTALLED = ['serif', 'sans-serif', 'monospace', 'Verdana', 'Calibri'];
/**
 * In pixels, and fixed by !important: such text does not grow with the body, which goes from 18px
 * to 20px on a wide screen.
 */
const SIZES = { small: 14, normal: 18, large: 26, huge: 48 };
const FONT_SERVICE = 'https://fonts.googleapis.com/css2?display=swap';

/**
 * Generic keywords must stay unquoted, since "serif" in quotes would mean a font of that name. So
 * serif gives 'font-family: serif', while dmSans gives 'font-family: "DM Sans", sans-serif'.
 */
const fontRules = Object.entries(FONTS).map(
  ([key, family]) =>
    `.ql-font-${key} { font-family: ${INSTALLED.slice(0, 3).includes(family) ? family : `"${family}", sans-serif`} !important; }`,
);
/**
 * Steps 0 to 20, hence the length of 21; step 3 gives 6rem.
 */
const indentRules = Array.from({ length: 21 }, (_none, step) => `.ql-indent-${step} { margin-left: ${2 * step}rem !important; }`);
const alignRules = ['left', 'right', 'center', 'justify'].map((side) => `.ql-align-${side} { text-align: ${side} !important; }`);
const sizeRules = Object.entries(SIZES).map(([name, size]) => `.ql-size-${name} { font-size: ${size}px !important; line-height: 1.35; }`);
const EDITOR_RULES = [fontRules, indentRules, alignRules, sizeRules].flat().join('\n');

/** Only the fonts that the article uses, and nobody waits for them: it can be read before, and without them. */
function fontLink(description: string): string {
  // A plain text search, which works because no key is the beginning of another one:
  // 'ql-font-serif' does not occur in 'ql-font-sansserif'. A new key that begins like an existing
  // one would fetch both fonts.
  const families = Object.entries(FONTS).filter(([key, family]) => !INSTALLED.includes(family) && description.includes(`ql-font-${key}`));
  if (!families.length) return '';
  // Each family adds a parameter of its own in regular and bold: 'DM Sans' becomes
  // '&family=DM+Sans:wght@400;700'. FONT_SERVICE already has its question mark, so each part can
  // start with an ampersand.
  const wanted = families.map(([, family]) => `&family=${family.replaceAll(' ', '+')}:wght@400;700`).join('');
  // A stylesheet for print does not hold up drawing on a screen; once loaded it is switched to all
  // media.
  return `<link rel="stylesheet" href="${FONT_SERVICE}${wanted}" media="print" onload="this.media='all'">`;
}

/** An article as a page of its own, set like a newspaper. The headline stays while the text moves. */
export const getHtmlStr = ({ title, description, textColor, showTitle }: Article): string => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1.0, maximum-scale=1.0, user-scalable=no">
${fontLink(description)}
<style>
  * { box-sizing: border-box; }
  html, body { height: 100%; margin: 0; }
  body {
    display: flex; flex-direction: column; overflow: hidden; color: ${textColor};
    font: 18px/1.65 Charter, 'Iowan Old Style', 'Source Serif 4', 'Noto Serif', Georgia, serif;
    text-size-adjust: 100%; -webkit-text-size-adjust: 100%;
  }
  .title1, .description1 { padding: 8px max(16px, calc(50% - 21.5rem)); }
  .title1 { flex: none; min-height: 50px; display: flex; align-items: center; padding-bottom: 0; }
  .title1 h1 { margin: 0; font-size: 22px; font-weight: 700; line-height: 1.25; text-wrap: balance; overflow-wrap: anywhere; }
  .description1 {
    flex: 1; min-height: 0; overflow: hidden auto; padding-top: 18px; padding-bottom: 40px; overflow-wrap: break-word; hyphens: auto;
    /* Lines go under the headline softly. */
    -webkit-mask-image: linear-gradient(transparent, #000 18px); mask-image: linear-gradient(transparent, #000 18px);
    scrollbar-width: thin; scrollbar-color: ${textColor}55 transparent; outline: none;
  }
  .description1 p { margin-top: 0; margin-bottom: 1em; }
  .description1 .blank { display: none; }
  .description1 :is(h1, h2, h3) { margin-top: 1.4em; margin-bottom: 0.5em; line-height: 1.25; }
  .description1 blockquote { margin: 1.2em 0; padding-left: 16px; border-left: 3px solid ${textColor}55; font-style: italic; }
  .description1 a { color: inherit; text-underline-offset: 3px; }
  .description1 pre { overflow-x: auto; }
  .description1 table { display: block; overflow-x: auto; }
  img, video { display: block; max-width: 100%; height: auto; margin: 1.2em auto; border-radius: 8px; }
  iframe { display: block; width: 100vw; max-width: none; margin: 1.2em calc(50% - 50vw); aspect-ratio: 16 / 9; border: 0; }
  @media (min-width: 600px) {
    body { font-size: 20px; }
    .title1 h1 { font-size: 34px; }
    iframe { width: 100%; margin: 1.2em 0; }
  }
${EDITOR_RULES}
</style>
</head>
<body>
${showTitle ? `<header class="title1"><h1 dir="auto">${escapeText(title)}</h1></header>` : ''}
<div class="description1" dir="auto" tabindex="0">${description}</div>
${linksWithin}
<script>
  document.querySelectorAll('a:not([href^="#"])').forEach(function (link) { link.target = '_blank'; link.rel = 'noopener'; });
  // A picture that is gone leaves no mark.
  document.querySelectorAll('img').forEach(function (picture) { picture.onerror = function () { picture.remove(); }; });
  // The editor's tool parts paragraphs by empty ones.
  document.querySelectorAll('.description1 > p').forEach(function (part) {
    if (!part.textContent.trim() && !part.querySelector('img, iframe, video')) part.className += ' blank';
  });
  // Another width breaks the lines anew: what one reads stays at the top.
  var text = document.querySelector('.description1'), part, share;
  function above(element) { return text.getBoundingClientRect().top - element.getBoundingClientRect().top; }
  text.addEventListener('scroll', function () {
    part = [].find.call(text.children, function (each) { return above(each) < each.offsetHeight; });
    share = part && above(part) / part.offsetHeight;
  });
  addEventListener('resize', function () {
    if (part) text.scrollTop += share * part.offsetHeight - above(part);
  });
  parent.postMessage('readable', '*');
</script>
</body>
</html>`;
