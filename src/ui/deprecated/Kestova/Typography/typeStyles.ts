/**
 * Turns the metrics of a text style into one entry per weight, in two forms. `getStyle` settles
 * the values for a weight and is the base of both: `objects` hands out its result, and `fragments`
 * has `getFragment` write it as CSS text. A change to how values are chosen therefore belongs in
 * `getStyle`, where it reaches both.
 */
const FONT_WEIGHTS = { R400: 400, M500: 500, SB600: 600 } as const;

type Weight = keyof typeof FONT_WEIGHTS;

/** Numbers are pixels, but for a line height, where they are multiples of the size. */
export type TypeStyle = {
  fontFamily?: string;
  fontStyle: 'normal';
  fontWeight: number;
  fontSize: number;
  lineHeight: number | string;
  letterSpacing?: number;
};

/**
 * Either one value for every weight, or a record in which a weight may be missing.
 */
type ByWeight<Value> = Value | Partial<Record<Weight, Value>>;

type Metrics = {
  fontFamily?: string;
  fontSize: number;
  lineHeight: ByWeight<number | string>;
  letterSpacing?: ByWeight<number>;
};

/**
 * A record without the weight gives undefined: -0.2 holds for `M500` as it is, but { R400: -0.2 }
 * has nothing for it.
 */
const valueFor = <Value extends number | string>(
  weight: Weight,
  value: ByWeight<Value> | undefined,
): Value | undefined => (typeof value === 'object' ? value[weight] : value);

/**
 * A line height missing for the weight becomes 'normal'. The spacing is tested against undefined,
 * so that 0 is kept, and the font names lose their double quotes in this form.
 */
const getStyle = (weight: Weight, metrics: Metrics): TypeStyle => {
  const { fontFamily, fontSize } = metrics;
  const letterSpacing = valueFor(weight, metrics.letterSpacing);
  return {
    ...(fontFamily && { fontFamily: fontFamily.replaceAll('"', '') }),
    fontStyle: 'normal',
    fontWeight: FONT_WEIGHTS[weight],
    fontSize,
    lineHeight: valueFor(weight, metrics.lineHeight) ?? 'normal',
    ...(letterSpacing !== undefined && { letterSpacing }),
  };
};

/**
 * Takes the font family from the metrics, where it still has its quotes. Size and spacing get
 * their "px" here, but the line height is written as given, since a bare number is a factor.
 */
const getFragment = (weight: Weight, metrics: Metrics) => {
  const { letterSpacing, ...style } = getStyle(weight, metrics);
  return `
  ${metrics.fontFamily ? `font-family: ${metrics.fontFamily};` : ''}
  font-style: ${style.fontStyle};
  font-weight: ${style.fontWeight};
  font-size: ${style.fontSize}px;
  line-height: ${style.lineHeight};
  ${letterSpacing === undefined ? '' : `letter-spacing: ${letterSpacing}px;`}
`;
};

/** Declarations for the rules of styled components, each under its weight. */
export const fragments = <W extends Weight>(weights: readonly W[], metrics: Metrics) =>
  Object.fromEntries(weights.map((weight) => [weight, getFragment(weight, metrics)])) as Record<
    W,
    string
  >;

/** The same for class recipes, as `VE_M500`. */
export const objects = <W extends Weight>(weights: readonly W[], metrics: Metrics) =>
  Object.fromEntries(
    weights.map((weight) => [`VE_${weight}`, getStyle(weight, metrics)]),
  ) as Record<`VE_${W}`, TypeStyle>;

/**
 * The prefix `VE_` keeps the two sets of keys apart, so neither spread overwrites the other.
 */
export const bothForms = <W extends Weight>(weights: readonly W[], metrics: Metrics) => ({
  ...fragments(weights, metrics),
  ...objects(weights, metrics),
});
