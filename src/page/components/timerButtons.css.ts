import { style } from '@vanilla-extract/css';
import { colors } from '../theme';

export const round = style({
  display: 'flex',
  flex: 'none',
  padding: 4,
  border: 0,
  borderRadius: '50%',
  background: colors.dark,
  cursor: 'pointer',
  selectors: {
    // Stands over the colour that a button was given.
    '&:hover:not([aria-disabled=true])': { background: '#3b485d !important' },
    // Shows on every project colour.
    '&:focus-visible': {
      outline: 'none',
      boxShadow: `0 0 0 2px ${colors.surface0}, 0 0 0 4px ${colors.blue}`,
    },
  },
  '@media': { '(forced-colors: active)': { outline: '1px solid' } },
});

export const state = style({
  alignItems: 'center',
  justifyContent: 'center',
  width: 32,
  height: 32,
  transition: 'transform 0.3s ease-in-out',
  '@media': { '(prefers-reduced-motion: reduce)': { transition: 'none' } },
});

export const extended = style({
  // Over the shade of notes that are being written.
  zIndex: 2,
  transform: 'translateX(4px) scale(1.2)',
});
