import { style } from '@vanilla-extract/css';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { DisplayXS, TextM } from '@/ui/deprecated/Kestova/Typography';
import { colors, space } from '../../../theme';

const MOVE = `${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`;

export const frame = style({
  display: 'flex',
  flex: 1,
  minWidth: 0,
  minHeight: 0,
  // Unlike what is hidden, what is clipped can't be scrolled to by accident.
  overflow: 'clip',
});

export const strip = style({ display: 'flex', transition: `transform ${MOVE}` });

export const slide = style({
  display: 'flex',
  flex: 'none',
  flexDirection: 'column',
  // The wrapped screen may be longer than the window.
  ':last-child': { overflowY: 'auto' },
});

export const introduction = style({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100vw',
  height: '100vh',
  // The dots and the buttons stand there.
  paddingBottom: 139,
  color: colors.dark,
});

export const illustration = style({
  boxSizing: 'border-box',
  display: 'flex',
  // Large text takes the free place above the drawing.
  flex: '0 1 285px',
  minHeight: 0,
  alignItems: 'end',
  justifyContent: 'center',
  width: '100%',
});

export const title = style({ ...DisplayXS.VE_M500, margin: 0 });

export const text = style({
  ...TextM.VE_R400,
  maxWidth: 240,
  margin: `${space.xs}px 0 0`,
  textAlign: 'center',
});

export const dots = style({
  position: 'fixed',
  right: 0,
  bottom: 125,
  left: 0,
  display: 'flex',
  justifyContent: 'center',
  gap: space.xs,
});

export const dot = style({
  width: 12,
  height: 6,
  borderRadius: 6,
  background: colors.crayola,
  transition: `width ${MOVE}, background-color ${MOVE}`,
  selectors: {
    '&[data-current]': { width: 24, background: colors.dark },
  },
});

export const bar = style({
  position: 'fixed',
  right: space.m,
  bottom: space.m,
  left: space.m,
  display: 'flex',
  justifyContent: 'space-between',
});
