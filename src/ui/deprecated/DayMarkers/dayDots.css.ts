import { style } from '@vanilla-extract/css';

export const group = style({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  alignSelf: 'center',
  height: 10,
  selectors: { '[data-date-view-type="monthly"] &': { top: 2 } },
});

/** The dots then start from the left. */
export const turnedGroup = style([group, { transform: 'translateY(0.5px) rotate(180deg)' }]);

export const dot = style({
  position: 'absolute',
  boxSizing: 'border-box',
  border: '1px solid transparent',
  borderRadius: '50%',
  backgroundClip: 'padding-box',
  // The header of a week lets the pointer through everywhere else.
  pointerEvents: 'auto',
});

export const fixedDot = style([dot, { position: 'fixed' }]);
