/** Whole numbers from 0 to 255. */
export type Rgb = readonly [red: number, green: number, blue: number];

/** Each from 0 to 1; the hue is a fraction of the full circle. */
export type Hsl = readonly [hue: number, saturation: number, lightness: number];

export type ApcaLevel = 'fail' | 'aa-large' | 'aa' | 'aaa' | 'aaa-plus';

export type ColorContrast = {
  /** Of a text on a background: positive when the text is the darker one. */
  contrastLc: number;
  levelLc: ApcaLevel;
};

/** A colour with its contrast as text on the colour that it was derived from. */
export type ColorTone = ColorContrast & { color: string };

/** One colour of a lightness scale. */
export type ColorStep = ColorTone & {
  /** 100 for the lightest, 100 more for each following step. */
  weight: number;
  /** Whether this is the colour that the scale was made from. */
  primary: boolean;
};

/** By weight. */
export type ColorSteps = Record<number, ColorStep>;

/** The strongest contrast that a text may have, so that it reads without glaring. */
export type ContrastLimit = { settings: { maxContrastLcRatio: number } };
