import { style, styleVariants } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';
import { VE_FOCUS_OUTLINE } from '../Kestova/Focus';

/** In a low window it scrolls; 40 px are the popover's own room above and below. */
export const panel = style({
  maxHeight: 'calc(var(--radix-popover-content-available-height) - 40px)',
  overflowY: 'auto',
});

const icon = style({
  position: 'absolute',
  right: 5,
  display: 'flex',
  alignItems: 'center',
  height: 24,
});

export const calendarIcon = styleVariants({ plain: 3, labelled: 6 }, (bottom) => [
  icon,
  { bottom, pointerEvents: 'none' },
]);

export const clearButton = style([
  icon,
  {
    bottom: 6,
    padding: 0,
    border: 0,
    borderRadius: 4,
    outline: 'none',
    background: 'none',
    color: legacyColors.blueGrey,
    cursor: 'pointer',
    selectors: {
      '&:hover': { color: legacyColors.charcoalGrey },
      '&:focus-visible': VE_FOCUS_OUTLINE,
    },
  },
]);

export const wixedEndDateToggleWrapper = style({
  display: 'flex',
  justifyContent: 'flex-start',
  paddingTop: 16,
  borderTop: `1px solid ${legacyColors.black12}`,
});
