/** @deprecated New styles take their colours from the theme contract. */
export const Primary = {
  Mirl: {
    Light: {
      1: '#FFFFFF',
      2: '#F8F7F9',
      3: '#F3F2F5',
      4: '#EDEBF0',
      5: '#DCE2EB',
      6: '#D6DEEB',
      7: '#BFCBDC',
      8: '#A6B3C7',
      9: '#8290AA',
      10: '#637A9A',
      11: '#344765',
      12: '#242C39',
      13: '#13181F',
    },
  },
  Zorl: {
    Light: {
      1: '#FDFDFE',
      2: '#F3F9FF',
      3: '#EAF4FD',
      4: '#E1F0FF',
      5: '#CEE7FE',
      6: '#B7D9F8',
      7: '#5EB1E7',
      8: '#1A90DC',
      9: '#2E5FE8',
      10: '#254CBA',
      11: '#173074',
      12: '#0E1C46',
    },
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Alias = {
  Primary: {
    Mirl: {
      5: '#DCE2EB',
      6: '#CFD8E5',
      7: '#BFCBDC',
    },
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Radix = {
  Primary: {
    Zorl: {
      3: '#EAF4FD',
      5: '#CEE7FE',
      7: '#99CEF0',
      11: '#173074',
    },
    Mirl: {
      4: '#EDEBF0',
      5: '#DCE2EB',
      6: '#CFD8E5',
      7: '#BFCBDC',
    },
  },
  Secondary: {
    Orange: {
      4: '#FFE0BB',
      9: '#F76808',
      12: '#582D1D',
    },
    Emerald: {
      4: '#C7F7E0',
      9: '#11AF45',
      10: '#0E9B24',
    },
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Grays = {
  Gray: {
    Light: {
      2: '#F8F8F8',
    },
  },
} as const;

/** @deprecated New styles take their colours from the theme contract. */
export const Secondary = {
  Red: {
    Light: {
      1: '#FFFCFC',
      2: '#FFF8F8',
      3: '#FFEFEF',
      4: '#FFE5E5',
      5: '#FDD8D8',
      6: '#F9C6C6',
      7: '#F3AEAF',
      8: '#EB9091',
      9: '#E5484D',
      10: '#DC3D43',
      11: '#CD2B31',
      12: '#381316',
    },
  },
  Green: {
    Light: {
      1: '#FBFEFC',
      2: '#F2FCF5',
      3: '#E9F9EE',
      4: '#DDF3E4',
      5: '#CCEBD7',
      6: '#B4DFC4',
      7: '#92CEAC',
      8: '#5BB98C',
      9: '#30A46C',
      10: '#299764',
      11: '#18794E',
      12: '#153226',
    },
  },
  Yellow: {
    Light: {
      4: '#FFFCE8',
      5: '#FFFBD1',
      6: '#FFF8BB',
      11: '#946800',
    },
  },
  Blue: {
    Light: {
      4: '#E1F0FF',
      5: '#CEE7FE',
      6: '#B7D9F8',
      11: '#006ADC',
    },
  },
  Orange: {
    Light: {
      2: '#FEF8F4',
      4: '#FFE8D7',
      5: '#FFDCC3',
      6: '#FFCCA7',
      11: '#BD4B00',
    },
  },
  Teal: {
    Light: {
      2: '#F1FCFA',
      4: '#D9F3EE',
      5: '#C7EBE5',
      6: '#AFDFD7',
      11: '#067A6F',
    },
  },
  Pink: {
    Light: {
      4: '#FCE5F3',
      5: '#F9D8EC',
      6: '#F3C6E2',
      11: '#CD1D8D',
    },
  },
  Tomato: {
    Light: {
      4: '#FFE6E2',
      5: '#FDD8D3',
      6: '#FAC7BE',
      11: '#CA3213',
    },
  },
  Gray: {
    Light: {
      4: '#F5F6F7',
      5: '#E8EAED',
      6: '#CDD1D5',
      11: '#6F6F6F',
    },
  },
  Violet: {
    Light: {
      4: '#EDE9FE',
      5: '#E4DEFC',
      6: '#D7CFF9',
      11: '#5746AF',
    },
  },
} as const;
