import { style } from '@vanilla-extract/css';
import { colors, space } from '@/libs/theme/theme';

export const dialog = style({
  boxSizing: 'border-box',
  width: 280,
  padding: space.xl,
  border: 0,
  borderRadius: 10,
  // Its edge where high contrast takes away the shadow.
  outline: '1px solid transparent',
  color: colors.dark,
  boxShadow: '0 8px 24px rgb(23 26 29 / 25%)',
  '::backdrop': { borderRadius: 12, background: 'rgb(23 26 29 / 40%)' },
});

export const title = style({ margin: 0, fontSize: 18, fontWeight: 600 });

export const text = style({ margin: `${space.s}px 0 ${space.l}px`, fontSize: 16, lineHeight: 1.5 });

export const buttons = style({ display: 'flex', justifyContent: 'flex-end', gap: space.xs });

const button = style({
  height: 36,
  padding: `0 ${space.m}px`,
  border: 0,
  borderRadius: 6,
  font: 'inherit',
  fontSize: 14,
  fontWeight: 600,
  ':focus-visible': { outline: `2px solid ${colors.blue}`, outlineOffset: 2 },
});

export const cancel = style([
  button,
  {
    background: colors.surface100,
    color: colors.dark,
    ':hover': { background: colors.surface200 },
  },
]);

export const submit = style([
  button,
  { background: '#0b752e', color: colors.surface0, ':hover': { background: '#095c24' } },
]);
