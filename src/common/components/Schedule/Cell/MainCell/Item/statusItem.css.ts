import { style } from '@vanilla-extract/css';

/** Larger than the corner that it shows, so that it is easy to hit. */
export const baseLayer = style({
  position: 'absolute',
  bottom: 2,
  zIndex: 2,
  width: 20,
  height: 20,
  background: 'transparent',
  cursor: 'pointer',
});

export const statusIcon = style({ position: 'absolute', right: 2, bottom: 2 });

export const bottomHoverTooltip = style({
  position: 'relative',
  minWidth: 120,
  color: '#363d46',
  fontSize: 12,
  lineHeight: '15px',
  textAlign: 'left',
});

export const bottomHoverTooltipHeader = style({
  marginBottom: 6,
  color: '#868d92',
  letterSpacing: -0.2,
});

export const bottomHoverTooltipSection = style({ margin: '4px 0', padding: 0 });

export const bottomHoverTooltipStatusIcon = style({ marginRight: 6 });
