/*
 * Loads pages of the app in a browser and compares what is computed there, such as colours,
 * corners and outlines, with fixed expectations. Where a test changes the theme or a record, it
 * does so before opening or reloading the page it then reads. Values that settle late, like an
 * edge after focus or a font still loading, are polled, while single readings wait until the field
 * or button is visible.
 */
import { expect, signInAs, test } from './app';

test('the sign-in field follows the input variant and the palette', async ({ phone: page, demo }) => {
  const palette = ['#224466', '#000000', '#ffffff', '#ababab', '#06B2FF', '#fffefe'];
  await demo.configure({ theme: { inputBoxStyle: 4, palette } });
  await page.goto('/login');
  const input = page.getByRole('textbox').first();
  await expect(input).toBeVisible();
  // The box is the nearest element around the text that paints a ground.
  const seen = await input.evaluate((node) => {
    let element: Element | null = node;
    // An element without a ground computes to `rgba(0, 0, 0, 0)` and is stepped over. If none up
    // to the root paints, `element` ends as null and the next reading throws, which fails the
    // test.
    while (element && /rgba\(0, 0, 0, 0\)/.test(getComputedStyle(element).backgroundColor)) element = element.parentElement;
    const { backgroundColor, borderTopLeftRadius } = getComputedStyle(element!);
    return { backgroundColor, borderTopLeftRadius, height: element!.getBoundingClientRect().height };
  });
  // The palette's first colour in decimal: #224466 gives 34, 68, 102.
  expect(seen).toEqual({ backgroundColor: 'rgb(34, 68, 102)', borderTopLeftRadius: '12px', height: 48 });

  // This one has an edge only while it is typed into.
  await demo.configure({ theme: { inputBoxStyle: 6 } });
  await page.reload();
  // `closest` begins with the input itself, and the input is also the fallback when no style or
  // class around it mentions a border.
  const edge = () =>
    input.evaluate((node) => getComputedStyle(node.closest('[style*="border"], [class*="r-border"]') ?? node).borderTopColor);
  // The locator is resolved anew at each use, so it finds the field of the reloaded page.
  await input.focus();
  // #06B2FF, fifth in the palette of the first call; the second call names only the variant.
  await expect.poll(edge).toBe('rgb(6, 178, 255)');
});

test('each button shape is a look of its own, and a radial gradient is round', async ({ phone: page, demo }) => {
  // The corner comes from the button's parent, the fill from the button itself.
  const draw = async (theme: object) => {
    await demo.configure({ theme });
    await page.goto('/login');
    const button = page.getByRole('button', { name: 'Next' });
    await expect(button).toBeVisible();
    return button.evaluate((node) => {
      const fill = getComputedStyle(node).backgroundColor;
      return [getComputedStyle(node.parentElement!).borderTopLeftRadius, fill === 'rgba(0, 0, 0, 0)' ? 'open' : 'filled'];
    });
  };
  expect(await draw({ buttonShape: 0 })).toEqual(['11px', 'filled']);
  expect(await draw({ buttonShape: 1 })).toEqual(['50px', 'open']);
  expect(await draw({ buttonShape: 2 })).toEqual(['10px', 'open']);
  // Null has to look like shape 2, not like shape 0 as a mere falsy check would have it.
  expect(await draw({ buttonShape: null })).toEqual(['10px', 'open']);

  await draw({ btnConfig: { type: 'radial' } });
  // The gradient may be drawn as SVG or as a CSS background. SVG tag names keep their case, so the
  // comparison is exact.
  const painted = await page.evaluate(() =>
    [...document.querySelectorAll('*')].some(
      (element) => element.tagName === 'radialGradient' || getComputedStyle(element).backgroundImage.includes('radial-gradient'),
    ),
  );
  expect(painted).toBe(true);
});

test('pale words that would drown are black, whoever draws them', async ({ phone: page, demo }) => {
  const palette = ['#e8b100', '#fffaf0', '#222222', '#ffe9a8', '#ffe9a8', '#ffffff'];
  await demo.configure({ theme: { palette, gradient: null, playerPage: 1 } });
  await signInAs(page, demo);
  const [film] = await demo.records<{ _id: string }>('content');
  await page.goto(`/content/film/${film!._id}`);
  await expect(page.getByText('Start Watching')).toHaveCSS('color', 'rgb(0, 0, 0)');
  await page.goto('/notifications');
  await expect(page.getByText('Copy Coupon')).toHaveCSS('color', 'rgb(0, 0, 0)');
  await expect(page.getByText('Explore now >')).toHaveCSS('color', 'rgb(0, 0, 0)');
  // The bar below may have a ground of its own.
  await demo.configure({ theme: { bottomPanelColor: '#101010' } });
  await page.goto('/more');
  // #e8b100, the palette's first colour, stays as it is on this dark ground instead of turning
  // black.
  await expect(page.getByRole('tab', { name: 'More' }).getByText('More')).toHaveCSS('color', 'rgb(232, 177, 0)');
});

test('whoever has chosen few colours sees where buttons and the search field end, and what is drawn', async ({ phone: page, demo }) => {
  // The browser puts its own few colours in place of the page's; the light scheme settles which,
  // so black can be expected below.
  await page.emulateMedia({ forcedColors: 'active', colorScheme: 'light' });
  await page.goto('/');
  // White on the customer's dark ground, which is not there now.
  for (const name of [/^Slide 1/, 'Stop the slides'])
    await expect(page.getByRole('button', { name }).first().locator('div:empty').first()).toHaveCSS('background-color', 'rgb(0, 0, 0)');
  const [film] = await demo.records<{ _id: string }>('content');
  await page.goto(`/content/film/${film!._id}`);
  const play = page.getByRole('button', { name: 'Start Watching' });
  // A pattern, because the computed outline also carries its colour.
  await expect(play).toHaveCSS('outline', /solid 1px/);
  // The keyboard's ring is still another.
  await page.keyboard.press('Tab');
  // Tab has come first so that the browser takes the keyboard as the input in use and treats this
  // scripted focus as `:focus-visible`.
  await play.focus();
  await expect(play).toHaveCSS('outline', /solid 3px/);
  await page.goto('/search');
  await expect(page.getByRole('search')).toHaveCSS('outline', /solid 1px/);
});

test('every icon family has a glyph for each tab', async ({ phone: page, demo }) => {
  // Thirteen families, 0 to 12, each load the page again, so the test gets three times the usual
  // time.
  test.slow();
  for (let icons = 0; icons <= 12; icons += 1) {
    await demo.configure({ theme: { icons } });
    await page.goto('/more');
    const tab = page.getByRole('tab', { name: 'Search' });
    await expect(tab).toBeVisible();
    // One character of an icon font that has really been loaded, or a drawing.
    await expect
      .poll(
        () =>
          tab.evaluate((node) => {
            if (node.querySelector('svg, img')) return true;
            // A leaf element whose whole text is one private-use character; the `u` flag lets
            // those beyond U+FFFF count as one.
            const glyph = [...node.querySelectorAll('*')].find(
              (element) => element.childElementCount === 0 && /^[\ue000-\uf8ff\u{f0000}-\u{ffffd}]$/u.test(element.textContent ?? ''),
            );
            // False while a declared face is still loading, which keeps the poll going.
            return Boolean(glyph && document.fonts.check(`16px ${getComputedStyle(glyph).fontFamily}`));
          }),
        { message: `family ${icons}` },
      )
      .toBe(true);
  }
});

test('bold is a weight: letters that the font lacks have it too, and a customer’s own page', async ({ desktop: page }) => {
  await page.goto('/');
  await expect(page.getByRole('tab', { name: 'हिन्दी' }).getByText('हिन्दी')).toHaveCSS('font-weight', '700');
  await page.goto('/about-us');
  const text = page.frameLocator('iframe').getByRole('heading', { name: 'What we show' });
  // Runs inside the frame, so `document.fonts` is that of the customer's page. The weight is
  // compared as declared: "bold" counts, "700" does not.
  const boldFonts = () => text.evaluate(() => [...document.fonts].filter(({ weight }) => weight === 'bold').map(({ status }) => status));
  await expect.poll(boldFonts).toEqual(['loaded']);
});

test('a picture that is gone leaves the app’s own in its place', async ({ phone: page, demo }) => {
  const [film] = await demo.records<{ _id: string }>('content');
  // Both thumbnails go, so it does not matter which of them the page draws.
  await demo.put('content', film!._id, { ...film, horizontalThumbnail: '/media/gone.webp', verticalThumbnail: '/media/gone.webp' });
  await page.goto(`/content/film/${film!._id}`);
  // An image that failed or has not arrived has a `naturalWidth` of 0 and is left out.
  const drawn = () =>
    page.evaluate(() => [...document.images].filter(({ naturalWidth }) => naturalWidth).map(({ src }) => new URL(src).pathname));
  await expect.poll(drawn).toContainEqual(expect.stringContaining('/pictures/placeholder'));
});
