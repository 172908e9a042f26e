import { globalStyle, style } from '@vanilla-extract/css';
import { ZEP } from '../../Kestova/Colors';

/** As high as the arrows at its sides reach. */
export const monthHeader = style({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  height: 36,
  // As much as the year keeps free behind it, for the caret.
  paddingRight: 8,
});

export const monthSelect = style({ display: 'inline-block', minWidth: 30, marginRight: 5 });

export const yearSelect = style({ display: 'inline-block' });

/** In the place of the tick, so that all labels line up. */
export const noTick = style({ width: 24, height: 24 });

export const monthDates = style({ outline: 'none' });

globalStyle(`${monthDates}:focus-visible td[id] > .hover-bg`, {
  position: 'absolute',
  zIndex: 1,
  top: 2,
  left: 'calc(50% - 15px)',
  width: 30,
  height: 30,
  borderRadius: 8,
  boxShadow: `inset 0 0 0 2px ${ZEP.Lt.Emphasis.Primary}`,
});
