import type { DefaultTheme } from 'styled-components';

/** The colour that the theme has under the name; anything else is a colour's value already. */
export const getThemeColor = (theme: DefaultTheme, color: string) => {
  const named = Object.hasOwn(theme, color) && theme[color as keyof DefaultTheme];
  return typeof named === 'string' ? named : color;
};
