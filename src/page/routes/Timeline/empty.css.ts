import { style } from '@vanilla-extract/css';
import { colors } from '../../theme';

export const column = style({
  position: 'relative',
  // Less room is left above the drawer's bar while the week strip is open.
  top: 'min(0px, 50% - 215px)',
  display: 'flex',
  flex: '1 1 auto',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  height: '100%',
});

export const words = style({
  width: 200,
  margin: '20px 0 0',
  color: colors.dark,
  fontFamily: 'Inter',
  fontSize: 14,
  fontWeight: 500,
  lineHeight: '20px',
  textAlign: 'center',
});
