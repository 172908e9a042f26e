/*
 * Styles the checkbox by attributes: data-state and data-disabled on the parts of the primitive,
 * aria-disabled and aria-readonly on the outer box. The button paints border and fill as two
 * pseudo-elements, and the indicator with the tick lies above both. A read-only box has
 * data-disabled too, so the rules that grey things out have to exclude aria-readonly.
 */
import { createVar, globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Label13, Label14 } from '@/ui/deprecated/Kestova/Typography';

const BLUE = '#2E5FE8';
const OUT_OF_REACH = '#A6B3C7';
/**
 * Names no property: whoever uses it has to say what it applies to, or everything is animated.
 */
const SOFTLY = `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`;

/**
 * Set on the indicator and inherited by the icon inside it.
 */
const svgIconColor = createVar();

/**
 * Button and label inherit pointerEvents, so a read-only box shows no hover colour and a click on
 * its text does nothing.
 */
export const checkbox = style({
  position: 'relative',
  display: 'inline-flex',
  justifyContent: 'center',
  alignItems: 'flex-start',
  boxSizing: 'border-box',
  selectors: { '&[aria-readonly="true"]': { pointerEvents: 'none' } },
});
// A global rule, since the selectors of a style may only target the element itself, not what lies
// in it.
globalStyle(`${checkbox} *`, { boxSizing: 'border-box' });

/**
 * Shared by border and fill, so that they cover each other exactly. transitionProperty has to
 * follow transition, because the shorthand sets it back to "all".
 */
const layer = {
  content: '',
  position: 'absolute',
  inset: 0,
  border: '1.5px solid #8290AA',
  borderRadius: 3,
  transition: SOFTLY,
  transitionProperty: 'border-color, opacity',
} as const;

/** The border is one layer; the fill that covers it when checked is another. */
export const checkboxButton = recipe({
  base: {
    position: 'relative',
    isolation: 'isolate',
    display: 'inline-flex',
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 0,
    border: 0,
    outline: 'none',
    background: 'none',
    '::before': { ...layer, zIndex: 0 },
    '::after': { ...layer, zIndex: 1, background: BLUE, opacity: 0 },
    selectors: {
      [`${checkbox}:hover &:not([data-disabled])::before`]: { borderColor: BLUE },
      '&[data-state="checked"]::after': { borderColor: BLUE, opacity: 1 },
      '&[data-disabled]': { pointerEvents: 'none' },
      [`${checkbox}:not([aria-readonly="true"]) &[data-disabled]::before`]: {
        borderColor: OUT_OF_REACH,
      },
      [`${checkbox}:not([aria-readonly="true"]) &[data-disabled]::after`]: {
        borderColor: OUT_OF_REACH,
        background: OUT_OF_REACH,
      },
      // The pale line alone can't be seen on white, so a blue one runs around it.
      '&:focus-visible::before': {
        outline: '2px solid #CFD8E5',
        borderRadius: 2,
        boxShadow: `0 0 0 3px ${BLUE}`,
      },
    },
  },
  variants: {
    size: {
      default: { minWidth: 16, minHeight: 16, margin: 4 },
      small: {
        minWidth: 20,
        minHeight: 20,
        '::before': { inset: 3 },
        '::after': { inset: 3 },
      },
    },
  },
});

/**
 * Lies over the border (zIndex 0) and the fill (1). It stays mounted when unchecked, so data-state
 * has to switch the colour, from black to white on the blue fill.
 */
export const indicator = style({
  position: 'relative',
  zIndex: 2,
  display: 'flex',
  vars: { [svgIconColor]: '#000' },
  selectors: { '&[data-state="checked"]': { vars: { [svgIconColor]: '#fff' } } },
});

/**
 * A stroke from CSS outranks the stroke attribute on the svg, so the variable decides, not the
 * "black" there.
 */
export const checkIcon = style({ stroke: svgIconColor });

/** The tick draws itself in with a small swing, and goes at once. */
export const checkIconPath = style({
  strokeDasharray: '10 11',
  strokeDashoffset: 10,
  transform: 'scale(1.25)',
  transformBox: 'fill-box',
  transformOrigin: 'center',
  selectors: {
    '[data-state="checked"] &': {
      strokeDashoffset: 0,
      transform: 'scale(1)',
      transition: `0.3s ${Settings.Easing.InOutBounce}`,
      transitionProperty: 'transform, stroke-dashoffset',
    },
  },
});

/**
 * The unset has to stand first, or it would wipe the declarations before it. An empty label isn't
 * displayed, so its margins take no room beside the box.
 */
export const label = recipe({
  base: {
    all: 'unset',
    marginLeft: 4,
    color: '#242C39',
    transition: `color ${SOFTLY}`,
    cursor: 'pointer',
    selectors: {
      // Holds in every size.
      '&&': { lineHeight: 1.3 },
      '&:empty': { display: 'none' },
      [`${checkbox}[aria-disabled="true"]:not([aria-readonly="true"]) &`]: {
        color: OUT_OF_REACH,
        cursor: 'default',
      },
    },
  },
  variants: {
    size: {
      default: { ...Label14.VE_R400, marginTop: 3 },
      small: { ...Label13.VE_R400, marginTop: 2 },
    },
  },
});
