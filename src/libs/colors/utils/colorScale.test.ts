/*
 * Pins the colour utilities to exact results. The cases build up from scales and one-percent
 * tones, over the choice of a shade or tint and of white or black, to the pick of a scale step,
 * which falls back on those earlier parts. Colours are compared as text, so the case of the
 * letters counts.
 */
import { describe, expect, test } from 'vitest';
import type { ColorSteps } from '../types';
import { getColorScale } from './getColorScale';
import { getContrastingColorStep } from './getContrastingColorStep';
import { getColorShades, getContrastingShade } from './getContrastingShade';
import { getColorTints, getContrastingTint } from './getContrastingTint';
import { getWhiteOrBlackContrastingColor } from './getWhiteOrBlackContrastingColor';

describe('a scale', () => {
  // Twelve shades from 0.99 down to 0.2 lie about 0.072 apart. The ninth, at about 0.415, is
  // closest to this colour's lightness of about 0.424 and gives way to it. The given spelling is
  // kept, capitals included.
  test.each(['#0095D8', '#0095d8'])('holds the text %s itself in place of the closest', (color) => {
    expect(getColorScale(color, 12, 0.2, 0.99)).toEqual([
      ...['#fafdff', '#d5f2ff', '#b1e7ff', '#8cdbff', '#67d0ff', '#43c5ff', '#1eb9ff', '#00abf9'],
      ...[color, '#0079af', '#00608b', '#004666'],
    ]);
  });

  test('goes from white to black by default', () => {
    expect(getColorScale('#808080', 3)).toEqual(['#ffffff', '#808080', '#000000']);
    // A colour name is no hexadecimal text, so there is no scale at all.
    expect(getColorScale('grey')).toBeUndefined();
  });
});

describe('tones', () => {
  // Lightness is cut to whole percents and both ends count: 42 down to 8 gives 35 shades, 42 up to
  // 100 gives 59 tints. For #4a4a4a the walk starts at 0.29 * 100, which is 28.999999999999996 in
  // floating point, so it stops just under 9 and yields 21 shades.
  test.each([
    ['#0095D8', 35, 59],
    ['#ffffff', 93, 1],
    ['#4a4a4a', 21, 72],
    ['#000000', 0, 101],
  ])('%s has %d shades and %d tints', (color, shades, tints) => {
    expect(getColorShades(color)).toHaveLength(shades);
    expect(getColorTints(color)).toHaveLength(tints);
    expect(getColorTints(color).at(-1)?.color).toBe('#ffffff');
  });

  test('end on the last for a high contrast, before the first readable one for a low one', () => {
    const shades = getColorShades('#ffffff');
    const firstReadable = shades.findIndex(({ levelLc }) => levelLc === 'aa');
    expect(getContrastingShade('#ffffff', true, 90)).toEqual(shades.at(-1));
    expect(getContrastingShade('#ffffff', false, 90)).toEqual(shades[firstReadable - 1]);
    expect(getContrastingTint('#173074', true, 90)?.color).toBe('#ffffff');
    expect(getContrastingTint('#173074', false, 90)?.levelLc).toBe('aa-large');
    // Black starts at 0 percent, below the darkest shade of 8, so the list to choose from is
    // empty.
    expect(getContrastingShade('#000000', true, 90)).toBeUndefined();
  });
});

test('white is the text wherever it can be read', () => {
  expect(getWhiteOrBlackContrastingColor('#0095D8').color).toBe('#ffffff');
  expect(getWhiteOrBlackContrastingColor('#000000').color).toBe('#ffffff');
  expect(getWhiteOrBlackContrastingColor('#ffffff')).toMatchObject({
    color: '#000000',
    levelLc: 'aaa-plus',
  });
});

describe('the step for a text', () => {
  const limit = { settings: { maxContrastLcRatio: 90 } };
  const makeSteps = (...colors: string[]) => {
    const steps: ColorSteps = {};
    for (const [index, color] of colors.entries()) {
      const weight = (index + 1) * 100;
      // The contrast and level are fillers; the search measures each colour anew and overwrites
      // both in its result.
      steps[weight] = { color, weight, primary: false, contrastLc: 0, levelLc: 'fail' };
    }
    return steps;
  };
  const white = { color: '#ffffff' };

  test('is the strongest or the mildest readable one, of equals the first', () => {
    // On white: 63, 75, 75, 105.
    const steps = makeSteps('#888888', '#707070', '#707070', '#010101');
    expect(getContrastingColorStep(white, steps, limit, true).color).toBe('#707070');
    // The second 75 does not beat the first, and 105 is over the limit of 90, so weight 200 stays.
    expect(getContrastingColorStep(white, steps, limit, true)).toMatchObject({ weight: 200 });
    expect(getContrastingColorStep(white, steps, limit)).toMatchObject({
      weight: 100,
      contrastLc: 63.05,
      levelLc: 'aa',
    });
  });

  test('may be as strong as the limit', () => {
    const steps = makeSteps('#888888');
    const limitOf = (maxContrastLcRatio: number) => ({ settings: { maxContrastLcRatio } });
    expect(getContrastingColorStep(white, steps, limitOf(63.05))).toHaveProperty('weight', 100);
    // Tones carry no weight, so its absence shows that the step was refused and the fallback
    // answered.
    expect(getContrastingColorStep(white, steps, limitOf(63.04))).not.toHaveProperty('weight');
  });

  test('gives way to a tone of the background when no step can be read', () => {
    const steps = makeSteps('#eeeeee');
    // White cannot be read on white, so black is the direction and the shades are searched. The
    // darkest has 8 percent lightness: 0.08 * 255 is about 20, or 14 in hexadecimal.
    expect(getContrastingColorStep(white, steps, limit, true).color).toBe('#141414');
    expect(getContrastingColorStep({ color: '#000000' }, {}, limit, true).color).toBe('#ffffff');
  });
});
