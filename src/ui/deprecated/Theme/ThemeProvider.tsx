import type { ReactNode } from 'react';
import { ThemeProvider as StyledThemeProvider } from 'styled-components';
import { GlobalStyles } from './GlobalStyles';
import { Theme } from './Theme';

/** Stands once around the whole page; styled components below it read the kit's theme. */
export const ThemeProvider = ({ children }: { children?: ReactNode }) => (
  <StyledThemeProvider theme={Theme}>
    <GlobalStyles />
    {children}
  </StyledThemeProvider>
);
