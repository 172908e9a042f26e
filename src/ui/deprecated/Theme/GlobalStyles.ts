import '@/libs/theme/inter.css';
import { createGlobalStyle } from 'styled-components';
import { FONT_FAMILY } from '../Kestova/Typography/fontFamily';
import { DateRangePickerGlobalStyle } from './globalStyles/DateRangePickerGlobalStyle';
import { ForcedColorsStyle } from './globalStyles/ForcedColorsStyle';
import { LegacyStyle } from './globalStyles/LegacyStyle';
import { MarginHelpers } from './globalStyles/MarginHelpers';
import { PrintStyle } from './globalStyles/PrintStyle';
import { StillStyle } from './globalStyles/StillStyle';
import { TooltipThemeStyle } from './globalStyles/TooltipThemeStyle';
import { withCurrentBreakpointCSSVariable } from './media';

/** The kit's one sheet for the whole document. Of rules that weigh the same, the later win. */
export const GlobalStyles = createGlobalStyle`
  ${MarginHelpers}
  ${DateRangePickerGlobalStyle}
  ${TooltipThemeStyle}
  ${PrintStyle}
  ${LegacyStyle}

  :root {
    --screen-height: 100vh;
  }
  body {
    font-family: ${FONT_FAMILY};
    -webkit-font-smoothing: antialiased;
    -moz-osx-font-smoothing: grayscale;
    ${withCurrentBreakpointCSSVariable}
  }
  html,
  body {
    background: ${({ theme }) => theme.surface1};
  }

  @keyframes rotate {
    from {
      transform: rotate(0deg);
    }
    to {
      transform: rotate(359deg);
    }
  }

  ${StillStyle}
  ${ForcedColorsStyle}
`;
