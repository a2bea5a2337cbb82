import { expect, test } from './app';
import { ask, harbour, hears, journeys, keyOf, leave, playing } from './playerJourneys';

test.use({ device: 'android' });
journeys();

test('brightness, volume and the small window follow the player', async ({ phone: page }) => {
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  const player = playing(page);
  await hears(page, { query: expect.stringContaining('cpip=1'), videoId: harbour._id });
  const dimming = () => page.evaluate(() => document.documentElement.style.filter);

  await ask(player, 'send', { currentBrightnes: 0.5, currentVolume: 0.4 });
  await expect.poll(dimming).toBe('brightness(0.6)');
  expect(await page.evaluate(() => sessionStorage.getItem('vantor:volume'))).toBe('0.4');
  await page.evaluate(() => window.dispatchEvent(new CustomEvent('vantor:volume', { detail: 0.8 })));
  await hears(page, { setVolume: '0.8' });

  // The controls may have gone by now.
  await page.mouse.move(200, 300);
  await player.getByRole('button', { name: 'Picture in picture' }).click();
  await page.getByRole('button', { name: 'Back to the whole screen' }).click();
  await leave(player);
  await expect.poll(dimming).toBe('');
});
