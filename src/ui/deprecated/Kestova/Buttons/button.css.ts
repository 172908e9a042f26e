/*
 * Styles Button in two layers. An appearance class such as "primary" only fills a set of CSS
 * variables, and the rules for rest, hover, press and disabling read them, so each state is
 * written once for all appearances. Those state rules weigh the same, so their order decides:
 * pressed beats hover, and disabled, being last, beats both. The label has a recipe of its own,
 * which spaces it from the icon.
 */
import { createVar, globalStyle } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { Label12, Label14, Label16 } from '../Typography';
import { focusRing } from './focusRing';

const { Buttons, Danger, Emphasis } = ZEP.Lt;

/**
 * These have values only where an appearance class sets them, so a button without one gets no
 * colours from here.
 */
const color = createVar();
const background = createVar();
const hoverBackground = createVar();
const pressedBackground = createVar();
const disabledColor = createVar();
const disabledBackground = createVar();

/**
 * The resting colours are passed in because they don't all come from `Buttons[family]`: primary
 * takes its label from `Emphasis`, and danger its ground from `Danger`. The label colour stays the
 * same on hover and press.
 */
const paint = (family: 'Primary' | 'Secondary' | 'Danger', label: string, ground: string) => ({
  vars: {
    [color]: label,
    [background]: ground,
    [hoverBackground]: Buttons[family].Hover.Bg,
    [pressedBackground]: Buttons[family].Pressed.Bg,
    [disabledColor]: Buttons[family].Disabled.Label,
    [disabledBackground]: Buttons[family].Disabled.Bg,
  },
});

/** Appearance and state come from the fixed class names "primary", "disabled", "active" and so on. */
export const button = recipe({
  base: {
    display: 'inline-flex',
    alignItems: 'center',
    boxSizing: 'border-box',
    border: 0,
    borderRadius: 5,
    background,
    color,
    fontFamily: 'inherit',
    textAlign: 'center',
    transition: `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`,
    transitionProperty: 'background-color, color',
    vars: { '--svg-icon-color': 'currentColor' },
    selectors: {
      '&.primary': paint('Primary', Emphasis.White, Buttons.Primary.Default.Bg),
      '&.secondary': paint(
        'Secondary',
        Buttons.Secondary.Default.Label,
        Buttons.Secondary.Default.Bg,
      ),
      '&.danger': paint('Danger', Buttons.Danger.Default.Label, Danger.Default),
      '&:focus-visible': focusRing,
      '&:hover': { background: hoverBackground },
      '&:active, &.active': { background: pressedBackground },
      '&.disabled': { background: disabledBackground, color: disabledColor, cursor: 'not-allowed' },
    },
  },
  variants: {
    size: {
      small: { ...Label12.VE_SB600, padding: '8px 12px' },
      medium: { ...Label14.VE_SB600, padding: '10px 16px' },
      large: { ...Label16.VE_SB600, padding: '12px 18px' },
    },
    alignment: {
      left: { justifyContent: 'flex-start' },
      center: { justifyContent: 'center' },
      right: { justifyContent: 'flex-end' },
    },
  },
});

// A recipe's own selectors must target the button itself, so a rule for its child has to be
// global. It keeps a long label from squeezing the icon.
globalStyle(`${button.classNames.base} > svg`, { flexShrink: 0 });

/**
 * The wider margin, 8px, faces the icon and the 6px one faces the edge. The icon comes first in
 * the markup, so for an icon at the right the label is moved ahead of it by `order`. An empty
 * label is hidden with its margins, which leaves a lone icon centred in the padding.
 */
export const label = recipe({
  base: { selectors: { '&:empty': { display: 'none' } } },
  variants: {
    iconSide: {
      left: { margin: '0 6px 0 8px' },
      right: { order: -1, margin: '0 8px 0 6px' },
    },
  },
});
