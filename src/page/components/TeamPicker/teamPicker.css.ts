import { style } from '@vanilla-extract/css';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Core } from '@/ui/deprecated/Kestova/Colors';
import { VE_E150, VE_E400 } from '@/ui/deprecated/Kestova/Elevations';
import { Label12, Label16 } from '@/ui/deprecated/Kestova/Typography';
import { colors, space } from '../../theme';

const MOVE = `${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`;

export const panel = style({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  gap: space.l,
  boxSizing: 'border-box',
  width: '100%',
  // Longer than the window, it ends below its last line.
  minHeight: 'fit-content',
  padding: `48px ${space.m}px ${space.xl}px`,
});

export const footer = style({ ...Label12.VE_R400, margin: 0 });

export const list = style({
  display: 'grid',
  width: '100%',
  maxWidth: 1100,
});

export const team = style({
  minWidth: 0,
  selectors: { '&:not(:last-child)': { paddingBottom: 32 } },
});

/** At the right end of the last row of the card, which is lifted: no name reaches there. */
export const underWay = style({
  position: 'relative',
  display: 'flex',
  justifyContent: 'flex-end',
  height: 16,
  margin: '-42px 20px 26px',
  color: colors.blue,
  pointerEvents: 'none',
});

/** In the room between two cards, so that one line moves nothing. */
export const failure = style({
  ...Label12.VE_R400,
  margin: `${space.xxs}px 0 0`,
  scrollMarginBottom: space.m,
  color: Core.Text.Critical,
  overflowWrap: 'anywhere',
  textAlign: 'center',
  textWrap: 'balance',
  selectors: { [`${team}:not(:last-child) > &`]: { marginBottom: `calc(-1lh - ${space.xxs}px)` } },
});

export const card = style({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  boxSizing: 'border-box',
  width: '100%',
  minWidth: 0,
  padding: 20,
  border: 0,
  borderRadius: 12,
  // Its edge where high contrast takes away the shadow.
  outline: '1px solid transparent',
  background: colors.surface0,
  fontFamily: 'inherit',
  cursor: 'pointer',
  ...VE_E150,
  transition: `transform ${MOVE}, box-shadow ${MOVE}`,
  selectors: {
    '&:hover, &:focus': { transform: 'translateY(-2px)', ...VE_E400 },
    '&:focus-visible': { outline: `1px solid ${colors.blue}`, outlineOffset: -1 },
  },
});

export const name = style({
  ...Label16.VE_SB600,
  maxWidth: '100%',
  margin: 0,
  color: colors.dark,
  overflowWrap: 'anywhere',
});

export const counts = style({
  ...Label12.VE_R400,
  margin: `${space.xxs}px 0 ${space.s}px`,
  color: Core.Text.Subdued,
});
