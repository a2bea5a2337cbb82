/*
 * Drives title pages in a browser against a demo back end that is filled before a test runs, and
 * checks what a visitor sees. Refusals and delays are made with `demo.fault` and taken away with
 * `demo.heal`; what must really be stored is read back with `demo.records` or through a reload.
 * Fixed waits stand before checks that something is absent or unchanged, since those would
 * otherwise pass too early to mean anything.
 */
import { expect, signInAs, test } from './app';
import { asha, fill, films, harbour, keyOf, lastOfSeason, pageOf, says } from './titleRecords';

test.beforeEach(({ demo }) => fill(demo));

test('people open with their own titles, and back closes them first', async ({ phone: page }) => {
  // Salt is opened first so that an entry lies under The Harbour. The last step goes back once and
  // must land on it.
  await page.goto(pageOf(films[1]));
  await page.goto(pageOf(harbour));
  const cast = page.getByLabel('Casts for Video');
  await expect(cast.getByRole('button')).toHaveCount(5);

  await cast.getByRole('button', { name: 'Anna Winter' }).click();
  const person = page.getByRole('dialog');
  await expect(person.getByText('Anna Winter was born by the sea.')).toBeVisible();
  await expect(person.getByRole('button', { name: 'Video tileSalt' })).toBeVisible();
  await expect(page).toHaveURL(/castIndex=0/);
  await page.goBack();
  await expect(person).toHaveCount(0);
  await expect(page).toHaveURL(/\/content\/title\/[^?]*$/);
  // The way forward leads to the page, not to the person.
  await page.goForward();
  await expect(page).toHaveURL(/\/content\/title\/[^?]*$/);

  await cast.getByRole('button', { name: 'Ben Ode' }).click();
  // Ben plays in The Harbour and Lanterns but not in Salt, so a Salt tile here would be left over
  // from Anna.
  await expect(person.getByRole('button', { name: 'Video tileSalt' })).toHaveCount(0);
  await person.getByRole('button', { name: 'Video tileLanterns' }).click();
  const title = page.getByLabel('Video content page').getByLabel('Video title').last();
  await expect(title).toHaveText('Lanterns');
  // Back closes a sheet too, and goes no further.
  await page
    .getByRole('button', { name: /^Comments/ })
    .last()
    .click();
  await expect(page.getByRole('dialog')).toBeVisible();
  // When back merely closes the sheet, there may be no navigation for `goBack` to wait for. It
  // gives up after a second, its error is dropped, and the next two checks decide.
  await page.goBack({ timeout: 1000 }).catch(() => undefined);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(title).toHaveText('Lanterns');
  await page.goBack();
  await expect(cast).toBeVisible();
  await expect(person).toHaveCount(0);

  await cast.getByRole('button', { name: 'Dora Fell' }).click();
  await person.getByRole('button', { name: /^Close/ }).click();
  await expect(person).toHaveCount(0);
  // Neither the arrow nor a reload has left an entry behind that would have to be pressed away.
  await cast.getByRole('button', { name: 'Dora Fell' }).click();
  await expect(page).toHaveURL(/castIndex/);
  await page.reload();
  await expect(cast).toBeVisible();
  await expect(page).toHaveURL(/\/content\/title\/[^?]*$/);
  await page.goBack();
  await expect(page).toHaveURL(new RegExp(films[1]._id));
});

test('hearts and stars move at once, and back when they are refused', async ({ phone: page, demo }) => {
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  const heart = page.getByRole('button', { name: /^Like/ });
  await heart.click();
  const liked = page.getByRole('button', { name: 'Unlike' });
  await expect(liked).toHaveText(/1/);
  // The refusal comes after 700 ms and the heart has to change within 600, so the change can't
  // have waited for the answer. After it the message appears and the count is 1 again.
  await demo.fault({ method: 'DELETE', path: 'kesp/likes', status: 500, delay: 700 });
  await liked.click();
  await expect(heart).toBeVisible({ timeout: 600 });
  await says(page, 'Failed to unlike video');
  await expect(liked).toHaveText(/1/);
  await demo.heal();
  // Pressed twice, it ends as it was, on the back end too.
  await liked.dblclick({ delay: 0 });
  // A reload during the two presses could cut off their requests. After a second they have had
  // time to end, and the reload shows what the back end kept.
  await page.waitForTimeout(1000);
  await page.reload();
  await expect(liked).toHaveText(/1/);

  // Gives a rating through the form. It waits for the fifth star, index 4, before choosing, and
  // leaves the outcome to the caller, because one call is saved and the other refused.
  const rate = async (star: number) => {
    await page.getByRole('button', { name: 'Rating' }).click();
    await expect(page.getByRole('radio').nth(4)).toBeVisible();
    await page.getByRole('radio', { name: new RegExp(`^${star} star`) }).click();
    await page.getByRole('button', { name: 'Submit' }).click();
  };
  const total = page.getByLabel('Video rating');
  await rate(4);
  await expect(page.getByRole('radio')).toHaveCount(0);
  await expect(total).toHaveText('Rating: 4');
  await demo.fault({ method: 'POST', path: 'drives/rating', status: 500 });
  await rate(1);
  await says(page, 'could not be saved');
  await expect(total).toHaveText('Rating: 4');
});

test('what the makers ask opens over the page', async ({ desktop: page, demo }) => {
  await demo.configure({ theme: { feedback: true } });
  await demo.put('content', harbour._id, { feedbackFormLink: `${demo.origin}/hosted/quiz` });
  // This link holds script instead of a page's address, and the page must offer no Feedback button
  // for it.
  await demo.put('content', films[1]._id, { feedbackFormLink: 'javascript:alert(1)' });
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  await page.getByRole('button', { name: 'Feedback' }).click();
  const form = page.frameLocator('iframe[title=Feedback]').locator('body');
  await expect(form).not.toBeEmpty();
  // A form half filled in stays when the window gets the layout of a phone.
  await form.evaluate((body) => (body.dataset.seen = 'yes'));
  await page.setViewportSize({ width: 450, height: 800 });
  await page.waitForTimeout(500);
  // The mark exists in this one document. A frame that was built again or reloaded for the new
  // layout would come without it.
  await expect(form).toHaveAttribute('data-seen', 'yes');
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.goto(pageOf(films[1]));
  // A count of 0 also holds on an empty page, so the Rating button has to show first.
  await expect(page.getByRole('button', { name: 'Rating' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Feedback' })).toHaveCount(0);
});

test('comments come page by page, each once, and none is lost', async ({ phone: page, demo }) => {
  // Word 1 is dated 1 January and Word 12 the 12th, so the newest has the highest number and the
  // order can be read from the text.
  for (let number = 1; number <= 12; number += 1) {
    const createdAt = new Date(Date.UTC(2026, 0, number)).toISOString();
    await demo.put('comments', `said-${number}`, {
      videoId: harbour._id,
      userId: 'x',
      userName: 'Somebody',
      message: `Word ${number}.`,
      createdAt,
    });
  }
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  await page.getByRole('button', { name: 'Comments 12' }).click();
  const panel = page.getByRole('dialog').last();
  const field = panel.getByPlaceholder('Write a comment...');
  const words = panel.getByText(/^(Word \d+\.|Mine|Mine too)$/);
  await expect(words.first()).toHaveText('Word 12.');

  await demo.fault({ method: 'POST', path: 'comments-v2', status: 500 });
  await field.fill('Mine');
  await panel.getByRole('button', { name: 'Post' }).click();
  await says(page, 'could not be posted');
  await expect(field).toHaveValue('Mine');
  await demo.heal();
  await panel.getByRole('button', { name: 'Post' }).click();
  await expect(words.first()).toHaveText('Mine');
  await expect(field).toHaveValue('');

  await panel.getByText('Word 3.').scrollIntoViewIfNeeded();
  // The wheel acts on what lies under the mouse, so the mouse goes over the list first.
  await panel.getByLabel('Comments', { exact: true }).hover();
  await page.mouse.wheel(0, 2000);
  await expect(panel.getByText('Word 1.')).toBeVisible();
  // Whoever has read to the end sees their own words all the same; when only the answer was lost, they are not said twice.
  await demo.fault({ method: 'POST', path: 'comments-v2', status: 500 });
  await field.fill('Mine too');
  await panel.getByRole('button', { name: 'Post' }).click();
  await says(page, 'could not be posted');
  const { _id: userId, name: userName } = (await demo.records<{ _id: string; username: string; name: string }>('users')).find(
    ({ username }) => username === asha,
  )!;
  // This is the comment as the back end would hold it if the post had been saved and its answer
  // lost: same user, same video, same words. The next press of Post must not add another.
  const arrived = { videoId: harbour._id, userId, userName, message: 'Mine too', createdAt: new Date().toISOString() };
  await demo.put('comments', 'arrived', arrived);
  await demo.heal();
  await panel.getByRole('button', { name: 'Post' }).click();
  await expect(field).toHaveValue('');
  await expect(panel.getByText('Mine too')).toBeInViewport();
  const said = await demo.records<{ message: string }>('comments');
  expect(said.filter(({ message }) => message === 'Mine too')).toHaveLength(1);
  // Compares the whole list, 14 entries in order. Index 0 gives Word 12 and index 11 gives Word 1,
  // so a page shown twice or a gap between pages fails here.
  expect(await words.allTextContents()).toEqual([
    'Mine too',
    'Mine',
    ...Array.from({ length: 12 }, (_none, index) => `Word ${12 - index}.`),
  ]);

  // An answer for the old order comes last and must not show.
  await demo.fault({ path: `comments-v2/comments/${harbour._id}`, delay: 1500, times: 1 });
  await panel.getByRole('radio', { name: 'Oldest' }).click();
  await panel.getByRole('radio', { name: 'Latest' }).click();
  // Oldest takes the one delayed answer, 1500 ms, and Latest is not held up. After 2000 ms the
  // late one has had time to arrive and overwrite the list.
  await page.waitForTimeout(2000);
  await expect(words.first()).toHaveText('Mine too');
  await panel.getByRole('radio', { name: 'Oldest' }).click();
  await expect(words.first()).toHaveText('Word 1.');

  await panel.getByRole('button', { name: 'Search comments' }).click();
  await panel.getByPlaceholder('Search comments...').fill('.');
  await panel.getByPlaceholder('Search comments...').fill('word 11');
  await expect(panel.getByText('Word 1.', { exact: true })).toHaveCount(0);
  // Exact and without the full stop, this finds an element that holds just the matched words, so a
  // hit has to be set apart within its message.
  await expect(panel.getByText('Word 11', { exact: true })).toBeVisible();
});

test('a guest writes under a video, and for a title signs in first without losing a word', async ({ phone: page, demo }) => {
  await page.goto(`/comments?videoId=${harbour._id}`);
  await expect(page.getByText('No comments available')).toBeVisible();
  const field = page.getByPlaceholder('Comment', { exact: true });
  await field.fill('Hello from nobody');
  await page.getByRole('button', { name: 'Post' }).click();
  await expect(page.getByLabel('Comments', { exact: true })).toContainText('Anonymous');
  await expect(page.getByLabel('Comments', { exact: true })).toContainText('Hello from nobody');
  expect((await demo.records<{ message: string }>('comments')).filter(({ message }) => message === 'Hello from nobody')).toHaveLength(1);

  await page.goto(pageOf(films[1]));
  await page.getByPlaceholder('Write a comment...').fill('For later');
  await page.getByRole('button', { name: 'Post' }).click();
  await says(page, 'You need to login first');
  await expect(page).toHaveURL(/\/login/);
  await page.goBack();
  await expect(page.getByPlaceholder('Write a comment...')).toHaveValue('For later');

  // Whoever is asked for stars and does not want to sign in begins at home again.
  await page.getByRole('button', { name: 'Rating' }).click();
  await expect(page).toHaveURL(/\/login/);
  await page.goBack();
  await expect(page).toHaveURL(/:\d+\/$/);
});

test('what follows starts by itself, or not at all', async ({ desktop: page, demo }) => {
  await signInAs(page, demo, asha);
  const player = page.frameLocator('iframe[title]');
  // Brings the film to its end. It waits until the film has really run, past 0.2 seconds, and then
  // calls `demo.finish` inside the player's frame, because that `demo` belongs to the frame's
  // window and not to the app's.
  const toEnd = async () => {
    const place = () => player.locator('video').evaluate(({ currentTime }: HTMLVideoElement) => currentTime);
    await expect.poll(place).toBeGreaterThan(0.2);
    await player.locator('body').evaluate(() => (window as unknown as { demo: { finish(): void } }).demo.finish());
  };
  const offer = page.getByRole('alert', { name: /^Next: / });

  await page.goto(`/watch/two-rivers/${lastOfSeason}`);
  await toEnd();
  await expect(offer).toHaveAccessibleName('Next: Episode 2.1');
  // The keyboard is there, and not in the film's page.
  await expect(page.getByRole('button', { name: 'Play Now' })).toBeFocused();
  await page.keyboard.press('Escape');
  // Escape turned the offer down, so another ending must not bring it back. The wait after it
  // gives a late offer time to show.
  await toEnd();
  await page.waitForTimeout(1500);
  await expect(offer).toHaveCount(0);

  // After a reload the refusal no longer counts. This time no key is pressed, and 20 seconds leave
  // room for the next episode to start by itself.
  await page.reload();
  await toEnd();
  await expect(page).toHaveURL(/episode-21/, { timeout: 20000 });

  // The key names the playlist, whose order is The Harbour, Salt, Lanterns. So Lanterns follows
  // Salt, and after Lanterns there is nothing to offer.
  await page.goto(`/watch/salt/${keyOf(films[1])}`);
  await toEnd();
  await expect(offer).toHaveAccessibleName('Next: Lanterns');
  await page.getByRole('button', { name: 'Play Now' }).click();
  await expect(page).toHaveURL(new RegExp(films[2]._id));
  await toEnd();
  await page.waitForTimeout(1500);
  await expect(offer).toHaveCount(0);
});
