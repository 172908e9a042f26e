/*
 * Styles an item's tooltip: texts on the left, a 40px column of icons on the right. Both maximum
 * widths, 80px or 200px for time off, leave just that column free of the whole.
 */
import { style } from '@vanilla-extract/css';

export const bottomHoverTooltip = style({
  boxSizing: 'border-box',
  position: 'relative',
  display: 'flex',
  minWidth: 120,
  maxWidth: 120,
  fontSize: 12,
  lineHeight: '15px',
  textAlign: 'left',
  selectors: { '&[data-istimeoff="true"]': { maxWidth: 240 } },
});

export const tooltipLeft = style({
  boxSizing: 'border-box',
  flex: 1,
  paddingRight: 4,
  minWidth: 0,
  maxWidth: 80,
  overflow: 'hidden',
  overflowWrap: 'anywhere',
  selectors: { [`${bottomHoverTooltip}[data-istimeoff="true"] &`]: { maxWidth: 200 } },
});

export const tooltipLeftContent = style({ margin: '5px 0 0', color: '#868d92' });

export const tooltipRight = style({
  boxSizing: 'border-box',
  flexShrink: 0,
  width: 40,
  textAlign: 'right',
});

/** The margin keeps the icons above the hours. */
export const tooltipRightSvg = style({ marginLeft: 4, marginBottom: 15, verticalAlign: 'top' });

/**
 * Placed against the whole tooltip, since the right column isn't positioned itself.
 */
export const tooltipHours = style({ position: 'absolute', right: 0, bottom: 0 });

/**
 * Later rules win, so `block` replaces the flex layout.
 */
export const linkEligibilityTooltip = style([
  bottomHoverTooltip,
  { display: 'block', maxWidth: 120, textAlign: 'center' },
]);
