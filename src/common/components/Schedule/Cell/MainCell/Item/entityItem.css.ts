import { globalStyle, style } from '@vanilla-extract/css';

/** Of the box inside its layer. */
export const Z_INDEX = 2;

/** The width that an item's icons take from its first text row, as a CSS length. */
export const iconGroupWidthVar = '--iconGroupWidthVar';
export const iconsContainerBgVar = '--iconsContainerBgVar';

const SINGLE_DAY = '#schedule-container.single-day-schedule';
const SINGLE_DAY_TIMER = `${SINGLE_DAY}.timer-view`;
const LOG_MY_TIME = '#schedule-container.single-user-schedule.log-time-view';
const LOG_TIME_GRID = '#schedule-container.log-time-view:not(.timer-view)';

const FULL_DAY = '&[data-full-day="true"]';
const PINNED_TIMEOFF = '&[data-pinned-timeoff="true"]';
const SEVERAL_ROWS = '&[data-more-than-one-row="true"]';

const TIMER_BOX_PADDING = 8;

/** Up to the outer edge of a box's line, or the lowest boxes would cut off the feet of letters. */
const clippedAtLine = { overflow: 'clip', overflowClipMargin: 1 };

/** The coloured box of a task, time off or logged time, also in the picture of a drag. */
export const entityItemBox = style({
  boxSizing: 'border-box',
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  height: '100%',
  ...clippedAtLine,
  zIndex: Z_INDEX,
  padding: '0 5px',
  fontSize: 13,
  transition: 'opacity 0.12s ease',
  vars: { '--svg-icon-color': 'var(--fg-color, currentColor)' },
  selectors: {
    '&[data-rounded="true"][data-is-start="true"]': {
      borderTopLeftRadius: 3,
      borderBottomLeftRadius: 3,
    },
    '&[data-rounded="true"][data-is-end="true"]': {
      borderTopRightRadius: 3,
      borderBottomRightRadius: 3,
    },
    [`${SINGLE_DAY} &`]: { fontSize: 15 },
    [`${SINGLE_DAY_TIMER} &`]: {
      padding: `6px ${TIMER_BOX_PADDING}px ${TIMER_BOX_PADDING}px`,
      fontSize: 13,
    },
  },
});

/** There the first letter of a low box stays, and what finds no room beside it goes. */
const MONTH_DAY = '(max-width: 27px)';

/** The layout of a box too low for rows of text. */
export const singleRow = style({
  display: 'flex',
  flexDirection: 'row-reverse',
  alignItems: 'center',
  width: '100%',
  lineHeight: '14px',
  '@container': { [MONTH_DAY]: { justifyContent: 'flex-end' } },
});

const itemColors = { color: 'var(--fg-color)', backgroundColor: 'var(--bg-color)' };

export const firstTextElement = style({
  ...itemColors,
  flexShrink: 0,
  width: `calc(100% - var(${iconGroupWidthVar}, 0px))`,
  height: 16,
  overflow: 'hidden',
  fontWeight: 400,
  wordBreak: 'break-all',
  '@container': {
    [MONTH_DAY]: { selectors: { [`${singleRow} > &`]: { minWidth: 10 } } },
  },
  selectors: {
    [`${singleRow} > &`]: { flexShrink: 1 },
    [`${SINGLE_DAY} &`]: { height: 17, fontWeight: 500 },
    [`${LOG_MY_TIME} &`]: { fontWeight: 600 },
    [`${SINGLE_DAY_TIMER} &`]: { height: 16, fontWeight: 500, lineHeight: '16px' },
  },
});

export const otherTextElement = style({
  ...itemColors,
  lineHeight: '16px',
  transform: 'translateY(-1px)',
  selectors: {
    [`${SINGLE_DAY} ${firstTextElement} + &`]: { transform: 'none' },
    [`${SINGLE_DAY_TIMER} &`]: { transform: 'translateY(1.5px)' },
  },
});

/** The layout of every box that isn't a narrow one. */
export const boxInner = style({
  boxSizing: 'border-box',
  display: 'flex',
  height: '100%',
  ...clippedAtLine,
  lineHeight: '15px',
  whiteSpace: 'nowrap',
  selectors: {
    '&[data-zero-rows="true"]': { containerType: 'inline-size' },
    '&[data-zero-rows="false"]': { flexDirection: 'column', paddingTop: 1 },
    [FULL_DAY]: { paddingTop: 4, whiteSpace: 'normal' },
    [PINNED_TIMEOFF]: { paddingTop: 4 },
    [`${LOG_MY_TIME} &`]: { width: '100%', paddingRight: 0 },
    // Time off runs from side to side there, while its words keep in line with those of the cards.
    [`${SINGLE_DAY_TIMER} &`]: {
      position: 'relative',
      width: 'auto',
      height: `calc(100% + ${TIMER_BOX_PADDING}px)`,
      margin: '0 13px 0 15px',
    },
  },
});

globalStyle(`${SINGLE_DAY_TIMER} ${boxInner} ${firstTextElement}`, {
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
});

globalStyle(`${boxInner} svg:not(:last-child)`, { boxSizing: 'content-box', paddingRight: 4 });

export const singleRowRightSide = style({
  display: 'flex',
  flex: 1,
  flexDirection: 'row-reverse',
  alignItems: 'center',
  gap: 4,
  height: '100%',
  paddingLeft: 4,
});

export const singleRowIcons = style({
  display: 'flex',
  height: 12,
  transform: 'translateY(-1px)',
});

export const hourElement = style({
  position: 'absolute',
  right: 4,
  bottom: 2,
  zIndex: 2,
  // What finds no room is cut off at its end: minutes alone would read as hours.
  maxWidth: 'calc(100% - 4px)',
  overflowX: 'clip',
  borderRadius: 2,
  backgroundColor: 'var(--bg-color)',
  selectors: {
    [`${singleRow} &`]: { position: 'relative', right: -1, bottom: 1, maxWidth: 'none' },
    [`${LOG_TIME_GRID} ${boxInner}:has(~ ${boxInner}) &`]: { display: 'none' },
  },
});

globalStyle(`${hourElement} svg`, { verticalAlign: -3 });

/** Hides the text under the icons. */
export const iconsContainerWrapper = style({
  position: 'absolute',
  top: 0,
  right: 6,
  zIndex: 1,
  borderRadius: 2,
  background: `var(${iconsContainerBgVar})`,
  selectors: { [FULL_DAY]: { top: 6 }, [PINNED_TIMEOFF]: { top: 6 } },
});

export const iconsContainer = style({ display: 'flex', paddingTop: 2, paddingLeft: 3 });

/** The layout of a box one day wide in the month view. */
export const narrowBoxInner = style({
  position: 'absolute',
  bottom: 3,
  left: 0,
  display: 'flex',
  flexDirection: 'column-reverse',
  alignItems: 'center',
  justifyContent: 'flex-start',
  width: '100%',
  height: 'calc(100% - 6px)',
  selectors: {
    [SEVERAL_ROWS]: { bottom: 2, height: 'calc(100% - 3px)' },
    '&[data-single-row="true"]': { justifyContent: 'center' },
    [FULL_DAY]: { justifyContent: 'flex-end', height: 'calc(100% - 8px)' },
    [PINNED_TIMEOFF]: { height: 'calc(100% - 8px)' },
  },
});

globalStyle(`${narrowBoxInner} div`, { lineHeight: '14px' });
globalStyle(`${narrowBoxInner} svg`, { minHeight: 15 });

export const narrowText = style({ selectors: { [`${narrowBoxInner} &`]: { lineHeight: '15px' } } });

export const narrowHours = style({
  selectors: {
    [SEVERAL_ROWS]: {
      display: 'flex',
      flex: 1,
      flexDirection: 'column',
      justifyContent: 'flex-end',
    },
  },
});
