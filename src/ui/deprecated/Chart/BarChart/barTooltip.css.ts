/*
 * Styles the tooltip of a column as a stack of flex rows with a label, hours and a share. The
 * label takes the spare width, which lines the figures up at the right edge. `TooltipRow` picks
 * between the two share styles and adds the class that colours the square.
 */
import { style } from '@vanilla-extract/css';
import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';
import { colors } from '../../Theme/colors';
import { LIGHT_PURPLE, MID_TEAL, PURPLE, TEAL } from '../chartColors';
import { getCheckerboardLight } from '../checkerboardLight';

// Wider only where the hours of a large team leave a label no room.
export const container = style({ minWidth: 250, paddingTop: 4 });

export const header = style({
  paddingBottom: 5,
  fontSize: 18,
  fontWeight: 'bold',
  textAlign: 'left',
});

export const row = style({
  display: 'flex',
  color: colors.charcoalGrey,
  fontSize: 14,
  fontWeight: 500,
  lineHeight: '24px',
  textAlign: 'left',
});

export const description = style({ flex: 1 });

/**
 * Digits of equal width keep the figures of successive rows in line.
 */
export const rawValue = style({
  paddingLeft: 8,
  textAlign: 'right',
  fontVariantNumeric: 'tabular-nums',
});

export const percentValue = style({
  boxSizing: 'border-box',
  // Of 1000 % and more it takes its room from the label.
  minWidth: 50,
  paddingLeft: 8,
  color: colors.blueGrey,
  fontSize: 14,
  fontVariantNumeric: 'tabular-nums',
  textAlign: 'right',
});

/**
 * Holds the class names of `percentValue` as well as its own, separated by a space, so it can't be
 * put into a selector as a single class.
 */
export const overtimeValue = style([percentValue, { color: colors.red }]);

export const rule = style({
  margin: '5px 0',
  border: 0,
  borderTop: `1px solid ${colors.lightGrey}`,
});

export const gap = style({ height: 10 });

/**
 * The swatch classes are plain names that must match the `swatch` strings given to `TooltipRow`; a
 * name without a selector here leaves the square without colour.
 */
export const keySquare = style({
  position: 'relative',
  top: 2,
  display: 'inline-block',
  width: 14,
  height: 14,
  marginRight: 7,
  borderRadius: 2,
  selectors: {
    '&.teal': { background: TEAL },
    '&.mid-teal': { background: MID_TEAL },
    '&.purple': { background: PURPLE },
    '&.light-purple': { background: LIGHT_PURPLE },
    '&.tentative-billable': { background: getCheckerboardLight(TEAL) },
    '&.tentative-nonbillable': { background: getCheckerboardLight(MID_TEAL) },
    '&.diagonal': {
      background: `${getDiagonalStripeGradient('#c1c1c1', -45)} 0 0 / 4px 4px`,
    },
  },
});
