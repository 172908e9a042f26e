import { style } from '@vanilla-extract/css';
import {
  HEADER_HEIGHT,
  inSingleUserSchedule,
  NARROW_SIDE_COLUMN_WIDTH,
  NARROW_WINDOW,
  SIDE_COLUMN_WIDTH,
} from '@/common/components/Schedule/styles/layout';

export const HEIGHT = 640;
const BAR_HEIGHT = 48;
const SCHEDULE_RISE = 4;

/** The labels above the weeks are made for it. */
export const HEADER_GROUND = '#F3F2F5';

/** The window of a web app: a bar, and the schedule below it. */
export const frame = style({
  vars: { '--screen-height': `${HEIGHT - BAR_HEIGHT}px` },
  // The grid's pieces measure themselves by the window, less 60px of navigation.
  width: 'max(880px, min(1180px, 100vw - 420px))',
  height: HEIGHT,
  overflow: 'hidden',
  // Dialogs lie over all of it.
  isolation: 'isolate',
  borderRadius: 8,
  boxShadow: '0 0 0 1px #E7E5EB',
  background: 'white',
  fontFamily: 'Inter',
  '@media': { print: { width: 'max-content', height: 'auto', overflow: 'visible' } },
});

export const bar = style({
  display: 'flex',
  alignItems: 'center',
  gap: 16,
  boxSizing: 'border-box',
  height: BAR_HEIGHT,
  padding: '0 16px',
  '@media': { [NARROW_WINDOW]: { gap: 8, padding: '0 8px' } },
});

export const group = style({
  display: 'flex',
  gap: 2,
  padding: 2,
  borderRadius: 8,
  background: '#F4F3F6',
});

export const choice = style({
  height: 28,
  padding: '0 12px',
  border: 0,
  borderRadius: 6,
  background: 'transparent',
  color: '#5F5A6B',
  font: '500 13px/20px Inter',
  whiteSpace: 'nowrap',
  cursor: 'pointer',
  '@media': { [NARROW_WINDOW]: { padding: '0 5px' } },
  ':hover': { color: '#242C39' },
  ':focus-visible': { outline: '2px solid #2E5FE8' },
  selectors: {
    '&[aria-pressed="true"]': {
      background: 'white',
      boxShadow: '0 1px 2px rgba(36, 44, 57, 0.16)',
      color: '#242C39',
    },
  },
});

export const modes = style([choice, { marginLeft: 'auto', background: '#F4F3F6' }]);

export const schedule = style({
  position: 'relative',
  // The schedule begins above its place.
  top: SCHEDULE_RISE,
  height: HEIGHT - BAR_HEIGHT - SCHEDULE_RISE,
  '@media': { print: { height: 'auto' } },
});

/** The schedule of a single person takes itself to be as wide as the window. */
export const scroller = style({ '@media': { screen: { width: '100% !important' } } });

/** The heads of the weeks. */
export const weeks = style({
  position: 'relative',
  left: SIDE_COLUMN_WIDTH,
  height: HEADER_HEIGHT,
  // The corner stands beside it.
  marginBottom: -HEADER_HEIGHT,
  selectors: { [inSingleUserSchedule]: { left: 0 } },
  '@media': { [NARROW_WINDOW]: { left: NARROW_SIDE_COLUMN_WIDTH } },
});

/** The schedule takes its header to go 4px further down than its corner. */
export const corner = style({
  position: 'sticky',
  left: 0,
  zIndex: 1000,
  width: SIDE_COLUMN_WIDTH,
  height: HEADER_HEIGHT - 4,
  selectors: { [inSingleUserSchedule]: { display: 'none' } },
  '@media': { [NARROW_WINDOW]: { width: NARROW_SIDE_COLUMN_WIDTH } },
  '::before': {
    content: '',
    position: 'absolute',
    inset: '0 0 -4px',
    borderRight: '1px solid #E7E5EB',
    borderBottom: '1px solid #E7E5EB',
    background: HEADER_GROUND,
  },
});
