import type { ConfigurationRecord } from '../src/services/records';
import { escapeHtml } from './escapeHtml';

const DIRECTIONS = ['to bottom right', 'to bottom left', 'to right', 'to bottom'];
const DEFAULT_GROUND = '#000000';

/** A colour as a customer may write it. Anything else could end the style that it stands in. */
export const isColour = (text: unknown): text is string =>
  typeof text === 'string' && /^(#[0-9a-f]{3,8}|[a-z]+|(rgb|hsl)a?\([\d\s,.%/]+\))$/i.test(text);

function background({ theme }: Partial<ConfigurationRecord>): string {
  const base = isColour(theme?.palette?.[1]) ? theme.palette[1] : DEFAULT_GROUND;
  const given = theme?.bgGradient;
  const colours = given?.length === 5 && given.every(isColour) ? given : Array<string>(5).fill(base);
  // The app itself paints a theme without a kind as a linear one.
  const { type = 'linear', direction = 0 } = theme?.bgConfig ?? {};
  return type === 'linear'
    ? `linear-gradient(${DIRECTIONS[direction] ?? DIRECTIONS[0]}, ${colours.map((colour, index) => `${colour} ${index * 25}%`).join(', ')})`
    : `radial-gradient(circle, ${colours.join(', ')})`;
}

export const logoOf = ({ insideAppLogo, logoUrl }: Partial<ConfigurationRecord>) => insideAppLogo || logoUrl;

/** What shows before any script has run: the customer's logo on the customer's ground. Empty without a logo. */
export function getSplashScreen(configuration: Partial<ConfigurationRecord>): string {
  const logo = logoOf(configuration);
  if (!logo) return '';
  const style = `background: ${background(configuration)}`;
  return `<div id="app-loader" style="${escapeHtml(style)}"><img src="${escapeHtml(logo)}" alt="Application Logo"></div>`;
}
