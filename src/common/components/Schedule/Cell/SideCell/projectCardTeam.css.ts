import { style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { NARROW_WINDOW } from '../../styles/layout';
import { shownOnHover } from './card.css';

const control = style({
  position: 'absolute',
  display: 'flex',
  alignItems: 'center',
  height: 20,
  padding: 0,
  border: 0,
  background: 'white',
  color: '#242C39',
  fontFamily: 'inherit',
  fontWeight: 500,
  lineHeight: 1.33,
  whiteSpace: 'nowrap',
  cursor: 'pointer',
  '@media': { [NARROW_WINDOW]: { display: 'none' } },
});

const isCompact = { true: { fontSize: 12 }, false: { fontSize: 13 } };

export const toggle = recipe({
  base: [control, { right: 5 }],
  variants: {
    isCompact,
    color: {
      primary: { vars: { '--svg-icon-color': '#242C39' } },
      disabled: { vars: { '--svg-icon-color': '#A6B3C7' } },
    },
  },
});

export const people = style({ display: 'flex', alignItems: 'center', gap: 2 });

/** Lies over the toggle, which has nobody to show. */
export const assignButton = recipe({
  base: [control, { ...shownOnHover, right: 10, gap: 4 }],
  variants: { isCompact },
});
