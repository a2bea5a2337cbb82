type Channels = [red: number, green: number, blue: number];

/** Red, green and blue of a colour, each from 0 to 255; nothing for a name, or for one that lets its ground through. */
function channelsOf(colour: unknown): Channels | undefined {
  const digits = /^#?([0-9a-f]+)$/i.exec(String(colour))?.[1] ?? '';
  const pairs = { 3: 1, 6: 2 }[digits.length];
  if (!pairs) return undefined;
  const read = (index: number) => Number.parseInt(digits.slice(index * pairs, (index + 1) * pairs).padStart(2, digits[index]), 16);
  return [read(0), read(1), read(2)];
}

/** The colour with an opacity of 0 to 1 behind it. A missing or zero opacity counts as 1. */
export function addAlpha(colour: string, opacity?: number): string {
  const share = Math.min(Math.max(opacity || 1, 0), 1);
  return (
    colour +
    Math.round(share * 255)
      .toString(16)
      .toUpperCase()
      .padStart(2, '0')
  );
}

/** "#ababab" with 0.5 as "rgba(171,171,171,0.5)". Throws on anything but a hex colour of 3 or 6 digits. */
export function hexToRgba(hex: string, alpha: number): string {
  const channels = /^#(.{3}){1,2}$/.test(hex) && channelsOf(hex);
  if (!channels) throw new Error('Bad Hex');
  return `rgba(${channels.join(',')},${alpha})`;
}

/** The colour with its own hue and saturation and another lightness, in per cent. A colour's name stays as it is. */
export function hexToHsl(colour: string, lightness: number): string {
  const channels = channelsOf(colour);
  if (!channels) return colour;
  const [red, green, blue] = channels.map((channel) => channel / 255) as Channels;
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const range = max - min;
  if (!range) return `hsl(0, 0%, ${lightness}%)`;

  const saturation = range / (max + min > 1 ? 2 - max - min : max + min);
  let sixths = (red - green) / range + 4;
  if (red === max) sixths = (green - blue) / range + (green < blue ? 6 : 0);
  else if (green === max) sixths = (blue - red) / range + 2;
  return `hsl(${Math.round(sixths * 60)}, ${Math.round(saturation * 100)}%, ${lightness}%)`;
}

/** Black for light grounds, white for dark ones: the colour of a shadow that shows on this ground. */
export function BgColorTool(colour: string): '#000000' | '#ffffff' {
  const channels = channelsOf(colour.slice(0, 7)) ?? [0, 0, 0];
  const lightness = Math.round(((Math.max(...channels) + Math.min(...channels)) / 255) * 50) / 100;
  return lightness >= 0.5 ? '#000000' : '#ffffff';
}

const toHex = (channels: number[]) => `#${channels.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;

/** A share of the way from one colour to another. */
const mix = (from: Channels, to: Channels, share: number) =>
  from.map((channel, index) => Math.round(channel + (to[index]! - channel) * share)) as Channels;

/** What is seen of a colour that lies on this ground with an opacity of 0 to 1: what stands on it asks for a whole one. */
export function blend(ground: string, colour: string, opacity: number): string {
  const [groundChannels, colourChannels] = [channelsOf(ground), channelsOf(colour)];
  return groundChannels && colourChannels ? toHex(mix(groundChannels, colourChannels, opacity)) : colour;
}

function luminance(channels: Channels) {
  const [red, green, blue] = channels
    .map((channel) => channel / 255)
    .map((share) => (share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4)) as Channels;
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

const contrast = (one: number, other: number) => (Math.max(one, other) + 0.05) / (Math.min(one, other) + 0.05);

/** Below this, glyphs and large text are guessed rather than read. Small text needs more. */
const LEAST_CONTRAST = 3;
export const SMALL_TEXT_CONTRAST = 4.5;
/** Below this, nothing is seen at all. For places where a customer's own choice of colours otherwise holds. */
export const VISIBLE_CONTRAST = 2;

/**
 * The theme's colour for text on this ground, or black or white where it would drown in it: a palette is
 * chosen for the app's background, and some looks stand on another of its colours.
 */
export function readableOn(ground: unknown, colour: string, leastContrast = LEAST_CONTRAST): string {
  const [groundChannels, colourChannels] = [channelsOf(ground), channelsOf(colour)];
  if (!groundChannels || !colourChannels) return colour;
  const light = luminance(groundChannels);
  if (contrast(light, luminance(colourChannels)) >= leastContrast) return colour;
  return contrast(light, 1) > contrast(light, 0) ? '#ffffff' : '#000000';
}

/** A theme's colour for what stands out in a text, or a tint of it where it would drown: black or white would not stand out. */
export function accentOn(ground: unknown, colour: string): string {
  const readable = readableOn(ground, colour, SMALL_TEXT_CONTRAST);
  return readable === colour ? colour : hexToHsl(colour, readable === '#ffffff' ? 65 : 32);
}

/** Quiet words often stand on a card, which is a little nearer to them than the ground. */
const QUIET_CONTRAST = 5.5;

/**
 * The colour for words that step back behind others: mixed with their ground, at most by 40 per cent, and never so far that
 * small text is hard to read. Half-transparent words would not know where to stop.
 */
export function quietOn(ground: unknown, colour: string): string {
  const [groundChannels, colourChannels] = [channelsOf(ground), channelsOf(colour)];
  if (!groundChannels || !colourChannels) return colour;
  for (let share = 40; share > 0; share -= 5) {
    const mixed = mix(colourChannels, groundChannels, share / 100);
    if (contrast(luminance(groundChannels), luminance(mixed)) >= QUIET_CONTRAST) return toHex(mixed);
  }
  // Black words among a customer's white ones would be the loudest of all.
  return readableOn(ground, colour);
}

/** A surface that stands out from its ground: a dark colour is lightened by `amount` in each channel, a light one darkened. */
export function getContrastingColor(colour: string, amount = 40): string {
  const [red, green, blue] = channelsOf(colour) ?? [0, 0, 0];
  const isDark = (299 * red + 587 * green + 114 * blue) / 1000 < 128;
  const moved = [red, green, blue].map((channel) => Math.min(Math.max(channel + (isDark ? amount : -amount), 0), 255));
  return toHex(moved);
}
