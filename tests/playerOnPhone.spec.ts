/*
 * Runs the shared player tests on an emulated phone, and adds one for what passes between player
 * and device. In that test values travel both ways: the player's messages change the page's
 * brightness and the stored volume, and a volume event from the phone's side reaches the player.
 * Leaving has to undo the dimming and turn the screen back.
 */
import { expect, test } from './app';
import { ask, harbour, hears, journeys, keyOf, leave, playing } from './playerJourneys';

test.use({ device: 'android' });
journeys();

test('brightness, volume, the small window and the phone itself follow the player', async ({ phone: page, demo }) => {
  // Its customer has switched adverts off.
  await demo.put('content', harbour._id, { AVOD: true });
  await demo.configure({ adMobAdInterval: 1, theme: { screens: { admobAds: false } } });
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  const player = playing(page);
  await hears(page, { query: expect.stringContaining('cpip=1'), videoId: harbour._id });
  const turned = () => page.evaluate(() => sessionStorage.getItem('vantor:turned'));
  await expect.poll(turned).toBe('landscape');
  const dimming = () => page.evaluate(() => document.documentElement.style.filter);

  await ask(player, 'send', { currentBrightnes: 0.5, currentVolume: 0.4 });
  // The page does not take the value over unchanged: 0.5 from the player becomes a brightness of
  // 0.6.
  await expect.poll(dimming).toBe('brightness(0.6)');
  expect(await page.evaluate(() => sessionStorage.getItem('vantor:volume'))).toBe('0.4');
  // Now the other direction: the number 0.8 goes out in an event and reaches the player as text.
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('vantor:volume', { detail: 0.8 })));
  await hears(page, { setVolume: '0.8' });

  // The controls go after a moment, and a busy machine may need longer for a press.
  await expect(async () => {
    // Two moves to different points make sure that the pointer really travels, which brings the
    // controls back before each try.
    await page.mouse.move(200, 300);
    await page.mouse.move(200, 310);
    await player.getByRole('button', { name: 'Picture in picture' }).click({ timeout: 2000 });
  }).toPass();
  await page.getByRole('button', { name: 'Back to the whole screen' }).click();
  // Read from the same frame after the small window, so the film has to have gone on past four
  // seconds.
  await expect.poll(() => player.locator('video').evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(4);
  await expect(page.getByRole('dialog', { name: 'Advert' })).toHaveCount(0);
  await leave(player);
  await expect.poll(dimming).toBe('');
  expect(await turned()).toBe('portrait');
});
