import { ZEP } from '../../Kestova/Colors';
import { E150, E300, E400 } from '../../Kestova/Elevations';
import { colors } from '../colors';

const { Emphasis, Surface } = ZEP.Lt;

const box = `
  .chart-tooltip {
    position: absolute;
    z-index: 9999;
    top: 0;
    left: 0;
    width: max-content;
    max-width: calc(100vw - 10px);
    overflow-wrap: break-word;
    user-select: text;
  }
  .chart-tooltip-box {
    position: relative;
    border-radius: 4px;
    outline: 0;
    background-color: white;
    box-shadow:
      0 5px 10px 0 rgba(110, 110, 113, 0.3),
      0 1px 3px 0 rgba(0, 0, 0, 0.2);
    color: ${colors.charcoalGrey};
    font-size: 14px;
    line-height: 1.4;
    text-align: center;
    transition-duration: 0.15s;
    transition-property: transform, visibility, opacity;
  }
  .chart-tooltip-box[data-animation='fade'][data-state='hidden'] {
    opacity: 0;
  }
  .chart-tooltip-box[data-inertia][data-state='visible'] {
    transition-timing-function: cubic-bezier(0.54, 1.5, 0.38, 1.11);
  }
  .chart-tooltip-content {
    position: relative;
    z-index: 1;
    padding: 9px 14px;
  }
`;

// The triangle lies on another one that sticks out by a pixel and so outlines it.
const arrow = `
  .chart-tooltip-arrow {
    --arrow-depth: 7px;
    --arrow-outline: rgba(0, 8, 16, 0.1);
    position: absolute;
    width: 16px;
    height: 16px;
    color: white;

    &::before,
    &::after {
      content: '';
      position: absolute;
      border: 0 solid transparent;
    }
  }
  [data-placement^='top'] > .chart-tooltip-arrow {
    bottom: 0;

    &::before,
    &::after {
      top: 100%;
      left: 0;
      border-width: var(--arrow-depth) 8px 0;
      border-top-color: currentColor;
    }
    &::before {
      border-top-width: calc(var(--arrow-depth) + 1px);
      border-top-color: var(--arrow-outline);
    }
  }
  [data-placement^='bottom'] > .chart-tooltip-arrow {
    top: 0;

    &::before,
    &::after {
      bottom: 100%;
      left: 0;
      border-width: 0 8px var(--arrow-depth);
      border-bottom-color: currentColor;
    }
    &::before {
      border-bottom-width: calc(var(--arrow-depth) + 1px);
      border-bottom-color: var(--arrow-outline);
    }
  }
  [data-placement^='left'] > .chart-tooltip-arrow {
    right: 0;

    &::after {
      left: 100%;
      border-width: 8px 0 8px var(--arrow-depth);
      border-left-color: currentColor;
    }
  }
  [data-placement^='right'] > .chart-tooltip-arrow {
    left: 0;

    &::after {
      right: 100%;
      border-width: 8px var(--arrow-depth) 8px 0;
      border-right-color: currentColor;
    }
  }
`;

const theme = (name: string, rules: string) => `.chart-tooltip-box.${name} { ${rules} }`;

const plainArrow = (color: string) => `
  .chart-tooltip-arrow {
    --arrow-depth: 9px;
    --arrow-outline: transparent;
    color: ${color};
  }
`;

/** A box that shows a menu of its own, clipped to the box's corners. */
const menu = (surface: string, elevation: string) => `
  ${elevation}
  background-color: ${surface};

  .chart-tooltip-content {
    padding: 0;
    border-radius: inherit;
    overflow: hidden;
  }
  .chart-tooltip-arrow {
    z-index: 1;
    color: ${surface};
    transform: scale(0.9);
  }
`;

const themes = [
  theme(
    'hover',
    `
    background-color: #333;
    box-shadow:
      0 5px 20px rgba(0, 0, 0, 0.1),
      0 1px 10px rgba(0, 0, 0, 0.1);
    color: white;
    font-size: 12px;

    .chart-tooltip-content {
      padding: 6px 9px;
    }
    ${plainArrow('#333')}
  `,
  ),
  theme(
    'task-edit-modes',
    `
    left: 36px !important;
    background-color: #4c4c4c;
    box-shadow: 0 10px 20px rgba(0, 0, 0, 0.2);
    color: white;
    font-size: 14px;

    ${plainArrow('#4c4c4c')}
    .chart-tooltip-arrow {
      margin-left: -36px !important;
    }
  `,
  ),
  theme(
    'tavro-nav-dropdown',
    `
    border-radius: 0;

    .chart-tooltip-content {
      padding: 0;
    }
    @media all and (-ms-high-contrast: none) {
      min-width: 190px;
    }
  `,
  ),
  theme(
    'task-chain',
    `
    border-radius: 10px;
    box-shadow: 0 6px 30px 5px rgba(0, 0, 0, 0.12);

    .chart-tooltip-content {
      min-width: 200px;
      padding: 16px;
      text-align: left;
    }
    &[data-placement^='bottom'] .chart-tooltip-arrow::before {
      top: -7px;
    }
  `,
  ),
  theme(
    'hint',
    `
    border-radius: 6px;
    background-color: ${colors.emphasisHigh};
    box-shadow: none;

    .chart-tooltip-content {
      padding: 10px;
      color: white;
      font-size: 14px;
      line-height: 14px;
    }
    .chart-tooltip-arrow {
      color: ${colors.emphasisHigh};
    }
  `,
  ),
  theme('clear', 'background-color: transparent;'),
  theme(
    'menu',
    `
    ${menu(Emphasis.White, E150)}
    border-radius: 10px;

    .chart-tooltip-content {
      color: white;
      font-size: 14px;
      line-height: 14px;
    }
    &.datepicker {
      box-sizing: border-box;
      width: 300px;
      padding: 16px 24px 24px;
    }
    &.datepicker * {
      box-sizing: border-box;
    }
    &.datepicker .chart-tooltip-content {
      color: ${Emphasis.High};
      overflow: visible;
    }
  `,
  ),
  theme('overflow', '.chart-tooltip-content { overflow: visible !important; }'),
  theme('menu-E400', `${menu(Surface.Surf1, E400)} border-radius: 10px;`),
  theme('menu-E300', menu(Surface.Surf1, E300)),
  theme('milestone-header', 'pointer-events: auto;'),
  theme(
    'more-filters',
    `
    box-sizing: border-box;
    border-radius: 6px;
    box-shadow:
      0px 18px 52px rgba(9, 30, 66, 0.35),
      0px 0px 1px rgba(95, 106, 126, 0.15);
    color: ${Emphasis.Medium};
    pointer-events: auto;

    .chart-tooltip-content {
      padding: 0;
      text-align: left;
    }
  `,
  ),
  theme(
    'insight',
    `
    .chart-tooltip-content {
      padding: 4px 10px;
    }
    .chart-tooltip-arrow::after {
      border-width: 7px 7px 7px 0;
    }
  `,
  ),
];

/**
 * The look of the charts' tooltips: in the root a box, in the box an arrow and the content. The
 * box tells of itself in `data-placement`, `data-state` ("visible" or "hidden"), `data-animation`
 * and `data-inertia`; its themes are classes.
 */
export const TooltipThemeStyle = [box, arrow, ...themes].join('');
