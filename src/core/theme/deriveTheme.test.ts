/*
 * Runs whole configuration records through the derivation and checks the look that comes out:
 * completed texts and defaults, colours in six digits, gradients, fonts, pictures and the advert
 * interval. Most cases go through one helper that fixes the platform to Android; the iOS font name
 * and the second derivation call the function directly.
 */
import { describe, expect, it } from 'vitest';
import type { ConfigurationRecord, ThemeConfig } from '../../services/records';
import { deriveLook } from './deriveTheme';

/**
 * The theme key is left out altogether when none is given, since a record without a theme takes
 * the built-in one, while an empty theme is only filled in.
 */
const derive = (theme?: ThemeConfig, record: Partial<ConfigurationRecord> = {}) =>
  deriveLook({ _id: 'app', ...(theme && { theme }), ...record }, 'android');

describe('the look derived from a configuration', () => {
  it('is the built-in theme, completed, when the record has none', () => {
    const { themeConfig, colorPallete, configuration, fontFamilyBold } = derive();
    // The completed theme is handed out beside the record, not written into it, so the record
    // still shows that the customer has none.
    expect(configuration.theme).toBeUndefined();
    expect(colorPallete.backgroundColor).toBe('#000000');
    expect(themeConfig.iconText).toMatchObject({ profile: 'Profile', faqs: 'FAQs' });
    expect(themeConfig.alias.share).toBe('Share');
    expect(fontFamilyBold).toBe('JosefinSansBold');
  });

  it('has what the app can’t do without, also where a theme names nothing', () => {
    const { themeConfig, interaction, logoUri, fontFamily } = derive(
      {},
      { logoUrl: 'https://a.b/usual.png', insideAppLogo: 'https://a.b/app.png' },
    );
    expect(themeConfig).toMatchObject({
      sidebar: true,
      contributions: false,
      cardType: 0,
      btnConfig: { type: 'linear', direction: 3 },
      bgConfig: { type: 'linear', direction: 0 },
      loginConfiguration: { hideLoginFields: false },
    });
    // The theme is there but names no font, so the default font applies and not the built-in
    // theme's, which is JosefinSans.
    expect([interaction, fontFamily]).toEqual([false, 'OpenSans']);
    // The logo for inside the app wins over the usual one when both are given.
    expect(logoUri).toMatch(/app\.png$/);
  });

  it('fills in missing and empty texts and keeps the others', () => {
    // An empty text counts as missing, and a key that the defaults don't know, such as "own", is
    // kept.
    const { themeConfig } = derive({ alias: { share: '', trailer: 'Teaser', own: 'Own' }, iconText: { home: 'Start' } });
    expect(themeConfig.alias).toMatchObject({ share: 'Share', trailer: 'Teaser', own: 'Own' });
    expect(themeConfig.iconText).toMatchObject({ home: 'Start', search: 'Search' });
  });

  it('counts a gradient only with five colours', () => {
    const palette = ['#111111', '#222222', '#333333', '#444444', '#555555', '#666666'];
    const five = ['#a00000', '#b00000', '#c00000', '#d00000', '#e00000'];
    // Four colours are one too few, so the button colour, fifth in the palette, fills all five
    // places.
    expect(derive({ palette, gradient: five.slice(1) }).gradient).toEqual(Array(5).fill('#555555'));
    // Six are too many as well; here the background colour, second in the palette, steps in.
    expect(derive({ palette, bgGradient: [...five, '#f00000'] }).bgGradient).toEqual(Array(5).fill('#222222'));
    expect(derive({ palette, gradient: five }).gradient).toEqual(five);
  });

  // The app appends two digits of opacity to most of them, and asks what can be read on the others.
  it('has every colour in six digits, however the customer writes it', () => {
    const palette = ['rgb(255, 0, 0)', '#fff', 'rgba(0, 0, 0, 0.8)', 'hsl(240, 100%, 50%)', '#00ff0080', 'NavajoWhite'];
    const { colorPallete, gradient, bgGradient, themeConfig } = derive({
      palette,
      gradient: ['red', '#0f0', 'transparent', '#0000ffff', 'Black'],
      bgGradient: ['red', 'red', 'red', 'red', 'reddish'],
      bottomPanelColor: 'rgba(0, 0, 0, 0.8)',
      backgroundColor: 'rgb(1 2 3)',
      playlistConfiguration: { titleTextColor: '#abc' },
    });
    // Transparent colours are mixed with the palette's white ground. Black at 0.8 leaves 0.2 × 255
    // = 51, which is 33 in hex; green at 80 of ff leaves red and blue at 7f.
    expect(Object.values(colorPallete)).toEqual(['#ff0000', '#ffffff', '#333333', '#0000ff', '#7fff7f', '#ffdead']);
    expect(gradient).toEqual(['#ff0000', '#00ff00', '#ffffff', '#0000ff', '#000000']);
    // One word that is no colour drops the whole gradient, not just its own place.
    expect(bgGradient).toEqual(Array(5).fill('#ffffff'));
    expect(themeConfig).toMatchObject({
      bottomPanelColor: '#333333',
      backgroundColor: '#010203',
      playlistConfiguration: { titleTextColor: '#aabbcc' },
    });
  });

  it('writes what has no colour of its own so that it can be read on the customer’s ground', () => {
    // "whitish" is no colour and the icon colour is missing, so both are chosen to be readable on
    // white.
    expect(derive({ palette: ['#9c0a00', 'white', 'whitish'] }).colorPallete).toMatchObject({ textColor: '#000000', iconColor: '#000000' });
  });

  // Only an object can switch a button off; a plain false is no object, so both defaults stay.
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
    // 17 is the last index in the font table. iOS joins the bold name with a hyphen, the other
    // platforms without.
    expect(deriveLook({ _id: 'app', theme: { font: 17 } }, 'ios').fontFamilyBold).toBe('PTSans-Bold');
  });

  it('changes nothing when derived again', () => {
    const once = derive({ font: 3 }, { backgroundImage: 'https://a.b/c.png', logoUrl: 'https://a.b/l.png' });
    // Feeds the derived record back in. An address that already has the image service's prefix is
    // left alone, so the prefix appears once.
    const twice = deriveLook(once.configuration, 'android');
    expect(twice).toEqual(once);
    expect(once.configuration.backgroundImage?.match(/q100/g)).toHaveLength(1);
  });

  it('gives 20 seconds between adverts for an interval of 0', () => {
    // 0 is falsy and takes the default just as a missing interval does.
    expect(derive({}, { adMobAdInterval: 0 }).adMobAdInterval).toBe(20);
  });
});
