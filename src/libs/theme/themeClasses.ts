/** On an element, gives it and all below it the colours of the light or the dark theme. */
export const lightThemeClass = 'tavro-light-theme';
export const darkThemeClass = 'tavro-dark-theme';
