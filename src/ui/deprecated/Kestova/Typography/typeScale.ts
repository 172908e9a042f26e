/*
 * Lists the type styles by name, each made once at load from its weights and metrics. `bothForms`
 * gives CSS text under `M500` and a style object under `VE_M500`; styles built with `objects`
 * alone have only the second. A weight that is not listed is missing from the type as well, so
 * asking for it fails to compile.
 */
import { FONT_FAMILY } from './fontFamily';
import { bothForms, fragments, objects } from './typeStyles';

/**
 * `as const` keeps the names as literal types, from which the keys of the results are typed.
 */
const ALL = ['R400', 'M500', 'SB600'] as const;
const HEAVY = ['M500', 'SB600'] as const;

export const BodyL16 = objects(ALL, { fontSize: 16, lineHeight: '26px', letterSpacing: -0.3 });
export const BodyM14 = objects(ALL, { fontSize: 14, lineHeight: '20px', letterSpacing: -0.3 });
export const BodyS13 = objects(ALL, { fontSize: 13, lineHeight: '20px' });

/**
 * The heavier weight is set tighter; a single number, as in `DisplayS`, counts for every weight
 * listed.
 */
export const DisplayXXS = bothForms(HEAVY, {
  fontFamily: FONT_FAMILY,
  fontSize: 20,
  lineHeight: 1.5,
  letterSpacing: { M500: -0.2, SB600: -0.3 },
});
export const DisplayXS = bothForms(ALL, {
  fontFamily: FONT_FAMILY,
  fontSize: 24,
  lineHeight: 1.33,
});
export const DisplayS = bothForms(HEAVY, {
  fontFamily: FONT_FAMILY,
  fontSize: 28,
  lineHeight: 1.36,
  letterSpacing: -0.2,
});
export const DisplayM = bothForms(HEAVY, {
  fontFamily: FONT_FAMILY,
  fontSize: 32,
  lineHeight: 1.31,
  letterSpacing: -0.2,
});

/**
 * Built in two parts because the line heights differ in kind. Both make 10px at the size of 10,
 * but text of another size inside inherits the fixed length from one and the factor from the
 * other.
 */
export const Label10 = {
  ...fragments(['M500'], { fontSize: 10, lineHeight: '10px' }),
  ...objects(['M500'], { fontSize: 10, lineHeight: 1 }),
};
export const Label11 = bothForms(ALL, { fontSize: 11, lineHeight: 1, letterSpacing: -0.2 });
export const Label12 = bothForms(ALL, { fontSize: 12, lineHeight: 1.33 });
/**
 * Kept apart so that the variant without an underline can start from the finished `M500` text.
 */
const label13 = bothForms(ALL, { fontSize: 13, lineHeight: 1.23 });
export const Label13 = {
  ...label13,
  /** Hides an underline that is drawn as a border and keeps its room. */
  M500NoUnderline: `${label13.M500} border-bottom-color: transparent !important;`,
};
/**
 * The zeros are written out and reset a spacing from outside, while `R400` has no entry and
 * inherits it.
 */
export const Label14 = bothForms(ALL, {
  fontSize: 14,
  lineHeight: 1.43,
  letterSpacing: { M500: 0, SB600: 0 },
});
export const Label15 = bothForms(ALL, { fontSize: 15, lineHeight: 1.33 });
export const Label16 = bothForms(ALL, { fontSize: 16, lineHeight: 1.25, letterSpacing: -0.1 });
export const Label18 = bothForms(HEAVY, { fontSize: 18, lineHeight: 1.11, letterSpacing: -0.1 });
export const Label20 = objects(['M500'], { fontSize: 20, lineHeight: '28px' });
export const Label22 = objects(['M500'], { fontSize: 22, lineHeight: 1.27, letterSpacing: -0.1 });
export const Label24 = objects(['M500'], { fontSize: 24, lineHeight: 1.3 });

/**
 * As tall as `TextS`, where 12 × 1.5 = 18, but fixed for smaller or larger text inside.
 */
export const TextXS = bothForms(['R400'], { fontSize: 12, lineHeight: '18px' });
export const TextS = bothForms(ALL, { fontSize: 12, lineHeight: 1.5 });
/**
 * The weights differ in height: `R400` has 14 × 1.5 = 21px, `M500` a fixed 24px.
 */
export const TextS14 = bothForms(['R400', 'M500'], {
  fontSize: 14,
  lineHeight: { R400: 1.5, M500: '24px' },
});
/**
 * `M500` is left out of the spacing on purpose of the table: its styles then carry no
 * `letterSpacing`, and the surrounding one applies.
 */
export const TextM = bothForms(ALL, {
  fontSize: 14,
  lineHeight: 1.71,
  letterSpacing: { R400: -0.2, SB600: -0.3 },
});
export const TextL = bothForms(ALL, { fontSize: 16, lineHeight: 1.62, letterSpacing: -0.2 });
export const TextXL = bothForms(ALL, { fontSize: 18, lineHeight: 1.56 });
export const TextXXL = bothForms(ALL, { fontSize: 20, lineHeight: 1, letterSpacing: -0.3 });
