/**
 * High contrast takes away shadows, and so most focus rings, but leaves icons in colours that may be
 * those of the ground.
 */
export const ForcedColorsStyle = `
  @media (forced-colors: active) {
    :focus-visible {
      outline: 2px solid Highlight !important;
    }
    :is(button, a, [role]) svg {
      --svg-icon-color: currentColor !important;
      color: inherit !important;

      &[fill]:not([fill='none']),
      [fill]:not([fill='none']) {
        fill: currentColor;
      }
      &[stroke]:not([stroke='none']),
      [stroke]:not([stroke='none']) {
        stroke: currentColor;
      }
    }
  }
`;
