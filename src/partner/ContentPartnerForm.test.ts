/*
 * Walks one applicant through the whole form as a single long story, from an empty first step to
 * the reset after sending. Each part builds on the state the one before it left, so the steps
 * can't be reordered or run alone. The back end is a table of answers that the test changes on the
 * way, to turn a refusal into a success. The file picker and the upload are spied on, so no real
 * file is needed.
 */
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { beViewer } from '../../tests/unit/viewer';
import { wear } from '../../tests/unit/wear';
import { filePicker } from '../platform/filePicker';
import { FileUploadUtility } from '../core/utilities/FileUploadUtility';
import { AGREEMENTS } from './partnerForm';
import ContentPartnerForm from './ContentPartnerForm';

beforeEach(async () => {
  // The refusals below are intended, so their logging is kept out of the test's output.
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  wear();
  // As the page names it.
  window.__CONFIG__ = { _id: 'app', orgId: 'o1' };
  await beViewer('asha');
});

const SEND = 'POST users/org/o1/users/content-partner';
const CODE = 'POST users/otp-verification/send-otp';
const VERIFY = 'POST users/otp-verification/verify-otp';
/** A busy machine takes its time. */
const soon = (check: () => void) => vi.waitFor(check, 5000);

/**
 * These names are the form's own keys, so the same object supplies what is typed and what the sent
 * body is compared with.
 */
const noor = {
  name: 'Noor',
  channelName: 'Harbour Films',
  channelUserName: 'harbour',
  email: 'noor@films.example',
  phone: '9812345678',
  panNumber: 'ABCDE1234F',
  address: 'Harbour Road',
  legalName: 'Noor Ray',
  contentTypes: 'Films',
  contentAmount: 'videos:20',
  contentLanguage: 'Hindi',
};

it('a partner is asked step by step, proves both addresses, and is sent on their way once', async () => {
  // Starts with every request failing; entries are replaced later, and the next request sees the
  // change.
  const answers: Record<string, unknown> = {
    [CODE]: 500,
    [VERIFY]: { verified: false },
    // The HTTP status is 400 although the body speaks of 200, and the reason lies under data. The
    // form must still treat it as refused and find the text.
    [SEND]: () => Response.json({ status: { code: 200 }, data: { message: 'Not this channel' } }, { status: 400 }),
  };
  const sent = await answerWith(answers);
  const closeModal = vi.fn();
  const page = openScreen(() => createElement(ContentPartnerForm, { closeModal }), {}, 390);
  const step = () => page.lines().find((line) => line.startsWith('Section'));
  const faults = () => page.lines().filter((line) => line.startsWith('*'));
  page.press('Next');
  // Six faults show, and the step has not moved.
  expect([step(), faults().length]).toEqual(['Section 1', 6]);
  page.type('Name', 'Noor');
  expect(faults()).not.toContain('*Name can not be empty');
  page.type('Channel Name', noor.channelName);
  page.type('Channel Username', noor.channelUserName);

  const pick = vi.spyOn(filePicker, 'pick');
  const upload = vi.spyOn(FileUploadUtility, 'uploadFile');
  const logoButton = () => page.buttons().find((name) => name.endsWith('channel logo'));
  const pickLogo = async (type: string, says: string, address?: string) => {
    pick.mockResolvedValue({ name: 'logo', type, uri: 'data:,x' } as never);
    upload.mockResolvedValue(address as never);
    page.press(logoButton()!);
    // During an upload the button reads "Uploading…", so finding it again means the upload has
    // ended.
    await soon(() => expect([page.lines().includes(says), Boolean(logoButton())]).toEqual([true, true]));
  };
  await pickLogo('image/gif', 'Please upload a valid image (PNG/JPEG/JPG).');
  await pickLogo('image/png', 'The logo could not be uploaded. Try again.');
  await pickLogo('image/png', 'Replace channel logo', 'https://cdn/logo.png');
  // Three files were picked, but the GIF was turned down before any upload.
  expect(upload).toHaveBeenCalledTimes(2);
  expect(page.views('img')).toMatchObject([{ src: 'https://cdn/logo.png' }]);

  page.type('Email Address', noor.email);
  // Typed with a country code and spaces; the request further down carries 9812345678.
  page.type('Phone Number', '+91 98123 45678');
  page.press('Next');
  expect(faults()).toEqual(['*Please verify your email', '*Please verify your phone']);
  const sendable = () => page.buttons().filter((name) => name === 'Verify').length;
  // Only buttons that can be pressed are counted: both addresses are ready to send, and after
  // submitting, the email's button is disabled while its request runs.
  expect(sendable()).toBe(2);
  page.submit();
  expect(sendable()).toBe(1);
  await soon(() => expect(page.lines()).toContain('Unable to verify your email please try Again later'));
  answers[CODE] = { token: 't' };
  page.submit();
  await soon(() => page.field('EMAIL OTP'));
  // A new code makes the old one useless.
  page.type('EMAIL OTP', '1');
  page.press('Resend OTP');
  await soon(() => expect(page.field('EMAIL OTP').value).toBe(''));
  page.type('EMAIL OTP', '1111');
  page.press('Submit OTP');
  await soon(() => expect(page.lines()).toContain('Invalid OTP.'));
  answers[VERIFY] = { verified: true };
  page.press('Submit OTP');
  await soon(() => expect(() => page.field('EMAIL OTP')).toThrow());
  // Looks for the label of the check mark, which is drawn only in the proved state.
  const isProved = (kind: string) => page.views('Text').some(({ accessibilityLabel }) => accessibilityLabel === `${kind} is verified`);
  const provePhone = async () => {
    page.press('Verify');
    await soon(() => page.field('PHONE OTP'));
    page.type('PHONE OTP', '2222');
    page.press('Submit OTP');
    await soon(() => expect(isProved('phone')).toBe(true));
  };
  await provePhone();
  expect(isProved('email')).toBe(true);
  // Three requests for an email code: the one that failed, the one that worked and the resend.
  // Then the same code is checked twice, refused and accepted, and the phone needs one request of
  // each kind. Requests without a body drop out.
  expect(sent.flatMap(({ body }) => body ?? [])).toEqual([
    { email: noor.email },
    { email: noor.email },
    { email: noor.email },
    { token: 't', otp: '1111' },
    { token: 't', otp: '1111' },
    { phone: noor.phone },
    { token: 't', otp: '2222' },
  ]);

  // Another number is another's.
  page.press('Change phone');
  page.press('Next');
  // Choosing to change the number is enough to lose its proof, while the email keeps its own.
  expect(faults()).toEqual(['*Please verify your phone']);
  await provePhone();
  page.press('Next');
  expect(step()).toBe('Section 2');
  page.press('Previous');
  expect(step()).toBe('Section 1');
  page.press('Next');
  page.type('Legal Company/Individual Name', noor.legalName);
  page.type('Company/Individual Address', noor.address);
  page.type('PAN Number', noor.panNumber);
  page.press('Next');
  page.type('Type of Content (Movies, TV Shows etc)', noor.contentTypes);
  page.type('Amount of Content (EX: videos:20, audios:10)', noor.contentAmount);
  page.type('Content Language (Hindi, English, Bengali etc)', noor.contentLanguage);
  page.press('Next');
  // The first line is the title. Steps already passed show a tick, and the current one shows its
  // number.
  expect(page.lines().slice(1, 9)).toEqual(['✓', 'First Step', '✓', 'Second Step', '✓', 'Third Step', '4', 'Fourth Step']);
  page.press('Submit');
  expect(faults()).toEqual(['*Please accept all above conditions']);
  for (const agreement of Object.values(AGREEMENTS)) page.press(agreement);
  expect(page.part(AGREEMENTS.termsAgreed)['aria-checked']).toBe(true);
  page.type('Is there any other information you would like to share with us', 'Two films a month');

  page.press('Submit');
  expect(page.lines()).toContain('Please wait...');
  await soon(() => expect(page.told).toEqual(['Not this channel']));
  // The reason stands in the form as well as in the toast, and the form stays open so that it can
  // be sent again.
  expect([page.lines().includes('Not this channel'), closeModal.mock.calls.length]).toEqual([true, 0]);
  answers[SEND] = {};
  page.press('Submit');
  await soon(() => expect(closeModal).toHaveBeenCalledOnce());
  expect(page.told.at(-1)).toBe('content partner form submitted Successfully !!');
  // The text box's content and the logo's address travel with the typed fields; other keys in the
  // body are allowed.
  expect(sent.at(-1)!.body).toMatchObject({
    ...noor,
    otherInformation: 'Two films a month',
    logo: 'https://cdn/logo.png',
    termsAgreed: true,
  });
  // Whoever opens it next begins anew.
  expect(step()).toBe('Section 1');
  // The mocked closeModal leaves the form on screen, which lets the test see that the draft and
  // both proofs were cleared.
  expect(page.field('Name').value).toBe('');
  expect([isProved('email'), isProved('phone')]).toEqual([false, false]);
});
