import { Buttons } from './buttons';

/** @deprecated New styles take their colours from the theme contract. */
export const ZEP = {
  Lt: {
    Emphasis: {
      High: '#242C39',
      Medium: '#344765',
      Low: '#8290AA',
      Disabled: '#A6B3C7',
      White: '#FFFFFF',
      Primary: '#2E5FE8',
    },
    Surface: {
      Surf1: '#FFFFFF',
      Surf2: '#F8F7F9',
      Surf3: '#F3F2F5',
      Surf4: '#EDEBF0',
      Surf5: '#DCE2EB',
      Surf6: '#D6DEEB',
    },
    Stroke: {
      Stroke1: '#EDEBF0',
      Stroke2: '#DCE2EB',
      Stroke3: '#A6B3C7',
      Stroke4: '#637A9A',
    },
    Danger: {
      Default: '#DC3D43',
      Active: '#CD2B31',
    },
    Icon: {
      Brand: '#2E5FE8',
      Default: '#242C39',
      Subdued: '#617798',
    },
    Type: {
      OnSurface: {
        HighEmphasis: '#171A1D',
      },
    },
    Text: {
      Default: '#242C39',
      Subdued: '#617798',
    },
    Buttons,
  },
  Dr: {
    Emphasis: {
      High: '#DBD3C6',
      Medium: '#BAA586',
      Low: '#B3AEA6',
      Disabled: '#594C38',
      White: '#FFFFFF',
      Primary: '#D1A017',
    },
    Surface: {
      Surf2: '#333333',
      Surf9: '#171A1D',
    },
    Type: {
      OnSurface: {
        HighEmphasis: '#FFFFFF',
      },
    },
  },
} as const;
