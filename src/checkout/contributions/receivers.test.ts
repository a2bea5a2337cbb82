/*
 * Opens the contribution screens against prepared answers and reads what they show: the list on a
 * phone and a desktop, an empty or failing list, the history with its invoice, and a receiver who
 * is paid elsewhere. Each test starts with an empty query cache and a signed-in viewer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { frame } from '../../../tests/unit/frame';
import { openScreen } from '../../../tests/unit/screen';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { queryClient } from '../../core/data/client';
import { documents } from '../../platform/documents';
import ContributionPaymentScreen from './ContributionPaymentScreen';
import ContributionScreen from './ContributionScreen';
import ContributionTransactionsScreen from './ContributionTransactionsScreen';

const shelter = {
  _id: 'shelter',
  name: 'River Shelter',
  gateway: 'Razorpay',
  city: 'Pune',
  address: 'Harbour Road',
  showTimings: '9 to 5',
};
/**
 * Has no city, address or timings, so that its poster shows which facts are left out and which get
 * a default.
 */
const library = { _id: 'library', name: 'Library', gateway: 'Stripe', logoUrl: 'x.png' };

beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // The cache outlives a test. A list left in it would be shown in place of the next test's
  // answers.
  queryClient.clear();
  wear({}, { displayAppName: 'Harbour TV' });
  await beViewer('asha');
});

/**
 * `width` is that of the window and picks the phone or the desktop; `room` is what the page
 * measures for itself.
 */
async function openList(width: number, room = width) {
  const page = openScreen(ContributionScreen, {}, width);
  await vi.waitFor(() => expect(queryClient.getQueryData(['receivers'])).toBeDefined());
  // No layout happens here by itself, so it is reported by hand. Without it the width stays 0 and
  // the cards never appear.
  for (const { onLayout } of page.views('View')) onLayout?.({ nativeEvent: { layout: { width: room } } });
  await vi.waitFor(() => expect(page.words()).toContain('Library'));
  return page;
}

it('receivers are listed on a phone, and share the width of a desktop; each leads to its page', async () => {
  await answerWith({ 'GET temple': [shelter, library] });
  const phone = await openList(390);
  expect(phone.lines().slice(1)).toEqual(['River Shelter', 'Library']);
  phone.press('Library');
  expect(phone.went).toEqual([['push', 'contribution-payment', { id: 'library' }]]);

  // The same answers as on the phone, now with facts and a button. The library has lost its city
  // and address, but says 'Not Available' for its timings.
  const desktop = await openList(1280);
  expect(desktop.lines().slice(1).join(' ')).toBe('River Shelter Pune 9 to 5 Harbour Road Show More Library Not Available Show More');
  // The first height above 200 is the side of a poster; the lower parts, such as the edge of 64 on
  // its foot, are passed over. In 320 one column fits, in 700 two share the width, and in 1900 the
  // limit of 600 holds.
  const widthIn = async (room: number) =>
    (await openList(1280, room))
      .views('View')
      .flatMap(({ style }) => [style].flat(9).flatMap((each) => each?.height ?? []))
      .find((height) => height > 200);
  // Side by side as far as they can be read, and never without end.
  expect([await widthIn(320), await widthIn(700), await widthIn(1900)]).toEqual([280, 320, 600]);
});

it('where nobody takes contributions, that is said', async () => {
  // Kept in a variable, because the answer is changed while the page is open.
  const answers: Record<string, unknown> = { 'GET temple': 400 };
  await answerWith(answers);
  const page = openScreen(ContributionScreen, {}, 390);
  // While loading without a width, there is nothing but the title.
  expect(page.lines()).toHaveLength(1);
  await vi.waitFor(() => expect(page.lines().slice(1)).toEqual(['No contribution found', 'Try again']));
  // The second try succeeds with an empty list, so the button changes from another try to the way
  // home.
  answers['GET temple'] = [];
  page.press('Try again');
  await vi.waitFor(() => expect(page.lines().slice(1)).toEqual(['No contribution found', 'Go to Home']));
});

it('what was given is listed with its papers, and leads back to those who take it', async () => {
  // `more` comes last and overrides, so each order names only what sets it apart.
  const order = (_id: string, more: object) => ({
    _id,
    hrId: `T-${_id}`,
    type: 'templeDonation',
    status: 'payment_verified',
    currency: 'GBP',
    createdAt: '2030-03-01T10:00:00.000Z',
    orderDetails: { contributionContent: shelter, amount: '5.50' },
    ...more,
  });
  const data = [order('1', {}), order('2', { status: 'failed' }), order('3', { type: 'other' })];
  // The count of 12 is larger than the three orders sent, which proves that the heading shows the
  // total and not the number of loaded entries.
  const sent = await answerWith({
    'GET temple/orders/user': () => Response.json({ status: { code: 200 }, count: 12, data }),
    'GET temple/orders/invoice/1': 'https://back.end/T-1.pdf',
  });
  const page = openScreen(ContributionTransactionsScreen, {}, 390);
  await vi.waitFor(() =>
    expect(page.lines().slice(1)).toEqual([
      'All (12)',
      'River Shelter',
      'Transaction Successful',
      'River Shelter',
      'Transaction Failed',
      'This temple is no longer available as it has been removed by Harbour TV',
    ]),
  );
  page.press('Details of T-1');
  // The amount keeps its last zero, since it is the text from the details and not a number.
  expect(page.lines().slice(8).join(' ')).toBe(
    'From Transaction Id T-1 Type Donation Donated At 1 Mar 30, 11:00 am Amount £ 5.50 Download Invoice',
  );
  const show = vi.spyOn(documents, 'open').mockResolvedValue(true);
  page.press('Download Invoice');
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith('https://back.end/T-1.pdf', 'T-1.pdf'));
  // An entry is pressed by its title and label, joined without a space.
  page.press('River ShelterTransaction Successful');
  // Pages are counted from 0, and the first request must ask for that one.
  expect([page.went, sent[0]!.query.currentPage]).toEqual([[['push', 'contribution']], '0']);
});

it('a receiver who takes no payment here has a page that tells where', async () => {
  // The gateway 'PaymentTemplate' makes the payment screen show the page from the back end under
  // the receiver's name.
  await answerWith({
    'GET temple/hall': { _id: 'hall', name: 'Village Hall', gateway: 'PaymentTemplate' },
    'GET temple/page': [{ content: '<p>Come by</p>' }],
  });
  const page = openScreen(ContributionPaymentScreen, { id: 'hall' }, 390);
  await vi.waitFor(() => expect(frame.page).toMatchObject({ title: 'Village Hall', html: expect.stringContaining('<p>Come by</p>') }));
  // Going back is the sole button, so nothing can be paid from here.
  expect(page.buttons()).toEqual(['Go back']);
});
