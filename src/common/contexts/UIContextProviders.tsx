/*
 * Wraps its children in the colour theme and print providers and passes each its own part of the
 * overrides.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ColorThemeContextProvider } from './ColorThemeContext';
import { PrintContextProvider } from './PrintContext';

/**
 * Taken from the providers' props, so the types can't drift apart.
 */
type UIContextOverrides = {
  printContext?: ComponentProps<typeof PrintContextProvider>['overrides'];
  colorThemeContext?: ComponentProps<typeof ColorThemeContextProvider>['overrides'];
};

type ProvidersProps = { children?: ReactNode; overrides?: UIContextOverrides };

export const UIContextProviders = ({ children, overrides = {} }: ProvidersProps) => (
  <ColorThemeContextProvider overrides={overrides.colorThemeContext}>
    <PrintContextProvider overrides={overrides.printContext}>{children}</PrintContextProvider>
  </ColorThemeContextProvider>
);
