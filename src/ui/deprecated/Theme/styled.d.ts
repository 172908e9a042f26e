/*
 * Types the `theme` of styled components as the kit's own `Theme`.
 */
import 'styled-components';
import type { Theme } from './Theme';

type KitTheme = typeof Theme;

declare module 'styled-components' {
  export interface DefaultTheme extends KitTheme {}
}
