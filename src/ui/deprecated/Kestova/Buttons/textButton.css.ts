/*
 * Styles TextButton in four appearances: two filled ones with a height and padding of their own,
 * and two underlined ones that sit in running text with its font. The base comes first, then the
 * appearances, then disabling, and last the combinations. Many of these rules weigh the same, so
 * that order is what lets the later ones win.
 */
import { globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Animation';
import { Core, Primary, ZEP } from '../Colors';
import { Label12 } from '../Typography';
import { focusRing } from './focusRing';

const Zorl = Primary.Zorl.Light;
const { Emphasis, Surface } = ZEP.Lt;

/**
 * In pixels; every svg directly inside an icon holder gets this width and height, whatever size it
 * was drawn in.
 */
const ICON_EDGE = 16;

/**
 * The font set here survives the base's `font: 'inherit'` only because variants come after the
 * base.
 */
const fill = {
  ...Label12.VE_SB600,
  minHeight: 28,
  padding: '0 10px',
  borderRadius: 5,
};

/**
 * Size and family come from the surrounding text, but the weight is fixed. The line starts at 40%
 * of the text's colour and takes it in full on hover.
 */
const underline = {
  borderRadius: 2,
  fontWeight: 500,
  textDecoration: 'underline',
  textDecorationThickness: 1,
  textUnderlineOffset: 3,
  textDecorationColor: 'color-mix(in srgb, currentColor 40%, transparent)',
};

/**
 * Covers a real press and the "active" class that TextButton adds for `state="active"`. It has to
 * follow `&:hover` in the filled appearances, because a pressed button is usually hovered too and
 * both set the background.
 */
const PRESSED = '&:active, &.active';

/**
 * The empty `hasIconLeft` and `hasIconRight` variants exist so that the combinations below can
 * name them: in a filled button, a side with an icon goes from 10px of padding to 8px. Doubling
 * the class with `&&` makes the disabled rules weigh as much as those for hover and press, and
 * their later place then decides. Moving `isDisabled` above `appearance` would let a disabled
 * button change its text colour when pressed.
 */
export const textButton = recipe({
  base: {
    display: 'inline-flex',
    alignItems: 'center',
    boxSizing: 'border-box',
    gap: 4,
    padding: 0,
    border: 0,
    background: 'none',
    font: 'inherit',
    textAlign: 'start',
    transition: `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`,
    transitionProperty: 'background-color, color, text-decoration-color',
    vars: { '--svg-icon-color': 'currentColor' },
    ':focus-visible': focusRing,
  },
  variants: {
    appearance: {
      'mirl-fill': {
        ...fill,
        background: Core.ActionMirl.Default,
        color: Emphasis.High,
        selectors: {
          '&:hover': { background: Core.ActionMirl.Hovered },
          [PRESSED]: { background: Core.ActionMirl.Pressed },
        },
      },
      'zorl-fill': {
        ...fill,
        background: Zorl[3],
        color: Emphasis.Primary,
        selectors: {
          '&:hover': { background: Zorl[5] },
          [PRESSED]: { background: Core.ActionZorl.Pressed, color: Zorl[11] },
        },
      },
      'mirl-underline': {
        ...underline,
        color: Emphasis.Medium,
        selectors: {
          '&:hover': { textDecorationColor: 'currentColor' },
          [PRESSED]: { color: Emphasis.High },
        },
      },
      'zorl-underline': {
        ...underline,
        color: Emphasis.Primary,
        selectors: {
          '&:hover': { textDecorationColor: 'currentColor' },
          [PRESSED]: { color: Zorl[11] },
        },
      },
    },
    hasIconLeft: { true: {} },
    hasIconRight: { true: {} },
    isDisabled: {
      true: { selectors: { '&&': { color: Emphasis.Disabled, cursor: 'not-allowed' } } },
    },
  },
  compoundVariants: (['mirl-fill', 'zorl-fill'] as const).flatMap((appearance) => [
    { variants: { appearance, hasIconLeft: true }, style: { paddingLeft: 8 } },
    { variants: { appearance, hasIconRight: true }, style: { paddingRight: 8 } },
    {
      variants: { appearance, isDisabled: true },
      style: { selectors: { '&&': { background: Surface.Surf2 } } },
    },
  ]),
});

/** Holds an icon, the tick or the text at the right. */
export const iconHolder = style({ display: 'inline-flex', flexShrink: 0 });
// Reaches the spinner as well, since its holder is composed from this class.
globalStyle(`${iconHolder} > svg`, { width: ICON_EDGE, height: ICON_EDGE });

/** The spinner comes in white. */
export const spinnerHolder = style([iconHolder]);
// Being composed, the spinner's holder has a class of its own besides the shared one, so only its
// paths are recoloured and other icons keep their strokes.
globalStyle(`${spinnerHolder} path`, { stroke: 'currentColor', strokeWidth: 1.5 });
