import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';

export const layer = recipe({
  base: {
    position: 'absolute',
    zIndex: 10,
    top: 0,
    left: 0,
    display: 'flex',
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: '100%',
    borderRadius: 'inherit',
  },
  variants: {
    // While it shows, presses don't reach the card beneath.
    isVisible: { true: { pointerEvents: 'auto' }, false: { pointerEvents: 'none' } },
  },
});

export const veil = style({
  position: 'absolute',
  inset: 0,
  borderRadius: 'inherit',
  background: 'rgba(255, 255, 255, 0.75)',
});

export const aboveVeil = style({ position: 'relative' });
