import { createGlobalStyle } from 'styled-components';
import { colors } from './theme';

const TYPEFACES = `Inter, -apple-system, BlinkMacSystemFont, 'Segoe UI', Roboto, sans-serif,
    'Apple Color Emoji', 'Segoe UI Emoji', 'Noto Color Emoji'`;

/** Comes after the kit's sheet, so that it wins where both say something. */
export const GlobalStyles = createGlobalStyle`
  /* Behind the window's round corners there is nothing. */
  html {
    background: none;
  }
  body {
    height: 100vh;
    margin: 0;
    background: ${colors.surface150};
    font-family: ${TYPEFACES};
    -webkit-font-smoothing: antialiased;
    -moz-osx-font-smoothing: grayscale;
    cursor: default;
  }
  /* Dialogs stand beside the page's root, and so above all of its layers. */
  #root {
    isolation: isolate;
  }
  #schedule-container {
    font-family: Inter, sans-serif;
  }

  /* Each text, and each name within one, reads in the direction in which it is written, but stands
     where all others do. The pieces of a line of notes belong together. */
  :not([data-slate-node] *) {
    unicode-bidi: plaintext;
  }
  body, input {
    text-align: left;
  }

  h1, h2, h3, h4, h5, div, span, p, a, b, button {
    user-select: none;
  }

  /* Sizes, not "display", so that a panel can bring its bar back. */
  :is(
    html, body, div, section, article, aside, header, footer, main, nav, p, pre, blockquote,
    ul, ol, li, dl, dt, dd, form, fieldset, table, tbody, thead, tfoot, tr, td, th
  )::-webkit-scrollbar {
    width: 0;
    height: 0;
  }
  /* Nothing else may tell that a screen is longer than the window. */
  #root::-webkit-scrollbar {
    width: 4px;
  }
  #root::-webkit-scrollbar-thumb {
    border-radius: 4px;
    background: ${colors.crayola};
  }

  @keyframes rotate {
    from {
      transform: rotate(0deg);
    }
    to {
      transform: rotate(359deg);
    }
  }
  @keyframes blinker {
    50% {
      opacity: 0;
    }
  }
  @keyframes fadeIn {
    from {
      opacity: 0;
    }
    to {
      opacity: 1;
    }
  }
`;
