import { style } from '@vanilla-extract/css';

export const projectColor = style({
  flex: 'none',
  width: 24,
  height: 24,
  borderRadius: '50%',
});

/** Stands left of its name, in whichever direction that is written. */
export const phaseColor = style({
  float: 'left',
  width: 10,
  height: 10,
  margin: '3.5px 6px 0 0',
  borderRadius: '50%',
});

export const fields = style({
  display: 'flex',
  flex: 1,
  flexDirection: 'column',
  padding: '0 16px 20px',
});

/** The button, and the name that was typed. */
export const addTask = style({
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  marginTop: 8,
  fontSize: 14,
  overflowWrap: 'anywhere',
});

export const taskField = style({ marginTop: 20 });

/** Stands at the sheet's end, however little there is above it. */
export const footer = style({ marginTop: 'auto', paddingTop: 12 });

/** Near enough to the notes that nothing has to scroll. */
export const failure = style({ margin: '-4px 0 8px' });

export const buttons = style({ display: 'flex', justifyContent: 'center', gap: 10 });
