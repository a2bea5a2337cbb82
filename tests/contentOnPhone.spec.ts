import { expect, test } from './app';

test.use({ device: 'android' });

const id = 'd'.repeat(24);

test('a phone shares through its own sheet, and the link opens what was shared', async ({ phone: page, demo }) => {
  await demo.put('content', id, { title: 'The Rain', type: 'video', isNews: true, newsSummary: 'It rained.' });
  await demo.configure({ appUrl: demo.origin, theme: { playerPage: 4, shareOnlyUrl: null } });
  await page.goto(`/content/the-rain/v-${id}-x`);
  await page.getByRole('button', { name: 'Share' }).click();
  const sheet = page.getByRole('dialog', { name: 'Share sheet' });
  await expect(sheet).toContainText('The Rain. ');
  const link = /http\S+/.exec((await sheet.locator('p').last().textContent()) ?? '')?.[0] ?? '';
  await sheet.getByRole('button', { name: 'Cancel' }).click();
  await expect(sheet).toHaveCount(0);
  await page.goto(link);
  await expect(page.getByText('It rained.')).toBeVisible();
});
