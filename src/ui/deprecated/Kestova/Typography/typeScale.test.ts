/*
 * Guards the shape of the type scale and the agreement of its two forms. One test compares the
 * keys of every export with a list, and the others read single values from the CSS text and the
 * style object of the same weight.
 */
import { expect, test } from 'vitest';
import * as Typography from '.';

/**
 * In the order that `sort` gives, since the comparison below minds the order; the same goes for
 * the lists that follow.
 */
const BOTH = ['M500', 'R400', 'SB600', 'VE_M500', 'VE_R400', 'VE_SB600'];
const HEAVY = ['M500', 'SB600', 'VE_M500', 'VE_SB600'];
const OBJECTS = ['VE_M500', 'VE_R400', 'VE_SB600'];
/**
 * Styles that lack a weight or a form, or have an extra member. A name not listed here is expected
 * to have all of `BOTH`.
 */
const exceptions: Record<string, string[]> = {
  BodyL16: OBJECTS,
  BodyM14: OBJECTS,
  BodyS13: OBJECTS,
  DisplayXXS: HEAVY,
  DisplayS: HEAVY,
  DisplayM: HEAVY,
  Label10: ['M500', 'VE_M500'],
  Label13: ['M500', 'M500NoUnderline', ...BOTH.slice(1)],
  Label18: HEAVY,
  Label20: ['VE_M500'],
  Label22: ['VE_M500'],
  Label24: ['VE_M500'],
  TextXS: ['R400', 'VE_R400'],
  TextS14: ['M500', 'R400', 'VE_M500', 'VE_R400'],
};

// A new style has to raise this count, and needs an exception unless it has three weights in both
// forms.
test('25 members offer their weights, each in its forms', () => {
  expect(Object.keys(Typography)).toHaveLength(25);
  for (const [name, member] of Object.entries(Typography)) {
    expect(Object.keys(member).sort(), name).toEqual(exceptions[name] ?? BOTH);
  }
});

const { DisplayXXS, Label10, Label14, TextM, TextS14 } = Typography;

// An undefined spacing means no declaration at all, which differs from 0: `Label14.M500` must
// write "0px", while `TextM.M500` must write nothing.
test.each([
  [Label14.R400, Label14.VE_R400, '1.43', undefined],
  [Label14.M500, Label14.VE_M500, '1.43', 0],
  [TextM.R400, TextM.VE_R400, '1.71', -0.2],
  [TextM.M500, TextM.VE_M500, '1.71', undefined],
  [TextS14.R400, TextS14.VE_R400, '1.5', undefined],
  [TextS14.M500, TextS14.VE_M500, '24px', undefined],
  [DisplayXXS.M500, DisplayXXS.VE_M500, '1.5', -0.2],
  [DisplayXXS.SB600, DisplayXXS.VE_SB600, '1.5', -0.3],
])('what differs by weight stands in both forms: %s', (fragment, object, lineHeight, spacing) => {
  const read = (property: string) => fragment.match(`${property}: (.+);`)?.[1];
  expect([read('line-height'), String(object.lineHeight)]).toEqual([lineHeight, lineHeight]);
  expect(read('letter-spacing')).toBe(spacing === undefined ? undefined : `${spacing}px`);
  expect(object.letterSpacing).toBe(spacing);
});

// A length is inherited as it is, a plain number as a factor: text of 8px inside gets a line of
// 10px from the first and of 8px from the second.
test('a line of Label10 is as tall for smaller text inside it only in the fragment', () => {
  expect(Label10.M500).toContain('line-height: 10px;');
  expect(Label10.VE_M500.lineHeight).toBe(1);
});
