import { colors } from './colors';
import { typography } from './typography';

/** What styled components read as their `theme`. */
export const Theme = {
  ...colors,
  ...typography,
  ie11MinHeightFix: '@media all and (-ms-high-contrast: none) { height: 1px; }',
};
