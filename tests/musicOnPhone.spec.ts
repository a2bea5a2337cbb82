/*
 * Plays one song on an emulated Android phone and checks where the bar stands and what silences
 * it: a media key, the headphones' event and a screen without music.
 */
import { expect, PHONE, test } from './app';
import { bar, hears, journeys, listPage, press, pressMediaKey } from './musicJourneys';

test.use({ device: 'android' });
journeys();

test('music plays above the tabs until a screen without music opens', async ({ phone: page }) => {
  await page.goto(listPage());
  await press(page, 'Wind Song');
  await hears(page, 2);
  await pressMediaKey(page, 'pause');
  await hears(page, undefined);
  await bar(page).getByRole('button', { name: 'Play', exact: true }).click();
  await hears(page, 2);
  // Nothing goes on from the loudspeaker.
  await page.evaluate(() => window.dispatchEvent(new Event('vantor:headphones')));
  await hears(page, undefined);
  await bar(page).getByRole('button', { name: 'Play', exact: true }).click();
  await hears(page, 2);

  // Another app has the other half of the screen.
  await page.setViewportSize({ width: 390, height: 420 });
  await bar(page).getByRole('button', { name: 'Show Wind Song' }).click();
  // The window is only 420 pixels high here. A click needs its button within reach, so this fails
  // if the full view lets its controls slip out of a short screen.
  await page.getByRole('button', { name: 'Repeat' }).click();
  await page.getByRole('button', { name: 'Back to the list' }).click();
  await page.setViewportSize(PHONE);

  await page.getByRole('tab', { name: 'Home' }).click();
  // The lower edge of the bar may not pass the upper edge of the tabs, apart from one pixel for
  // rounding.
  const [tabs, playing] = [await page.getByRole('tablist', { name: 'Sections' }).boundingBox(), await bar(page).boundingBox()];
  expect(playing!.y + playing!.height).toBeLessThanOrEqual(tabs!.y + 1);
  await page.getByRole('tab', { name: 'More' }).click();
  await hears(page, undefined);
  await expect(bar(page)).toHaveCount(0);
});
