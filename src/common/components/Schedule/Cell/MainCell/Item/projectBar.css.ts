import { style } from '@vanilla-extract/css';
import { DISABLED_ANIMATION } from '../../../styles/layout';

/** In px below the row's top, set on the title itself. */
export const textPinnedTopVar = '--textPinnedTopVar';

/** The bar of a milestone or a phase, also in the picture of a drag. */
export const bar = style({
  boxSizing: 'border-box',
  position: 'absolute',
  zIndex: 5,
  display: 'flex',
  alignItems: 'center',
  padding: '0 5px',
  outline: 'none',
  cursor: 'pointer',
  transition: 'top 0.4s ease',
  selectors: { [`.${DISABLED_ANIMATION} &`]: { transition: 'none' } },
});

const resize = style({
  position: 'absolute',
  top: 0,
  width: 5,
  height: '100%',
  cursor: 'ew-resize',
});

export const leftResize = style([resize, { left: 0 }]);

export const rightResize = style([resize, { right: 0 }]);

/** Above everything else of the row, where a pinned one may lie over other bars. */
export const title = style({
  minWidth: 0,
  overflow: 'hidden',
  zIndex: 10_000_000,
  fontSize: 12,
  selectors: { '&[data-pinned="true"]': { position: 'absolute', paddingLeft: 3 } },
});
