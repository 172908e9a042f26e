import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';
import { COLOR_CHANGE, pointedAt } from '../../theme/pointedAt';

const MOVE = '0.3s ease-in-out';
const BAR_HEIGHT = 70;
const CORNER = 12;

export const backdrop = recipe({
  base: {
    position: 'fixed',
    zIndex: 3,
    inset: 0,
    borderRadius: CORNER,
    background: '#000',
    transition: 'opacity 0.3s',
  },
  variants: {
    isExtended: {
      // Pressed at the top of the window, too, it closes the drawer.
      true: { opacity: 0.5, WebkitAppRegion: 'no-drag' },
      false: { opacity: 0, pointerEvents: 'none' },
    },
  },
});

export const panel = recipe({
  base: {
    position: 'fixed',
    zIndex: 3,
    bottom: 0,
    left: 0,
    width: '100%',
    height: BAR_HEIGHT,
    borderRadius: `${CORNER}px ${CORNER}px 0 0`,
    background: colors.surface0,
    boxShadow: '0 -1px 10px rgb(37 40 43 / 12%)',
    // Where the system sets the colours, there are no shadows, and this shows.
    outline: '1px solid transparent',
    outlineOffset: -1,
    overflowX: 'hidden',
    overflowY: 'auto',
    overscrollBehavior: 'contain',
    // The ring of what has the focus stays whole.
    scrollPaddingBlock: 8,
    transition: `height ${MOVE}, padding ${MOVE}, bottom ${MOVE}`,
  },
  variants: {
    uiState: {
      HIDDEN: { bottom: -BAR_HEIGHT, boxShadow: 'none' },
      COLLAPSED: { overflowY: 'hidden' },
      EXTENDED: { height: '90%' },
    },
    hasItem: { true: {}, false: {} },
  },
  compoundVariants: [
    {
      variants: { uiState: 'COLLAPSED', hasItem: true },
      // Its button stays under the pointer.
      style: { cursor: 'pointer', ':hover': { paddingTop: 10 } },
    },
  ],
});

export const header = recipe({
  base: { position: 'relative', display: 'flex', overflow: 'hidden' },
  variants: { isExtended: { false: { height: BAR_HEIGHT } } },
});

export const hideButton = recipe({
  base: {
    position: 'absolute',
    top: 18,
    right: 18,
    display: 'flex',
    border: 0,
    borderRadius: 4,
    padding: 0,
    background: 'none',
    cursor: 'pointer',
    transition: `opacity 0.3s, ${COLOR_CHANGE}`,
    ...pointedAt,
    selectors: { '&:focus-visible': { outline: `2px solid ${colors.blue}` } },
  },
  variants: {
    isExtended: {
      false: {
        opacity: 0,
        visibility: 'hidden',
        pointerEvents: 'none',
        // Shown at once, so that it can take the focus.
        transition: 'opacity 0.3s, visibility 0.3s',
      },
    },
  },
});

export const body = recipe({
  base: { display: 'flex', flexDirection: 'column', margin: '0 16px', paddingBottom: 24 },
  variants: { isLocked: { true: { pointerEvents: 'none' } } },
});
