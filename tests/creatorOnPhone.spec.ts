import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, signInAs, test } from './app';

test.use({ device: 'android' });

test('a film of one’s own arrives once, whatever the connection does', async ({ phone: page, demo, context }) => {
  await demo.configure({ theme: { contentUploadButton: true } });
  await signInAs(page, demo);
  await page.goto('/upload-content');
  await expect(page.getByText('No Content Available')).toBeVisible();

  // The connection goes while the file is on its way.
  let transfers = 0;
  await page.route('**/uploads/**', async (route) => {
    transfers += 1;
    if (transfers > 1) return route.continue();
    await context.setOffline(true);
    await route.abort();
  });
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload a video' }).click();
  await (await chooser).setFiles({ name: 'मेरी फ़िल्म.mp4', mimeType: 'video/mp4', buffer: readFileSync(join(__dirname, '../demo/media/files/films/bright.mp4')) });
  await expect(page.getByText('No Internet !')).toBeVisible();
  await context.setOffline(false);

  const upload = page.getByRole('button', { name: 'Upload', exact: true });
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('मेरी फ़िल्म');
  await expect(upload).toBeEnabled();
  await page.getByRole('textbox', { name: 'Title' }).fill('');
  await expect(upload).toBeDisabled();
  await page.getByRole('textbox', { name: 'Title' }).fill('My film');

  // The record is made, but its answer is lost.
  let answers = 0;
  await page.route(/\/api\/drives\?/, async (route) => {
    if (route.request().method() !== 'POST') return route.continue();
    answers += 1;
    await route.fetch();
    await route.abort();
  });
  await upload.dblclick();
  await expect(page.getByRole('alert').filter({ hasText: 'Something went wrong' })).toBeVisible();
  await upload.click();
  await expect(page.getByRole('alert').filter({ hasText: 'Video uploaded successfully.' })).toBeVisible();
  expect(answers).toBe(1);

  const film = page.getByRole('button', { name: 'My film' });
  await expect(film).toHaveCount(1);
  await film.click();
  await expect(page).toHaveURL(/\/watch\//);
  await expect(page.locator('video')).toHaveAttribute('src', /\/uploads\//);
});
