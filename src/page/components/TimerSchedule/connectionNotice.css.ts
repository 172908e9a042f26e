import { createVar, fallbackVar, globalStyle, style } from '@vanilla-extract/css';
import { colors } from '../../theme';
import { panel } from '../errorContent.css';
import { panel as drawer } from '../TimerSingleDayView/focusedTimerDrawer.css';

export const screen = style([panel, { zIndex: 3 }]);

const SHEETS = `[aria-modal]:not([inert]), .${drawer.classNames.variants.uiState.EXTENDED}`;

export const bar = style({
  position: 'absolute',
  zIndex: 11,
  right: 16,
  bottom: 82,
  left: 16,
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  height: 40,
  padding: '0 16px 0 10px',
  borderRadius: 5,
  // Its edge where high contrast takes away the ground.
  outline: '1px solid transparent',
  background: colors.dark,
  color: colors.surface0,
  fontSize: 14,
  fontWeight: 500,
  pointerEvents: 'none',
  selectors: {
    // Over a sheet's head, beside what closes it: nothing that is typed or told there is covered. A press
    // would else go through to the shade, and close the sheet.
    [`:root:has(${SHEETS}) &`]: {
      top: 8,
      right: 48,
      bottom: 'auto',
      left: 8,
      pointerEvents: 'auto',
    },
  },
});

const barRoom = createVar();
globalStyle(`:root:has(${bar})`, { vars: { [barRoom]: '44px' } });

/** Lifts what stands at the same place, for as long as the bar is there. */
export const aboveNotice = { marginBottom: fallbackVar(barRoom, '0px') };

export const retry = style({
  marginLeft: 'auto',
  padding: 0,
  border: 0,
  background: 'none',
  color: 'inherit',
  font: 'inherit',
  textDecoration: 'underline',
  cursor: 'pointer',
  pointerEvents: 'auto',
});
