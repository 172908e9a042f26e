export { GlobalStyles } from './GlobalStyles';
export { Theme, Theme as default } from './Theme';
export { ThemeProvider } from './ThemeProvider';
