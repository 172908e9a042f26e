import { useEffect, useLayoutEffect, useState } from 'react';
import { darkThemeClass, lightThemeClass } from '@/libs/theme/themeClasses';
import { themeButton, themes } from './kit.css';

const CLASSES = { Light: lightThemeClass, Dark: darkThemeClass };
type Theme = keyof typeof CLASSES;

const preference = matchMedia('(prefers-color-scheme: dark)');
const readPreference = (): Theme => (preference.matches ? 'Dark' : 'Light');

/** The page has the system's theme until somebody presses one of these. */
export const ThemeButtons = () => {
  const [theme, setTheme] = useState(readPreference);

  useEffect(() => {
    const follow = () => setTheme(readPreference());
    preference.addEventListener('change', follow);
    return () => preference.removeEventListener('change', follow);
  }, []);

  // On the root, so that what is drawn above the page has the same colours.
  useLayoutEffect(() => {
    const { classList, style } = document.documentElement;
    classList.add(CLASSES[theme]);
    style.colorScheme = theme.toLowerCase();
    return () => classList.remove(CLASSES[theme]);
  }, [theme]);

  return (
    <div className={themes}>
      {(['Light', 'Dark'] as const).map((each) => (
        <button
          key={each}
          type="button"
          className={themeButton}
          aria-pressed={each === theme}
          onClick={() => setTheme(each)}
        >
          {each}
        </button>
      ))}
    </div>
  );
};
