// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import * as Colors from '../Kestova/Colors';
import { respondTo } from './media';
import { Theme } from './Theme';

test('the theme holds 76 colours beside its rule and its mixins', () => {
  const { textColorFor, antialias, text, ie11MinHeightFix, ...colors } = Theme;
  expect(Object.keys(colors)).toHaveLength(76);
  expect(Object.keys(text)).toEqual(['small', 'medium', 'large', 'xl']);
  expect(colors.timeoff).toMatch(/^linear-gradient\(-45deg, #c8c8c8/);
});

test.each([
  ['grey', '#363d46'],
  ['superLightGrey', '#868d92'],
  ['mirlLight3', '#242C39'],
  ['white', '#242C39'],
  ['surface1', '#ffffff'],
  ['#ebebeb', '#ffffff'],
  [undefined, '#ffffff'],
])('text on %s is %s', (background, color) => {
  expect(Theme.textColorFor(background)).toBe(color);
});

const countLeaves = (tree: object): number =>
  Object.values(tree).reduce(
    (sum, leaf) => sum + (typeof leaf === 'string' ? 1 : countLeaves(leaf)),
    0,
  );

test('the older tokens are complete', () => {
  const counts = Object.entries(Colors).map(([name, tokens]) => [name, countLeaves(tokens)]);
  expect(Object.fromEntries(counts)).toEqual({
    ZEP: 98,
    TCore: 8,
    Core: 37,
    Alias: 3,
    Primary: 25,
    Radix: 14,
    Grays: 1,
    Secondary: 58,
    Text: 1,
    Legacy: 2,
  });
});

test.each([
  ['medium', '>=', ['medium', 'large', 'xlarge']],
  ['large', '<=', ['large', 'small', 'medium']],
  ['medium', '<>', ['small', 'large', 'xlarge']],
  ['small', undefined, ['small']],
  ['xlarge', '>', []],
  [['small', 'large'], '>', ['small', 'large']],
] as const)('respondTo(%j, %j) gives %j', (breakpoint, criteria, expected) => {
  const wrapped = respondTo(breakpoint, criteria)('color: red;');
  expect(wrapped).toEqual(expected.map((name) => respondTo(name)('color: red;')[0]));
});
