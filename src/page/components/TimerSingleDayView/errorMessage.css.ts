import { style } from '@vanilla-extract/css';
import { colors } from '../../theme';

export const errorMessage = style({
  minHeight: 18,
  color: colors.darkRed,
  fontSize: 12,
  lineHeight: '18px',
});
