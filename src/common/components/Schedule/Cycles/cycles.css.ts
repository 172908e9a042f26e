import { style, styleVariants } from '@vanilla-extract/css';
import { ZEP } from '@/common/kestova/colors';
import { shiftOnPaper } from '../styles/layout';
import { ACTIVE_MONTH_INDICATOR_OFFSET_TOP } from './Cycles.constants';

const HEIGHT = 25;
const { Brand, Default, Subdued } = ZEP.Lt.Icon;
const PALE = '#A6B3C7';

export const band = style({
  position: 'absolute',
  top: 5,
  zIndex: 100,
  display: 'flex',
  alignItems: 'center',
  height: HEIGHT,
  // What lies beyond the last week would widen the grid; `hidden` would hold the titles.
  overflowX: 'clip',
  // The heads of the weeks below are pressed and dragged over.
  pointerEvents: 'none',
  '@media': { print: shiftOnPaper },
});

export const cycleRow = style({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  height: HEIGHT,
});

export const section = style({
  display: 'flex',
  flex: 'none',
  alignItems: 'center',
  justifyContent: 'center',
  maxHeight: 16,
});

const line = style({ flex: 'none', height: 1 });

export const spans = styleVariants({
  active: [line, { background: Brand }],
  inactive: [line, { background: PALE }],
});

const part = style({ flex: '1 1 0', minWidth: 0, height: 1 });

export const emptyPart = part;

export const lineParts = styleVariants({
  active: [part, { background: Brand }],
  inactive: [part, { background: PALE }],
});

const dot = style({
  boxSizing: 'border-box',
  flex: 'none',
  width: 8,
  height: 8,
  borderRadius: '50%',
});

export const dots = styleVariants({
  active: [dot, { background: Brand }],
  inactive: [dot, { border: `1px solid ${PALE}` }],
});

export const cooldownLine = style({ display: 'block', width: '100%', height: 1 });

export const cooldownDashes = style({
  stroke: PALE,
  strokeWidth: 0.8,
  strokeDasharray: '2 3',
  strokeLinecap: 'round',
});

export const titleRow = style({
  position: 'absolute',
  top: 0,
  left: 0,
  zIndex: 200,
  display: 'flex',
  width: '100%',
});

export const titleSpacer = style({ flex: 'none', height: 0 });

export const titleBox = style({ flex: 'none', height: HEIGHT });

export const hoverable = style({ pointerEvents: 'auto' });

export const stickyTitle = style({
  position: 'sticky',
  zIndex: 100,
  display: 'inline-flex',
  alignItems: 'center',
  height: HEIGHT,
  whiteSpace: 'nowrap',
  pointerEvents: 'auto',
});

export const pill = style({
  boxSizing: 'border-box',
  display: 'flex',
  alignItems: 'center',
  gap: 5,
  height: 21,
  padding: '0 6px',
  background:
    'linear-gradient(90deg, rgba(243, 242, 245, 0) 0%, #F3F2F5 3.57%, #F3F2F5 93.6%, rgba(243, 242, 245, 0) 100%)',
  color: Default,
  fontSize: 13,
  fontWeight: 500,
  letterSpacing: '-0.1px',
  lineHeight: '11px',
});

export const titles = styleVariants({
  active: [pill, { width: '100%', color: Default }],
  inactive: [pill, { width: '100%', color: Subdued }],
});

export const titleIcon = style({ flex: 'none' });

export const titleName = style({
  maxWidth: '10ch',
  overflow: 'hidden',
  lineHeight: 1.2,
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
});

export const monthRow = style({
  position: 'absolute',
  top: 0,
  left: 0,
  display: 'flex',
  alignItems: 'center',
  width: '100%',
  height: HEIGHT,
});

export const monthLabel = style([
  pill,
  { position: 'absolute', justifyContent: 'center', fontWeight: 400, textAlign: 'center' },
]);

export const activeMonth = style({ position: 'sticky', zIndex: 300, pointerEvents: 'none' });

export const activeMonthLabel = style([
  pill,
  {
    position: 'absolute',
    top: ACTIVE_MONTH_INDICATOR_OFFSET_TOP,
    width: '100%',
    whiteSpace: 'nowrap',
    // From the heads of the rows to the cycle's title, or what scrolls by would show at its ends.
    '::before': {
      content: '',
      position: 'absolute',
      inset: '0 -4px 0 -2px',
      zIndex: -1,
      background: '#F3F2F5',
    },
  },
]);
