/**
 * High contrast takes away shadows and grounds, and so most focus rings and answers to the pointer,
 * but leaves icons in colours that may be those of the ground.
 */
export const ForcedColorsStyle = `
  @media (forced-colors: active) {
    /* Wider than the frame that some have at rest. */
    :is(button, [role^='menuitem']):hover:not(:disabled, :focus-visible, [aria-disabled='true']) {
      outline: 2px solid;
      outline-offset: -1px;
    }
    /* Fields with a frame thicken that one. */
    :focus-visible:not(.input-container input, .rich-text-surface) {
      outline: 2px solid Highlight !important;
    }
    [role='option'][aria-selected='true'] {
      outline: 2px solid Highlight;
      outline-offset: -2px;
    }
    .chart-tooltip-box {
      outline: 1px solid;
    }
    /* Its borders, of which only one is to be seen, would all be. */
    .chart-tooltip-arrow {
      display: none;
    }
    :is(button, a, [role], [aria-live]) svg {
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
    /* What is white in these is cut out of the rest. */
    :is([role='radio'], .tab-error-icon) [fill='#FFF' i] {
      fill: Canvas !important;
    }
  }
`;
