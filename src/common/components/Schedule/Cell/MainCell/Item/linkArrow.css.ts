import { style } from '@vanilla-extract/css';
import { duringGesture } from '../../../styles/layout';

const CONTAINER = '#schedule-container';

/** The surface over the grid on which all links are drawn. */
export const linkArrowTarget = style({
  position: 'absolute',
  zIndex: 9999,
  overflow: 'visible',
  visibility: 'hidden',
  opacity: 0,
  transition: 'opacity 0.15s',
  pointerEvents: 'none',
  '@media': { print: { display: 'none' } },
  selectors: { [`${CONTAINER}.show-link-lines &`]: { visibility: 'visible', opacity: 1 } },
});

/** What a row shows of the links on paper: over all that it has but its head. */
export const linkPiece = style({
  position: 'absolute',
  top: -1,
  left: 0,
  zIndex: 9,
  display: 'none',
  '@media': {
    print: { selectors: { [`${CONTAINER}.show-link-lines &`]: { display: 'block' } } },
  },
});

export const linkArrow = style({
  selectors: { [duringGesture]: { pointerEvents: 'none' } },
});

export const linkArrowPath = style({
  clipPath: 'url(#linkedTaskLineClip)',
  transition: 'all 0.25s',
  '@media': { print: { clipPath: 'none' } },
});

/** Shown under the pointer, but not while the end of another link is being chosen. */
export const linkArrowCircle = style({
  display: 'none',
  selectors: {
    [`${linkArrow}:hover &`]: { display: 'block', cursor: 'pointer' },
    [`${CONTAINER}.link-confirm-pending ${linkArrow} &`]: { display: 'none' },
  },
});

export const removeIcon = style([
  linkArrowCircle,
  { transform: 'translate(-8px, -8px) scale(0.66)', pointerEvents: 'none' },
]);
