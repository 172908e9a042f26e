import { style } from '@vanilla-extract/css';

export const lockedDayItem = style({
  position: 'absolute',
  overflow: 'hidden',
  zIndex: 0,
  opacity: 1,
  background: '#F8F8F8',
  selectors: { '&[data-is-entity-resizing="true"]': { background: '#FFFFFF' } },
});
