/*
 * Uploads films from a phone and checks that trouble on the way neither doubles a film nor loses
 * what was typed. A picked file travels to an address under uploads, while a separate POST to
 * drives makes its record. The first test breaks each of these once, by dropping the transfer and
 * by losing the answer to the POST, and then plays the film. The second has files refused, and
 * leaves the page in the middle of a transfer. Routes and faults have to be in place before the
 * press that sets their requests off.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, signInAs, test } from './app';

test.use({ device: 'android' });

const buffer = readFileSync(join(__dirname, '../demo/media/files/films/bright.mp4'));
const film = { name: 'kites.mp4', mimeType: 'video/mp4', buffer };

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
    // Going offline comes before the abort, so that the page already has no connection when its
    // request fails. Later transfers pass through untouched.
    await context.setOffline(true);
    await route.abort();
  });
  // The wait starts before the press, or a chooser that opens at once could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Upload a video' }).click();
  await (await chooser).setFiles({ ...film, name: 'मेरी फ़िल्म.mp4' });
  await expect(page.getByText('No Internet !')).toBeVisible();
  await context.setOffline(false);

  const upload = page.getByRole('button', { name: 'Upload', exact: true });
  // The title offered is the file's name without its ending, in whatever script it is written.
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('मेरी फ़िल्म');
  await expect(upload).toBeEnabled();
  await page.getByRole('textbox', { name: 'Title' }).fill('');
  await expect(upload).toBeDisabled();
  await page.getByRole('textbox', { name: 'Title' }).fill('My film');

  // The record is made, but its answer is lost.
  let answers = 0;
  await page.route(/\/api\/drives\?/, async (route) => {
    // Only the POST is touched. fetch lets the back end do its work, and the abort then makes the
    // page see a failure.
    if (route.request().method() !== 'POST') return route.continue();
    answers += 1;
    await route.fetch();
    await route.abort();
  });
  await upload.dblclick();
  await expect(page.getByRole('alert').filter({ hasText: 'Something went wrong' })).toBeVisible();
  await upload.click();
  await expect(page.getByRole('alert').filter({ hasText: 'Video uploaded successfully.' })).toBeVisible();
  // One POST for the double press and the press after it: the second try has to succeed without
  // making the record again.
  expect(answers).toBe(1);

  const card = page.getByRole('button', { name: 'My film' });
  await expect(card).toHaveCount(1);
  await card.click();
  await expect(page).toHaveURL(/\/watch\//);
  await expect(page.locator('video')).toHaveAttribute('src', /\/uploads\//);

  // Something else takes the finger away while it drags: the film plays on from there.
  const place = page.getByRole('slider', { name: 'Place in the film' });
  // Half way along a length of 40 is 20, so the value at the end begins with a 2. It isn't pinned
  // further, because the film plays on.
  await expect(place).toHaveAttribute('aria-valuemax', '40');
  const { x, y, width } = (await place.boundingBox())!;
  await page.mouse.move(x + 10, y + 20);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, y + 20, { steps: 3 });
  await expect(page.getByRole('button', { name: 'Play film' })).toBeVisible();
  // The mouse button is never let go here; the window's blur is what has to end the drag.
  await page.evaluate(() => window.dispatchEvent(new Event('blur')));
  await expect(page.getByRole('button', { name: 'Pause film' })).toBeVisible();
  await expect(place).toHaveAttribute('aria-valuenow', /^2/);
});

test('what can not be uploaded says why at once, and what was typed waits', async ({ phone: page, demo }) => {
  const says = (text: string) => page.getByRole('alert').filter({ hasText: text });
  const pick = async (name: string, file: typeof film) => {
    const chooser = page.waitForEvent('filechooser');
    await page.getByRole('button', { name }).click();
    await (await chooser).setFiles(file);
  };
  await signInAs(page, demo);
  await page.goto('/upload');
  await expect(page.getByText("Videos can't be uploaded here")).toBeVisible();

  await demo.configure({ theme: { contentUploadButton: true } });
  await page.goto('/');
  await pick('Upload a video', { ...film, name: 'kites.jpg', mimeType: 'image/jpeg' });
  await expect(says('This is not a video')).toBeVisible();
  await pick('Upload a video', { ...film, buffer: Buffer.of() });
  await expect(says('This file is empty')).toBeVisible();

  await demo.fault({ path: 'file-upload', body: { status: { code: 400, message: 'Ten films a month are enough.' } } });
  await pick('Upload a video', film);
  await expect(page.getByText('Ten films a month are enough.')).toBeVisible();
  // Leaves time for a second request, which must not come. The count also covers the picture and
  // the empty file above: neither may have asked for an upload.
  await page.waitForTimeout(2000);
  expect((await demo.requests()).filter(({ path }) => path.startsWith('file-upload'))).toHaveLength(1);

  await demo.heal();
  await pick('Choose another video', film);
  await page.getByRole('textbox', { name: 'Title' }).fill('Kites over the old town');
  await expect(page.getByRole('progressbar', { name: 'Progress' })).toHaveAttribute('aria-valuenow', '100');
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.goBack();
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Kites over the old town');
  await page.getByRole('tab', { name: 'Home' }).click();
  // Nothing goes on being sent for somebody who has left.
  await page.route('**/uploads/**', () => undefined);
  const isOfFilm = (request: { url(): string }) => request.url().includes('/uploads/');
  // Both waits are set before the file is picked, so neither event can slip by. The route above
  // never answers, which leaves the request hanging until the page is left. It must have begun by
  // then, or there would be nothing to break off.
  const [ended, begun] = [page.waitForEvent('requestfailed', isOfFilm), page.waitForRequest(isOfFilm)];
  await pick('Upload a video', film);
  // The same file is picked again, and the title typed earlier stands in place of the file's name.
  await expect(page.getByRole('textbox', { name: 'Title' })).toHaveValue('Kites over the old town');
  await begun;
  await page.goBack();
  await ended;
});
