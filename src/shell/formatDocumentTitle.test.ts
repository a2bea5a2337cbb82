/*
 * Two ways of naming a screen are checked: the browser tab's title, which mostly joins a label and
 * the app's name, and the label that is heard on a screen without a title. Both take their context
 * as plain objects, so nothing is drawn or mocked.
 */
import { describe, expect, it } from 'vitest';
import { formatDocumentTitle, screenLabel } from './formatDocumentTitle';

describe('the title of the browser tab', () => {
  const configuration = { appName: 'Lumen', seoConfig: { home: { title: 'Films and series' } } };
  const themeConfig = { iconText: { privacyPolicy: 'Privacy', contactUs: 'Contact', ThirdPartyIframe: 'Games' } };

  // For 'content-policy' the key becomes `contentPolicy`, is looked up as `privacyPolicy` and
  // gives 'Privacy'. A key without a text leaves the app's name alone, and so does a book whose
  // title isn't known yet.
  it.each([
    ['home', {}, {}, 'Lumen - Films and series'],
    ['pages', { key: 'content-policy' }, {}, 'Privacy - Lumen'],
    ['pages', { key: 'help' }, {}, 'Contact - Lumen'],
    ['pages', { key: 'nothing-known' }, {}, 'Lumen'],
    ['third-party', {}, {}, 'Games'],
    ['content', {}, { title: 'Night Train' }, 'Night Train - Lumen'],
    ['content', {}, {}, 'Lumen'],
    ['book', {}, {}, 'Lumen'],
    ['reels', {}, { title: 'Rain on tin' }, 'Rain on tin - Lumen'],
    ['reels', {}, {}, 'Reels - Lumen'],
    ['my-list', {}, {}, 'My List - Lumen'],
    ['epg', {}, {}, 'Guide - Lumen'],
  ])('%s %j', (name, params, options, title) => {
    expect(formatDocumentTitle(options, { name, params }, { configuration, themeConfig })).toBe(title);
  });
});

it('a channel is heard under its own name, and not as its address writes it', () => {
  const route = { name: 'channel', params: { title: 'brse' } };
  expect([{}, { title: 'Börse' }].map((options) => screenLabel(options, route, {}))).toEqual([undefined, 'Börse']);
});
