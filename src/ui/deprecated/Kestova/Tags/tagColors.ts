/*
 * Gathers the colours of tags in two tables of the same shape, `TagColors`. `colorsByAppearance`
 * is read by appearance and then by colour name, and takes its values from the light palettes of
 * the theme. `fixedColors` is read by a plain name or by a stored background, which the module
 * turns into full entries when it loads.
 */
import { Primary, Secondary, ZEP } from '../Colors';

/**
 * A state without a colour of its own leaves its member out: the dynamic `mirl` changes its ground
 * under the pointer but sets no `hoverColor`.
 */
export interface TagColors {
  color: string;
  background: string;
  hoverColor?: string;
  hoverBackground?: string;
  /** Both for tags with the class "clickable" only. */
  pressedColor?: string;
  pressedBackground?: string;
}

const { Buttons, Emphasis, Stroke, Surface } = ZEP.Lt;
const { Secondary: Grey, Tertiary: Blue } = Buttons;
const Green = Secondary.Green.Light;

/**
 * Shared by both appearances; the dynamic one spreads it and adds a ground for hovering.
 */
const green = { color: Green[11], background: Green[4] };

export const colorsByAppearance: Record<'static' | 'dynamic', Record<string, TagColors>> = {
  static: {
    mirl: { color: Stroke.Stroke4, background: Surface.Surf4 },
    zorl: { color: Primary.Zorl.Light[9], background: Primary.Zorl.Light[4] },
    green,
    violet: { color: Secondary.Violet.Light[11], background: Secondary.Violet.Light[4] },
  },
  dynamic: {
    mirl: {
      color: Emphasis.Medium,
      background: Surface.Surf3,
      hoverBackground: Grey.Hover.Bg,
      pressedBackground: Grey.Pressed.Bg,
    },
    zorl: {
      color: Blue.Default.Label,
      background: Blue.Default.Bg,
      hoverColor: Blue.Hover.Label,
      hoverBackground: Blue.Hover.Bg,
      pressedColor: Blue.Pressed.Label,
      pressedBackground: Blue.Pressed.Bg,
    },
    green: { ...green, hoverBackground: Green[5] },
  },
};

/** The colours that people choose for their tags, by background as they are stored. */
export const LabelColorByBgColor = {
  '#E1F0FF': '#173074',
  '#E7E5EB': '#344765',
  '#FFE8D7': '#BD4B00',
  '#FFF8BB': '#946800',
  '#DDF3E4': '#18794E',
  '#EEEADD': '#776750',
  '#FCE5F3': '#CD1D8D',
  '#D8F3F6': '#067A6F',
  '#F3E7FC': '#793AAF',
  '#F4E9DD': '#886349',
  '#E4F7C7': '#5D770D',
};

/**
 * Spread last into `fixedColors`, where no name can meet a stored key, since those begin with "#".
 * Keys are matched by case: '#E1F0FF' finds dark blue text, `blue` has the same ground with
 * brighter text, and '#e1f0ff' finds nothing.
 */
const namedColors = {
  pink: { color: '#cd1d8d', background: '#fce5f3' },
  blue: { color: '#006adc', background: '#e1f0ff' },
  tomato: { color: '#ca3214', background: '#ffe6e2' },
  teal: { color: '#067a6f', background: '#d9f3ee' },
  orange: { color: '#bd4b00', background: '#ffe8d7' },
  yellow: { color: '#946800', background: '#fffce8' },
  brown: { color: '#886349', background: '#f4e9dd' },
};

/** The same in both appearances. */
export const fixedColors: Record<string, TagColors> = {
  ...Object.fromEntries(
    Object.entries(LabelColorByBgColor).map(([background, color]) => [
      background,
      { color, background },
    ]),
  ),
  ...namedColors,
};
