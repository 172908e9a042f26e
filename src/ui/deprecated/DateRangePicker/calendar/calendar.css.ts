import { globalStyle, style } from '@vanilla-extract/css';
import { ZEP } from '../../Kestova/Colors';
import { VE_FOCUS_OUTLINE } from '../../Kestova/Focus';

/** As high as the arrows at its sides reach. */
export const monthHeader = style({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 5,
  height: 36,
});

export const headerSelect = style({
  appearance: 'none',
  fieldSizing: 'content',
  padding: 0,
  border: 0,
  borderRadius: 4,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  cursor: 'pointer',
  selectors: { '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none' } },
});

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
