/*
 * Checks the string that getHtmlStr returns, with no browser involved: the title is escaped, the
 * description passes unchanged, and a font link appears for a family that has to be fetched but
 * not for a generic one.
 */
import { expect, it } from 'vitest';
import { getHtmlStr } from './articlePage';

const article = { title: 'Budget <2026> & more', description: '<p class="ql-font-dmSans">Text</p>', textColor: '#123456', showTitle: true };

it('writes the headline as text and the article as it was written', () => {
  const html = getHtmlStr(article);
  expect(html).toContain('Budget &lt;2026&gt; &amp; more');
  expect(html).toContain(article.description);
  // The last step of the list: 2 * 20 gives 40rem.
  expect(html).toContain('.ql-indent-20 { margin-left: 40rem !important; }');
  expect(getHtmlStr({ ...article, showTitle: false })).not.toContain('Budget');
});

it('fetches only fonts that the article uses', () => {
  expect(getHtmlStr(article)).toMatch(/<link [^>]*family=DM\+Sans:wght@400;700"/);
  expect(getHtmlStr({ ...article, description: '<p class="ql-font-serif">Text</p>' })).not.toContain('<link');
});
