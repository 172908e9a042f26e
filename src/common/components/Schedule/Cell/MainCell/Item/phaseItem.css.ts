import { type StyleRule, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { bar, textPinnedTopVar, title } from './projectBar.css';

export { leftResize, rightResize, textPinnedTopVar } from './projectBar.css';

export const phaseColorVar = '--phaseColor';
export const phaseBorderColorVar = '--phaseBorderColor';
export const phaseTransparentBgColorVar = '--phaseTransparentBgColor';

const FOOT_SIZE = 4;

/** The bar's bottom corners stand on two feet. */
const onFeet = (foot: StyleRule, left: StyleRule, right: StyleRule): StyleRule => ({
  '::before': { ...foot, ...left },
  '::after': { ...foot, ...right },
});

const hollow = (barLine: string, footLine: string): StyleRule => {
  const background = `var(${phaseTransparentBgColorVar})`;
  const color = `var(${phaseBorderColorVar})`;
  const foot = {
    boxSizing: 'border-box',
    // Skewed, it opens the bar's lower line and ends as far below it as a filled one.
    bottom: 1 - FOOT_SIZE,
    height: FOOT_SIZE + 1,
    border: `${footLine} ${color}`,
    borderTop: 'none',
    background,
  } as const;
  return {
    border: `${barLine} ${color}`,
    background,
    ...onFeet(
      foot,
      { left: -1, borderRight: 'none', transform: 'skewY(-45deg)' },
      { right: -1, borderLeft: 'none', transform: 'skewY(45deg)' },
    ),
  };
};

const filled: StyleRule = {
  background: `var(${phaseColorVar})`,
  ...onFeet(
    { top: '100%', background: `var(${phaseColorVar})` },
    { left: 0, clipPath: 'polygon(0 0, 100% 0, 0 100%)' },
    { right: 0, clipPath: 'polygon(0 0, 100% 0, 100% 100%)' },
  ),
};

const emptyFoot = {
  content: '',
  position: 'absolute',
  width: FOOT_SIZE,
  height: FOOT_SIZE,
} as const;

export const box = recipe({
  base: [bar, { borderRadius: '3px 3px 0 0', '::before': emptyFoot, '::after': emptyFoot }],
  variants: {
    /** By `ProjectStatus`. */
    status: {
      0: hollow('1.3px dashed', '2px dotted'),
      1: hollow('1px solid', '1px solid'),
      2: filled,
    },
  },
  defaultVariants: { status: 2 },
});

export const text = style([
  title,
  {
    lineHeight: '16px',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    selectors: {
      '&[data-pinned="true"]': { paddingTop: `calc(var(${textPinnedTopVar}) + 2px)` },
    },
  },
]);

/** Before the name in the tooltip. */
export const phaseCircle = style({
  width: 10,
  minWidth: 10,
  height: 10,
  marginRight: 6,
  borderRadius: 5,
});
