import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { legacyColors } from '@/libs/theme/legacyColors';

const { blueGrey, secondaryRedLight11 } = legacyColors;
const RADIUS = 3;

/** Rounds a box where its record really begins and ends. */
export const boxRoundedBordersMixin = style({
  selectors: {
    '&[data-is-start="true"]': { borderTopLeftRadius: RADIUS, borderBottomLeftRadius: RADIUS },
    '&[data-is-end="true"]': { borderTopRightRadius: RADIUS, borderBottomRightRadius: RADIUS },
  },
});

/** The layer that every drawn entity lies on. */
export const baseLayer = recipe({
  base: {
    position: 'absolute',
    display: 'flex',
    flexDirection: 'column',
    justifyContent: 'center',
    zIndex: 3,
    transition: 'top 0.2s ease, opacity 0.2s ease',
  },
  variants: {
    background: {
      transparent: { background: 'transparent' },
      white: { background: 'white' },
    },
    rounded: {
      start: { borderRadius: `${RADIUS}px 0 0 ${RADIUS}px` },
      end: { borderRadius: `0 ${RADIUS}px ${RADIUS}px 0` },
      both: { borderRadius: RADIUS },
      none: { borderRadius: 0 },
    },
    type: {
      base: {},
      ghost: { boxSizing: 'border-box', border: '1px solid rgba(0, 0, 0, 0.11)' },
    },
  },
  // No line where the entity goes on in the next cell.
  compoundVariants: [
    { variants: { type: 'ghost', rounded: 'start' }, style: { borderRight: 'none' } },
    { variants: { type: 'ghost', rounded: 'end' }, style: { borderLeft: 'none' } },
    {
      variants: { type: 'ghost', rounded: 'none' },
      style: { borderLeft: 'none', borderRight: 'none' },
    },
  ],
});

const resize = style({ position: 'absolute', zIndex: 5, cursor: 'ew-resize' });

const sideResize = { top: 0, width: 6, height: '100%' };

export const leftResize = style([resize, sideResize, { left: -3 }]);

export const rightResize = style([resize, sideResize, { right: -3 }]);

export const bottomResize = style([
  resize,
  { bottom: -2, left: 0, width: '100%', height: 7, cursor: 'ns-resize' },
]);

/** The tooltip of the bars of milestones and phases. */
export const projectItemHoverTooltip = style({
  minWidth: 120,
  maxWidth: 260,
  fontSize: 14,
  lineHeight: '15px',
  textAlign: 'left',
});

export const projectItemHoverTooltipHeader = style({
  marginTop: 15,
  marginBottom: 6,
  color: blueGrey,
  letterSpacing: -0.2,
  selectors: { '&:first-child': { marginTop: 4 } },
});

export const projectItemHoverTooltipContent = style({
  display: 'flex',
  alignItems: 'center',
  margin: '4px 0',
  fontWeight: 500,
});

export const projectItemHoverTooltipBudget = recipe({
  base: { marginLeft: 4, fontWeight: 400 },
  variants: {
    budget: {
      default: { color: blueGrey },
      over: { color: secondaryRedLight11 },
    },
  },
});
