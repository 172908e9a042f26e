import { style } from '@vanilla-extract/css';
import { tooltipContent } from '../Tooltip/tooltip.css';

export const sharedTooltip = style([
  tooltipContent,
  {
    position: 'absolute',
    top: 0,
    left: 0,
    boxSizing: 'border-box',
    width: 'max-content',
    maxWidth: 'calc(100vw - 10px)',
    // It may lie over the mark beside the one that it tells of.
    pointerEvents: 'none',
    selectors: { '&[data-interactive]': { pointerEvents: 'auto', userSelect: 'text' } },
  },
]);

/** Of the square that stands on its tip, half under the box. In pixels. */
export const ARROW_SIZE = 10;
export const ARROW_HEIGHT = 7;

export const tooltipArrow = style({
  position: 'absolute',
  zIndex: -1,
  width: ARROW_SIZE,
  height: ARROW_SIZE,
  background: 'inherit',
  transform: 'rotate(45deg)',
});
