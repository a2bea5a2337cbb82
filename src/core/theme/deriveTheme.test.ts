import { describe, expect, it } from 'vitest';
import type { ConfigurationRecord, ThemeConfig } from '../../services/records';
import { deriveLook } from './deriveTheme';

const derive = (theme?: ThemeConfig, record: Partial<ConfigurationRecord> = {}) =>
  deriveLook({ _id: 'app', ...(theme && { theme }), ...record }, 'android');

describe('the look derived from a configuration', () => {
  it('is the built-in theme, completed, when the record has none', () => {
    const { themeConfig, colorPallete, configuration, fontFamilyBold } = derive();
    expect(configuration.theme).toBeUndefined();
    expect(colorPallete.backgroundColor).toBe('#000000');
    expect(themeConfig.iconText).toMatchObject({ profile: 'Profile', faqs: 'FAQs' });
    expect(themeConfig.alias.share).toBe('Share');
    expect(fontFamilyBold).toBe('JosefinSansBold');
  });

  it('fills in missing and empty texts and keeps the others', () => {
    const { themeConfig } = derive({ alias: { share: '', trailer: 'Teaser', own: 'Own' }, iconText: { home: 'Start' } });
    expect(themeConfig.alias).toMatchObject({ share: 'Share', trailer: 'Teaser', own: 'Own' });
    expect(themeConfig.iconText).toMatchObject({ home: 'Start', search: 'Search' });
  });

  it('counts a gradient only with five colours', () => {
    const palette = ['#111', '#222', '#333', '#444', '#555', '#666'];
    const five = ['a', 'b', 'c', 'd', 'e'];
    expect(derive({ palette, gradient: five.slice(1) }).gradient).toEqual(Array(5).fill('#555'));
    expect(derive({ palette, bgGradient: [...five, 'f'] }).bgGradient).toEqual(Array(5).fill('#222'));
    expect(derive({ palette, gradient: five }).gradient).toEqual(five);
  });

  it.each<[ThemeConfig['showDownloadButton'], object]>([
    [undefined, { top: true, bottom: true }],
    [false, { top: true, bottom: true }],
    [{ top: false }, { top: false, bottom: true }],
  ])('takes showDownloadButton %o as %o', (given, expected) => {
    expect(derive({ showDownloadButton: given }).themeConfig.showDownloadButton).toEqual(expected);
  });

  it('takes the card variant from the content components alone, and keeps a switched-off side menu', () => {
    const { themeConfig } = derive({ cardType: 5, contentComponents: { videoCard: 2 }, sidebar: false });
    expect(themeConfig).toMatchObject({ cardType: 2, sidebar: false });
  });

  it('falls back to Open Sans for a number outside the table, with the bold face as each platform names it', () => {
    expect(derive({ font: 99 })).toMatchObject({ fontFamily: 'OpenSans', fontFamilyBold: 'OpenSansBold' });
    expect(deriveLook({ _id: 'app', theme: { font: 17 } }, 'ios').fontFamilyBold).toBe('PTSans-Bold');
  });

  it('changes nothing when derived again', () => {
    const once = derive({ font: 3 }, { backgroundImage: 'https://a.b/c.png', logoUrl: 'https://a.b/l.png' });
    const twice = deriveLook(once.configuration, 'android');
    expect(twice).toEqual(once);
    expect(once.configuration.backgroundImage?.match(/q100/g)).toHaveLength(1);
  });

  it('gives 20 seconds between adverts for an interval of 0', () => {
    expect(derive({}, { adMobAdInterval: 0 }).adMobAdInterval).toBe(20);
  });
});
