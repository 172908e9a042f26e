/** @deprecated New styles take their colours from the theme contract. */
export const TCore = {
  Emp: {
    Medium11: '#344765',
    MainBlue9: '#2E5FE8',
    Low9: '#8290AA',
    High12: '#242C39',
  },
  Surface: {
    Surf1: '#FFFFFF',
    Surf2: '#F8F7F9',
  },
  Stroke: {
    Stroke2: '#D6DEEB',
    Stroke4: '#8290AA',
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Core = {
  Lt: {
    Blue: {
      Primary: '#2E5FE8',
    },
    Emp: {
      Medium: '#344765',
      High: '#242C39',
    },
    Danger: {
      Default: '#DC3D43',
    },
  },
  ActionMirl: {
    Default: '#F3F2F5',
    Hovered: '#CFD8E5',
    Pressed: '#C0CAD7',
  },
  ActionZorl: {
    Pressed: '#B7D9F8',
  },
  Icon: {
    Default: '#242C39',
    Secondary: '#344765',
    Subdued: '#8290AA',
    Critical: '#9D1010',
  },
  Text: {
    Default: '#242C39',
    Secondary: '#344765',
    Subdued: '#617798',
    Zorl: '#2E5FE8',
    Disabled: '#A6B3C7',
    Critical: '#CC1010',
    Learn: '#173074',
    Success: '#0B752E',
    Warning: '#BD4B00',
  },
  SurfaceBackground: {
    Default: '#F3F2F5',
  },
  Surface: {
    Primary: '#FFFFFF',
    Secondary: '#F8F7F9',
    Icon: '#DCE2EB',
    IconWhite: '#ECEBF0',
    Critical: '#FFEFEF',
    Learn: '#E1F0FF',
    Success: '#DCFAEC',
    Warning: '#FFF1E7',
  },
  Stroke: {
    ActionMirl: '#A6B3C7',
    Tertiary: '#BFCBDC',
    Critical: '#D82C0D',
    Learn: '#173074',
    Success: '#0B752E',
    Warning: '#BD4B00',
    Secondary: '#D6DEEB',
  },
} as const;

/**
 * The index exports this under the plain name Text, which hides the browser's global Text in a
 * module that imports it. It is also separate from Core.Text: Critical here is #9D1010, the value
 * of Core.Icon.Critical, whereas Core.Text.Critical is #CC1010. Swapping one for the other
 * therefore changes the colour. The const assertion makes the value a read-only literal type, so
 * assigning another colour to it does not compile.
 */
export const Text = {
  TextRole: {
    Critical: '#9D1010',
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Legacy = {
  grey: '#E2E2E2',
  blueGrey: '',
} as const;
