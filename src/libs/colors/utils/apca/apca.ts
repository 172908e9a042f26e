import type { Rgb } from '../../types';

// The constants of the published algorithm, version 0.0.98G-4g.
const DISPLAY_EXPONENT = 2.4;
// biome-ignore lint/suspicious/noApproximativeNumericConstant: not meant as a root of two.
const SOFT_BLACK = { threshold: 0.022, exponent: 1.414 };
const DARK_ON_LIGHT = { background: 0.56, text: 0.57 };
const LIGHT_ON_DARK = { background: 0.65, text: 0.62 };
const SCALE = 1.14;
const OFFSET = 0.027;
const SMALLEST_DIFFERENCE = 0.0005;
const SMALLEST_CONTRAST = 0.1;

const linearize = (channel: number) => (channel / 255) ** DISPLAY_EXPONENT;

/** From 0 for black to 1 for white, as a screen shows it. */
export const getScreenLuminance = ([red, green, blue]: Rgb): number =>
  0.2126729 * linearize(red) + 0.7151522 * linearize(green) + 0.072175 * linearize(blue);

// A screen's darkest tones look alike in the light of a room.
const softenBlack = (luminance: number) =>
  luminance > SOFT_BLACK.threshold
    ? luminance
    : luminance + (SOFT_BLACK.threshold - luminance) ** SOFT_BLACK.exponent;

/** From about -108 for white on black to about 106 for black on white. */
export const getLightnessContrast = (textLuminance: number, backgroundLuminance: number) => {
  const text = softenBlack(textLuminance);
  const background = softenBlack(backgroundLuminance);
  if (Math.abs(background - text) < SMALLEST_DIFFERENCE) return 0;

  const isDarkOnLight = background > text;
  const exponents = isDarkOnLight ? DARK_ON_LIGHT : LIGHT_ON_DARK;
  const contrast = (background ** exponents.background - text ** exponents.text) * SCALE;
  if (Math.abs(contrast) < SMALLEST_CONTRAST) return 0;
  return (isDarkOnLight ? contrast - OFFSET : contrast + OFFSET) * 100;
};
