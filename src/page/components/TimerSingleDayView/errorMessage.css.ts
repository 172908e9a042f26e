import { style } from '@vanilla-extract/css';
import { colors } from '../../theme';

export const errorMessage = style({
  height: 18,
  color: colors.darkRed,
  fontSize: 12,
  lineHeight: '18px',
  textAlign: 'center',
});
