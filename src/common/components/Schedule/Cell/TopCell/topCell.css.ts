import { globalStyle, style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';
import { HEADER_HEIGHT, shiftOnPaper } from '../../styles/layout';

const { primary, mirlLight11, lighterBlue } = legacyColors;
const TODAY = '[data-is-today="true"]';
const MONTHLY = '[data-date-view-type="monthly"]';
const DAILY = '[data-date-view-type="daily"]';
const WEEKLY = '[data-date-view-type="weekly"]';
/** Under the day's number. */
const TODAY_BAR_HEIGHT = 2;

export const frame = style({
  position: 'absolute',
  top: 0,
  display: 'flex',
  flexDirection: 'column',
  height: HEADER_HEIGHT,
  userSelect: 'none',
  '@media': { print: shiftOnPaper },
});

/** Lets the pointer through to the frame; only the dots of a day keep it. */
export const gridBackground = style({
  position: 'relative',
  // Above the time range, also that of the week before.
  zIndex: 6,
  display: 'flex',
  flex: 1,
  alignItems: 'flex-end',
  pointerEvents: 'none',
});

export const day = style({
  boxSizing: 'border-box',
  position: 'relative',
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  padding: `0 0 ${TODAY_BAR_HEIGHT}px 10px`,
  color: mirlLight11,
  fontSize: 13,
  lineHeight: '20px',
  whiteSpace: 'nowrap',
  selectors: {
    [`&${TODAY}`]: {
      marginRight: 1,
      color: primary,
      boxShadow: `inset 0 -${TODAY_BAR_HEIGHT}px ${primary}`,
    },
    [`&${MONTHLY}`]: { justifyContent: 'center', paddingLeft: 0 },
  },
});

/** In a narrow day the dots stand in the same box, below the number. */
const narrowLine = { height: 20, lineHeight: '16px' };

export const dayNumber = style({
  selectors: {
    [`${TODAY} &`]: {
      display: 'inline-block',
      width: 20,
      height: 20,
      borderRadius: '4px 4px 0 0',
      background: primary,
      color: 'white',
      textAlign: 'center',
    },
    [`${MONTHLY} &`]: narrowLine,
  },
});

/** The group of dots has its own room at both ends. */
export const dots = style({
  display: 'flex',
  // Rather fewer dots than a lock or hours that can't be read.
  minWidth: 8,
  overflow: 'hidden',
  selectors: {
    [`${WEEKLY} &`]: { justifyContent: 'flex-end', marginLeft: 'auto' },
    [`${DAILY} &`]: { marginLeft: -4 },
    [`${MONTHLY} &`]: {
      position: 'absolute',
      inset: `auto 0 ${TODAY_BAR_HEIGHT}px`,
      justifyContent: 'center',
      overflow: 'visible',
    },
  },
});

// Of any colour, they have to be seen on the box of today's number.
globalStyle(`${TODAY}${MONTHLY} ${dots} span`, { borderColor: 'white' });

export const lock = style({
  display: 'flex',
  flex: 'none',
  marginRight: 8,
  selectors: { [`${MONTHLY} &`]: { ...narrowLine, alignItems: 'flex-start', margin: 0 } },
});

globalStyle(`${MONTHLY} ${lock} svg`, { width: 14, height: 14 });

export const loggedHours = style({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  gap: 1,
  margin: '0 8px 0 auto',
  fontSize: 12,
  vars: { '--svg-icon-color': 'currentColor' },
  selectors: {
    '&[data-has-loggedtime="true"]': {
      padding: '0 4px 0 3px',
      borderRadius: 4,
      background: lighterBlue,
    },
  },
});
