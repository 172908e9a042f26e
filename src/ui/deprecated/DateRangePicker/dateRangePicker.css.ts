/*
 * Styles the date-range field: its stepping buttons, the typed dates with their frame, and the
 * popover with its calendars. Direction and width are read from data attributes on the elements,
 * so the markup must set these for the matching selectors to apply.
 */
import { style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';
import { Settings } from '../Kestova/Animation';
import { Primary, ZEP } from '../Kestova/Colors';
import { VE_FOCUS_OUTLINE } from '../Kestova/Focus';
import { Label14, Label16 } from '../Kestova/Typography';

/**
 * Renamed because Primary is already imported as another set of colours.
 */
const { High, Medium, Primary: BLUE } = ZEP.Lt.Emphasis;
const { Duration, Easing } = Settings;

/**
 * Spread this first: the styles that use it add to or override its values, such as paddingTop over
 * padding.
 */
const plainButton = {
  padding: 0,
  border: 0,
  background: 'none',
  cursor: 'pointer',
} as const;

export const row = style({ display: 'flex', alignItems: 'center' });

/**
 * The doubled class outweighs rules with a single class, whatever their order in the stylesheet.
 */
export const fieldLabel = style({ selectors: { '&&': { margin: '0 16px 0 0' } } });

/**
 * The quarter turns carry the icon's rounded bottom corners to the left for data-left and to the
 * right otherwise, so a pair is rounded on its outside.
 */
export const iconButton = style({
  ...plainButton,
  height: 34,
  borderRadius: 4,
  transform: 'rotate(-90deg)',
  selectors: {
    // Its frame lies on that of the one before it.
    '&:not([data-left])': { marginLeft: -1, marginRight: 14 },
    '&[data-left]': { transform: 'rotate(90deg)' },
    '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none', zIndex: 1 },
  },
});

/**
 * Padding and border come on top of the icon's size: 10 px in all, so an icon of 24 px fills the
 * button's 34.
 */
export const framedIcon = style({
  vars: { '--svg-icon-color': Medium },
  boxSizing: 'content-box',
  display: 'block',
  padding: 4,
  border: '1px solid #e2e2e2',
  borderRadius: '0 0 4px 4px',
});

/**
 * The attribute's presence alone counts, so leave it out rather than setting it to "false".
 */
export const trigger = style({
  display: 'flex',
  justifyContent: 'center',
  selectors: { '&[data-full-width]': { width: '100%' } },
});

/**
 * The frame reaches 8 px to the left, 2 to the right, 5 up and 4 down without moving the layout.
 * Isolation keeps its negative z-index inside this wrapper, behind the text but not behind the
 * page. transitionProperty must follow the transition shorthand, which would otherwise reset it.
 */
export const dateInputWrapper = style({
  ...Label16.VE_SB600,
  position: 'relative',
  isolation: 'isolate',
  display: 'inline-flex',
  alignItems: 'center',
  color: High,
  whiteSpace: 'pre',
  '::before': {
    content: '',
    position: 'absolute',
    zIndex: -1,
    top: -5,
    left: -8,
    boxSizing: 'border-box',
    width: 'calc(100% + 10px)',
    height: 'calc(100% + 9px)',
    border: `1px solid ${BLUE}`,
    borderRadius: 4,
    background: Primary.Zorl.Light[3],
    opacity: 0,
    transition: `${Duration.Short} ${Easing.InOutCurve}`,
    transitionProperty: 'opacity, background-color',
  },
  selectors: {
    '&:hover::before': { opacity: 1 },
    '&:active::before, &.active::before': { background: Primary.Zorl.Light[5], opacity: 1 },
  },
});

/**
 * Transparent, so that the wrapper's frame and fill show through. Inputs don't take their font
 * from the parent unless told to.
 */
export const dateInput = style({
  width: 116,
  maxWidth: 116,
  height: '100%',
  padding: 0,
  border: 0,
  outline: 'none',
  background: 'transparent',
  color: BLUE,
  font: 'inherit',
  textAlign: 'center',
});

/**
 * Presses on the hyphen go to what lies beneath it.
 */
export const hyphen = style({ pointerEvents: 'none' });

export const toggleButton = style({
  ...plainButton,
  vars: { '--svg-icon-color': BLUE },
  display: 'flex',
  borderRadius: 4,
  selectors: { '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none' } },
});

// What the popover has around it takes 28 px of the width; that and the row above, 74 of the height.
export const panel = style({
  width: 'min(510px, var(--radix-popover-content-available-width, 538px) - 28px)',
  textAlign: 'left',
});

/** Scrolls in a small window; the menu in the row above it stays whole. */
export const calendars = style({
  maxHeight: 'calc(var(--radix-popover-content-available-height, 100vh) - 74px)',
  overflow: 'auto',
  whiteSpace: 'nowrap',
});

export const selectorRow = style({
  ...Label14.VE_R400,
  display: 'flex',
  alignItems: 'center',
  gap: 5,
  paddingBottom: 15,
  borderBottom: `1px solid ${legacyColors.black12}`,
});

/**
 * Sets no side of its own, only the top. The faded look needs the native disabled attribute;
 * aria-disabled doesn't match it.
 */
export const paginationArrow = style({
  ...plainButton,
  position: 'absolute',
  zIndex: 1,
  top: 0,
  paddingTop: 14,
  outline: 'none',
  whiteSpace: 'nowrap',
  selectors: {
    '&:disabled': { opacity: 0.25, cursor: 'default', pointerEvents: 'none' },
  },
});

/**
 * The button drops its own outline, so keyboard focus is drawn around the icon instead. The turn
 * depends on data-left on the direct parent.
 */
export const paginationArrowIcon = style({
  vars: { '--svg-icon-color': Medium },
  display: 'block',
  borderRadius: 4,
  transform: 'rotate(-90deg)',
  selectors: {
    '[data-left] > &': { transform: 'rotate(90deg)' },
    ':focus-visible > &': VE_FOCUS_OUTLINE,
  },
});
