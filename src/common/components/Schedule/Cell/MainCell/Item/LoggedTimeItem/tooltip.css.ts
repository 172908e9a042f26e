/*
 * Styles the tooltip of logged time as two columns, with text on the left and hours on the right.
 */
import { style } from '@vanilla-extract/css';

export const bottomHoverTooltip = style({
  boxSizing: 'border-box',
  position: 'relative',
  display: 'flex',
  minWidth: 120,
  maxWidth: 240,
  color: '#363d46',
  fontSize: 12,
  lineHeight: '15px',
  textAlign: 'left',
});

export const tooltipLeft = style({
  flexGrow: 1,
  minWidth: 0,
  maxWidth: 200,
  overflow: 'hidden',
  overflowWrap: 'anywhere',
});

export const tooltipLeftContent = style({ margin: '5px 0 0', color: '#868d92' });

/**
 * The hours are positioned absolutely and take no space, so this fixed width keeps the text from
 * running under them.
 */
export const tooltipRight = style({ flexShrink: 0, width: 40, textAlign: 'right' });

/** At the tooltip's corner, however many lines stand beside them. */
export const tooltipHours = style({ position: 'absolute', right: 0, bottom: 0 });
