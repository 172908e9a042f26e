/** The timer's own palette; the window page and the about page both read it. */
export const colors = {
  surface0: '#ffffff',
  surface50: '#f5f6f7',
  surface100: '#E5E5E5',
  surface150: '#EDEBF0',
  surface200: '#cdd1d5',
  surface300: '#bcc1c7',
  surface400: '#a0a7af',
  surface500: '#78818c',
  surface600: '#5e6772',
  surface700: '#454e59',
  surface800: '#2d333b',
  surface850: '#202429',
  surface900: '#171a1d',
  surface1000: '#000000',

  primary25: '#f3f9fd',
  primary50: '#e8f4fb',
  primary75: '#e0f0fa',
  primary100: '#d1e8f8',
  primary200: '#a3d2f1',
  primary300: '#75bcea',
  primary500: '#1a90dc',
  primary600: '#167abb',
  primary700: '#0f68a1',
  primary800: '#0f5684',
  primary900: '#0a3958',
  primary950: '#39a4ea',
  primary975: '#1891df',
  primary1000: '#072a41',

  accentTeal: '#0bd7cc',
  accentRoyalBlue: '#556afc',
  accentPurple: '#b176ea',
  accentRed: '#d74560',
  accentOrange: '#ff8359',
  accentYellow: '#ffca69',
  accentGreen: '#33b25f',

  orangeBg: '#FFF1E7',
  orangeText: '#BD4B00',
  blue: '#2E5FE8',
  red: '#CD2B31',
  charcoalGrey: '#363d46',
  dark: '#242C39',
  cyanBlue: '#344054',
  blueBayoux: '#344765',
  gray: '#F8F7F9',
  darkGray: '#D0D5DD',
  darkRed: '#DC3D43',
  crayola: '#A6B3C7',
  shadowBlue: '#8290AA',
  cornflowerBlue: '#BFCBDC',
} as const;

/** Font-face names by weight role. */
export const fonts = {
  regular: 'Inter_400Regular',
  medium: 'Inter_500Medium',
  semiBold: 'Inter_600SemiBold',
  bold: 'Inter_700Bold',
  extraBold: 'Poppins_700Bold',
} as const;

/** Spacing in pixels. */
export const space = { xxs: 4, xs: 8, s: 12, m: 16, l: 20, xl: 24 } as const;
