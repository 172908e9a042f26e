/*
 * Styles a small grid for samples: items and top cells are placed absolutely, while side cells and
 * the corner stick to the left edge as the grid scrolls.
 */
import { globalStyle, style } from '@vanilla-extract/css';

export const sampleItem = style({
  position: 'absolute',
  boxSizing: 'border-box',
  padding: '2px 5px',
  overflow: 'hidden',
  borderRadius: 3,
  color: 'white',
  fontSize: 11,
});

/**
 * The negative margin cancels the width, 260 - 260 = 0, so the cell takes no room from what
 * follows it in the row.
 */
export const sideCell = style({
  position: 'sticky',
  left: 0,
  zIndex: 10,
  boxSizing: 'border-box',
  width: 260,
  marginLeft: -260,
  padding: '10px 16px',
  background: 'white',
  color: '#242C39',
  fontSize: 13,
});

export const corner = style({
  position: 'sticky',
  left: 0,
  // Above the labels that the grid takes along.
  zIndex: 400,
  width: 260,
  height: 53,
  background: 'white',
});

export const topCell = style({
  position: 'absolute',
  top: 0,
  display: 'flex',
  height: 53,
  alignItems: 'end',
  color: '#344765',
  fontSize: 12,
});

// A style of its own can't target child elements, hence the global rule bound to the class of
// `topCell`.
globalStyle(`${topCell} span`, { flex: 'none', boxSizing: 'border-box', padding: '0 0 6px 6px' });
