/** How a section of the theme sets its titles. Other words than these mean the usual look. */
interface TextSettings {
  fontSize?: 'small' | 'large' | (string & {});
  textTransform?: 'uppercase' | 'capitalize' | (string & {});
}

const USUAL = { web: 24, default: 18 };
const SIZES = new Map<string, typeof USUAL>(Object.entries({ small: { web: 20, default: 16 }, large: { web: 28, default: 20 } }));

export const TextUtility = {
  /** Two sizes, for `select` of `PlatformUtility`: a narrow web window takes the default one. */
  getFontSize: (settings?: TextSettings) => SIZES.get(settings?.fontSize ?? '') ?? USUAL,

  getFontTransform(settings?: TextSettings): 'uppercase' | 'capitalize' | 'none' {
    switch (settings?.textTransform) {
      case 'uppercase':
        return 'uppercase';
      case 'capitalize':
        return 'capitalize';
      default:
        return 'none';
    }
  },
};
