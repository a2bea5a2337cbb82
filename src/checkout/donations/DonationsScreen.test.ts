/*
 * Opens the donation page and the live stream's donation sheet against scripted back-end answers,
 * and follows what a viewer presses and types up to the bill handed to payment. One test goes
 * through set amounts, a typed amount and reels, one renders the sheet straight under a payment
 * context, and the last takes the cases in which nothing can be given. They share the film record
 * and the query client's cache, which is emptied before a test and once more within the last one.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { queryClient } from '../../core/data/client';
import { PaymentContext } from '../../core/providers/PaymentContext';
import DonationScreen from './DonationScreen';
import DonationsScreen from './DonationsScreen';

/**
 * The amounts are out of order here while the buttons are expected as 100, 250, 500, so the sheet
 * has to sort them; the smallest is the one chosen at first.
 */
const film = {
  _id: 'film',
  title: 'Night Ferry',
  locationCurrency: 'USD',
  donation: [500, 100, 250].map((amount) => ({ _id: `${amount}`, amount })),
};

// Viewer and gateways set here are defaults: a test replaces them by calling beViewer or wear
// again.
beforeEach(async () => {
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  wear({}, { gatewayName: 'Razorpay', internationalGatewayName: 'Razorpay' });
  await beViewer('asha');
});

afterEach(() => void vi.useRealTimers());

const FILM = 'POST zemblo/drives/videos/film';
/**
 * It waits for the word Donate, so a page that fails to load has to be opened with openScreen
 * itself.
 */
const open = async (params: object, width = 390) => {
  const page = openScreen(DonationsScreen, params, width);
  await vi.waitFor(() => expect(page.words()).toContain('Donate'));
  return page;
};

it('one of the amounts or any other is given, and whoever gave is back where they were', async () => {
  const sent = await answerWith({
    [FILM]: { content: film },
    'GET drives//film': { ...film, donation: [{ amount: 7 }] },
    'GET drives//other': { ...film, donation: [{ amount: 8 }] },
  });
  const page = await open({ contentId: 'film' });
  // Read by position: the chosen amount is the fourth line, and any text added above it moves this
  // index.
  const shown = () => page.lines()[3];
  const chosen = () => page.buttons().filter((name) => page.part(name)['aria-pressed']);
  expect(page.buttons()).toEqual(['Go back', '$ 100', '$ 250', '$ 500', 'Custom', 'Donate']);
  expect([shown(), chosen()]).toEqual(['$ 100', ['$ 100']]);
  // No keyboard opens over the amounts before somebody wants another one.
  expect(page.views('TextInput')).toEqual([]);
  page.press('$ 250');
  expect([shown(), chosen()]).toEqual(['$ 250', ['$ 250']]);
  page.press('Donate');
  expect(page.bill()).toMatchObject({ contentId: 'film', amount: 250, isDonation: true });
  page.endPaying();
  expect(page.went).toEqual([['goBack']]);

  // Custom alone is no amount, so Donate goes away until a valid one is typed: 0.5 stays in the
  // box but is below the minimum of 1.
  page.press('Custom');
  expect([chosen(), page.buttons().includes('Donate')]).toEqual([['Custom'], false]);
  page.type('Donation amount', '0.5');
  expect([page.lines()[4], page.buttons().includes('Donate')]).toEqual(['Minimum donation amount is $1.', false]);
  page.type('Donation amount', '12.5');
  page.submit();
  // A typed amount goes out as the text '12.5', where the set one above went out as the number
  // 250.
  expect(page.bill()).toMatchObject({ amount: '12.5' });
  page.press('$ 500');
  // Choosing a set amount in between drops what was typed, so the box opens empty.
  page.press('Custom');
  expect(page.field('Donation amount').value).toBe('');

  // A reel's own amounts stand in its record.
  const reel = await open({ contentId: 'film', isReel: true });
  expect(reel.buttons()).toContain('$ 7');
  const next = await open({ contentId: 'other', isReel: true });
  expect(next.buttons()).toContain('$ 8');
  // One request for each opening: the reels ask for their own records and not for the film's page.
  expect(sent.map(({ name }) => name)).toEqual([FILM, 'GET drives//film', 'GET drives//other']);
});

it('the sheet of a live stream takes what is typed, and tells whoever opened it when all is over', async () => {
  await answerWith({ [FILM]: { content: film } });
  const [callback, openPaymentModal, closePaymentModal] = [vi.fn(), vi.fn(), vi.fn()];
  const params = { visible: true, isDonationScreen: true, contentId: 'film', isLiveScreen: true };
  const value = { visible: true, params, callback, openPaymentModal, closePaymentModal };
  // DonationScreen gets no props here, so the title and the callbacks can come from the context
  // alone.
  const page = openScreen(() => createElement(PaymentContext, { value }, createElement(DonationScreen)));
  await vi.waitFor(() => expect(page.buttons()).toEqual(['$ 100', '$ 250', '$ 500', 'Donate', 'Cancel']));
  page.type('Donation amount', '9');
  page.press('Donate');
  expect(openPaymentModal).toHaveBeenCalledWith({ contentId: 'film', amount: '9', isDonation: true }, callback);
  page.press('Cancel');
  // Once in all, so Donate had not closed the sheet by itself.
  expect(closePaymentModal).toHaveBeenCalledOnce();
});

it('a guest signs in first, and nobody gives to what there is not', async () => {
  // Changed in place further down: a bare number makes the request fail, and an empty object is an
  // answer without a film.
  const answers: Record<string, unknown> = { [FILM]: { content: film } };
  await answerWith(answers);
  await beViewer();
  const guest = await open({ contentId: 'film' });
  guest.press('Donate');
  await vi.waitFor(() => expect(guest.went).toEqual([['navigate', 'login']]));
  expect(guest.bill().visible).toBe(false);

  wear();
  const closed = openScreen(DonationsScreen, { contentId: 'film' });
  await vi.waitFor(() => expect(closed.lines()).toContain('Not a working payment gateway!'));
  expect(openScreen(DonationsScreen, {}).went).toEqual([['reset', { index: 0, routes: [{ name: 'home' }] }]]);
  // The film has been loaded above, and from the cache it would hide the failure set next.
  queryClient.clear();
  answers[FILM] = 500;
  // Time stops before the page opens, so the wait until it gives up passes inside later(20000).
  stopTime();
  const page = openScreen(DonationsScreen, { contentId: 'film' });
  expect(page.lines()).toEqual([]);
  await later(20000);
  expect(page.lines()).toEqual(['Donations could not be opened.', 'Try again']);
  answers[FILM] = {};
  page.press('Try again');
  await later(1000);
  expect(page.lines()).toContain('Page Not Found');
});
