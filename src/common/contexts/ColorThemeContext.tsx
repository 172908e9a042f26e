/*
 * Holds the active colour theme in state and hands it down with its CSS class and the ways to
 * change it. THEME_CLASS_MAP turns the theme into the class, and useColorThemeContext reads the
 * result below a provider.
 */
import { createContext, type ReactNode, useState } from 'react';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { darkThemeClass, lightThemeClass } from '@/libs/theme/themeClasses';

export enum ColorTheme {
  Light = 'Light',
  Dark = 'Dark',
}

export const THEME_CLASS_MAP = {
  [ColorTheme.Light]: lightThemeClass,
  [ColorTheme.Dark]: darkThemeClass,
} as const;

export type ColorThemeContextValue = {
  activeColorTheme: ColorTheme;
  setActiveColorTheme: (theme: ColorTheme) => void;
  activeColorThemeClass: string;
  toggleActiveColorTheme: () => void;
};

type ProviderProps = { children?: ReactNode; overrides?: Partial<ColorThemeContextValue> };

export const ColorThemeContext = createContext<ColorThemeContextValue | null>(null);

export const ColorThemeContextProvider = ({ children, overrides }: ProviderProps) => {
  const [activeColorTheme, setActiveColorTheme] = useState(
    overrides?.activeColorTheme ?? ColorTheme.Light,
  );
  // Overrides are spread last and so win for good: with activeColorTheme overridden to Dark, a
  // later call of the setter leaves it Dark.
  const value: ColorThemeContextValue = {
    activeColorTheme,
    setActiveColorTheme,
    activeColorThemeClass: THEME_CLASS_MAP[activeColorTheme],
    // Works from the latest state, so two toggles in one batch cancel out.
    toggleActiveColorTheme: () =>
      setActiveColorTheme((theme) =>
        theme === ColorTheme.Light ? ColorTheme.Dark : ColorTheme.Light,
      ),
    ...overrides,
  };
  return <ColorThemeContext value={value}>{children}</ColorThemeContext>;
};

export const useColorThemeContext = (): ColorThemeContextValue =>
  useSafeContext(ColorThemeContext, 'ColorThemeContext');
