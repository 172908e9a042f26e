export { darkThemeClass, lightThemeClass, ZEP } from './theme.css';
