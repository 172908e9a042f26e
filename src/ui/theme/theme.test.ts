import { expect, test } from 'vitest';
import { ZEP } from '.';
import { DARK, getThemeColors, LIGHT } from './themeColors';

const leavesOf = (tree: object, path = ''): [string, string][] =>
  Object.entries(tree).flatMap(([name, value]) =>
    typeof value === 'string'
      ? [[`${path}${name}`, value] satisfies [string, string]]
      : leavesOf(value, `${path}${name}.`),
  );

test('both themes give a colour to each of the 180 tokens', () => {
  const tokens = leavesOf(ZEP);
  expect(tokens).toHaveLength(180);
  expect(tokens.filter(([path]) => path.startsWith('Color.Radix.'))).toHaveLength(109);
  expect(new Set(tokens.map(([, property]) => property)).size).toBe(180);

  for (const theme of [LIGHT, DARK] as const) {
    const colors = leavesOf(getThemeColors(theme));
    expect(colors.map(([path]) => path)).toEqual(tokens.map(([path]) => path));
    for (const [, color] of colors)
      expect(color).toMatch(/^(#[0-9A-F]{6}|rgba\(\d+(, [\d.]+){3}\))$/);
  }
});

test('a scale ends at its twelfth step, each theme at its own', () => {
  expect(getThemeColors(LIGHT).Color.Radix.Violet.Violet12).toBe('#2F265F');
  expect(getThemeColors(DARK).Color.Radix.Violet.Violet12).toBe('#E2DDFE');
  expect(ZEP.Color.Text.Default).toMatch(/^var\(--Color-Text-Default/);
});
