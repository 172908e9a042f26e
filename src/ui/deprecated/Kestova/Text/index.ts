export { createTextColorCSS } from './createTextColorCSS';
export { Text } from './Text';
