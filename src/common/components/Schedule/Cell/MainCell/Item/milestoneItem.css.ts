import { style } from '@vanilla-extract/css';
import { bar, textPinnedTopVar, title } from './projectBar.css';

export { milestoneBorderColorVar, milestoneCircle, milestoneColorVar } from './milestoneCircle.css';
export { leftResize, rightResize, textPinnedTopVar } from './projectBar.css';

export const box = style([bar, { borderRadius: 10, background: 'white' }]);

/** The dot and the name. */
export const text = style([
  title,
  {
    display: 'flex',
    alignItems: 'center',
    color: '#344765',
    lineHeight: '15px',
    selectors: {
      '&[data-pinned="true"]': { paddingTop: `calc(var(${textPinnedTopVar}) + 0.5px)` },
    },
  },
]);

export const textSpan = style({
  minWidth: 0,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
});
