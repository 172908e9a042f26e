import { style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';

const { mirlLight11, emphasisLow, stroke3 } = legacyColors;

/** Its content stands on the whole head: a time range lies behind the days. */
export const topBar = style({
  display: 'flex',
  alignItems: 'center',
  flex: 'none',
  minHeight: 28,
  fontSize: 13,
  lineHeight: '28px',
  whiteSpace: 'nowrap',
});

export const weekOfYear = style({ position: 'absolute', top: 0, left: 10, color: emphasisLow });

export const month = style({
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  color: mirlLight11,
  fontWeight: 500,
  textAlign: 'center',
});

/** Half of it belongs to the next week. */
export const divider = style({
  position: 'absolute',
  top: 10,
  right: -0.5,
  zIndex: 6,
  width: 1,
  height: 10,
  background: stroke3,
});
