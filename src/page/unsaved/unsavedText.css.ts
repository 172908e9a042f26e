import { style } from '@vanilla-extract/css';
import { colors } from '../theme';

export const name = style({ color: colors.dark, fontWeight: 500, overflowWrap: 'anywhere' });

/** Long notes scroll in it, so that the buttons stay in sight. */
export const notes = style({
  maxHeight: 84,
  margin: '4px 0 8px',
  padding: '6px 8px',
  borderRadius: 5,
  background: '#edebf0',
  color: colors.dark,
  fontSize: 13,
  lineHeight: '18px',
  overflowY: 'auto',
  overflowWrap: 'anywhere',
  whiteSpace: 'pre-wrap',
  userSelect: 'text',
});
