/*
 * Styles the insight badge and its parts. Each variant sets one colour variable and a background
 * on top of the shared base; text, focus outline and spinner strokes read the variable, so a new
 * state needs just its own pair of colours.
 */
import { createVar, globalStyle, style, styleVariants } from '@vanilla-extract/css';

/** Of the text, and of the arc that turns while a badge waits. */
export const colorVar = createVar();

export const base = style({
  boxSizing: 'border-box',
  position: 'relative',
  display: 'inline-flex',
  alignItems: 'center',
  justifyContent: 'center',
  flex: 'none',
  margin: 0,
  padding: '0 5px',
  border: '1px solid transparent',
  borderRadius: 6,
  color: colorVar,
  cursor: 'default',
  fontFamily: 'inherit',
  fontSize: 13,
  fontWeight: 500,
  fontVariantNumeric: 'tabular-nums',
  lineHeight: '20px',
  whiteSpace: 'nowrap',
  // The cards beneath let presses through.
  pointerEvents: 'auto',
  selectors: {
    '&:focus-visible': { outline: `2px solid ${colorVar}`, outlineOffset: 1 },
  },
});

// Reaches into the spinner's drawing, which has no class of its own here.
globalStyle(`${base} path`, { stroke: colorVar });

const look = (color: string, background: string) => ({ vars: { [colorVar]: color }, background });

/**
 * The base is part of each variant, so a badge needs no other class for its box. Info colours the
 * border that the base keeps transparent, which leaves the size unchanged.
 */
export const variants = styleVariants({
  neutral: [base, look('#344765', '#F8F7F9')],
  info: [base, look('#2E5FE8', '#EAF4FD'), { borderColor: colorVar }],
  warning: [base, look('#BD4B00', '#FFF1E7')],
  critical: [base, look('#CC1010', '#FFEFEF')],
});

/**
 * The doubled selector outweighs the base's cursor, whatever the order of the rules.
 */
export const clickable = style({ selectors: { '&&': { cursor: 'pointer' } } });

export const notClickable = style({ selectors: { '&&': { cursor: 'default' } } });

export const body = style({ display: 'inline-flex', alignItems: 'baseline', gap: 1 });

/** Keeps the badge as wide as it was. */
export const bodyLoading = style({ visibility: 'hidden' });

export const unit = style({ fontSize: 9, fontWeight: 600, lineHeight: '12px' });

/**
 * Out of the flow, so it adds no width; the base is the box it is centred in.
 */
export const spinner = style({ position: 'absolute', inset: 0, margin: 'auto' });

globalStyle(`${spinner} svg`, { width: '100%', height: '100%' });
