/*
 * Checks what `generateColors` makes of a colour: the scale of steps, and a background with its
 * text for each task state. Exact values are pinned for the default colour; then come bases that
 * fall on a step another state would take, input that gives nothing, and the contrast of the whole
 * palette.
 */
import { describe, expect, test } from 'vitest';
import { getAPCAContrast } from '@/libs/colors/utils/apca/getApcaContrast';
import { DEFAULT_PALETTE } from '@/libs/constants/colors';
import { generateColors } from './cellColors';

/**
 * Throws rather than returning undefined, so a colour without task colours fails under its own
 * name.
 */
const getTask = (color: string) => {
  const { task } = generateColors(color).cellColors;
  if (!task) throw new Error(`${color} has no colours`);
  return task;
};

test('the default colour', () => {
  const data = generateColors('0095D8');
  expect(generateColors(' #0095D8 ')).toEqual(data);
  expect(generateColors('unreadable')).toEqual(data);
  expect(Object.keys(data.steps)).toHaveLength(12);
  const { steps, cellColors } = data;
  // The contrast of a step is measured against the base, hence 0 for the base itself. That of a
  // text is measured against its own background and is negative for light text on a darker one.
  expect(cellColors.task).toMatchObject({
    background: { color: '#0095D8', weight: 900, primary: true, contrastLc: 0, levelLc: 'fail' },
    foreground: { color: '#fafdff', weight: 100, contrastLc: -63.91 },
    backgroundCompleted: { color: '#a6daf1' },
    backgroundLockedLogged: { color: '#8cdbff', weight: 400 },
    backgroundTentative: { color: '#ffffff', weight: 0 },
    // The colour itself can be read on white, on the two others it can't.
    foregroundTentative: { color: '#0095D8', weight: 900, primary: true, contrastLc: 60.11 },
    backgroundUnlogged: { color: '#d5f2ff', weight: 200 },
  });
  expect(steps[1200]?.color).toBe('#004666');
});

test('white, whose base is the lightest step', () => {
  expect(getTask('ffffff')).toMatchObject({
    background: { color: '#ffffff', weight: 100 },
    backgroundCompleted: { color: '#ffffff' },
    backgroundLockedLogged: { weight: 400 },
    backgroundUnlogged: { weight: 200 },
  });
});

test('the backgrounds of other states differ from the base', () => {
  // Makes a grey of six hex digits: 0.7745 * 255 rounds to 197, which is c5 and gives c5c5c5. A
  // value below 16 would give one digit a channel.
  const grey = (lightness: number) =>
    Math.round(lightness * 255)
      .toString(16)
      .repeat(3);
  // This base has weight 400 itself, so the locked state moves on to 300.
  expect(getTask(grey(0.7745))).toMatchObject({
    background: { weight: 400 },
    backgroundLockedLogged: { weight: 300 },
  });
  // Here the base is step 200, so the unlogged state takes 100.
  expect(getTask(grey(0.9182))).toMatchObject({
    background: { weight: 200 },
    backgroundUnlogged: { weight: 100 },
  });
});

test('black keeps black text when completed, though it is barely readable', () => {
  expect(getTask('000000').foregroundCompleted).toMatchObject({
    color: '#000000',
    levelLc: 'aa-large',
  });
});

test.each([undefined, '', '##abc'])('%j gives nothing', (color) => {
  expect(generateColors(color)).toEqual({ steps: {}, cellColors: {} });
});

describe('every colour of the palette', () => {
  test.each(DEFAULT_PALETTE)(
    '%s has texts that stand out, measured on their background',
    (color) => {
      const task = getTask(color);
      const pairs = [
        [task.background, task.foreground],
        [task.backgroundCompleted, task.foregroundCompleted],
        [task.backgroundLockedLogged, task.foregroundLockedLogged],
        [task.backgroundTentative, task.foregroundTentative],
        [task.backgroundUnlogged, task.foregroundUnlogged],
      ] as const;
      for (const [background, foreground] of pairs) {
        // The stored contrast must match in sign too, which a value still measured against the
        // base would not.
        expect(foreground.contrastLc).toBe(getAPCAContrast(background.color, foreground.color));
        expect(Math.abs(foreground.contrastLc)).toBeGreaterThan(55);
      }
    },
  );
});
