/*
 * Styles the toggle buttons and the row they stand in. The base of `toggleButton` decides once
 * which pair of colours belongs to which state, going by `data-state`, `data-disabled` and
 * `aria-readonly`. The `color` variants hold no selectors and only fill the variables of those
 * pairs, so a new variant has to set all six or some state is left without its colours. Appearance
 * and size add corners, height and type on top.
 */
import { createVar, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Kestova/Animation';
import { Core, Primary } from '../Kestova/Colors';
import { Label12, Label14 } from '../Kestova/Typography';

const Mirl = Primary.Mirl.Light;
const Zorl = Primary.Zorl.Light;

/**
 * The keys are the CSS properties that the variables feed, so a pair can be used as a style rule
 * as it stands, or spread into one.
 */
const createPair = () => ({ color: createVar(), backgroundColor: createVar() });

const on = createPair();
const off = createPair();
const hover = createPair();
/**
 * For an off button while it is held down, not for one that is on. A button held down is usually
 * hovered too, and both selectors weigh the same, so the `:active` rule has to come after the
 * `:hover` one.
 */
const onActive = createPair();
/**
 * The disabled rules name one attribute more than the plain on and off rules, and so win over
 * them.
 */
const disabledOff = createPair();
const disabledOn = createPair();

/**
 * Gives a pair its values inside `vars`: `set(on, Mirl[12], Mirl[3])` makes the words of an on
 * button `Mirl[12]` and its ground `Mirl[3]`.
 */
const set = (pair: typeof on, color: string, backgroundColor: string) => ({
  [pair.color]: color,
  [pair.backgroundColor]: backgroundColor,
});

/**
 * Keeps hover, press and focus looks off buttons that are read-only or disabled. `aria-readonly`
 * is tested for its value because `ToggleButton` writes it on ordinary buttons too, as "false";
 * for `data-disabled` its presence is enough.
 */
const canPress = ':not([aria-readonly="true"], [data-disabled])';

/** The state comes from the attributes of the button that the toggle group draws. */
export const toggleButton = recipe({
  base: {
    display: 'inline-flex',
    alignItems: 'center',
    justifyContent: 'center',
    border: 0,
    transition: `${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`,
    transitionProperty: 'background-color, color',
    selectors: {
      '&[aria-readonly="true"]': { outline: 0, cursor: 'default' },
      '&[data-hide-unchecked="true"][data-state="off"]': { display: 'none' },
      '&[data-state="on"]': on,
      '&[data-state="off"]': off,
      '&[data-disabled][data-state="off"]': { cursor: 'not-allowed', ...disabledOff },
      '&[data-disabled][data-state="on"]': { cursor: 'not-allowed', ...disabledOn },
      [`&[data-state="off"]:hover${canPress}`]: hover,
      [`&[data-state="off"]:active${canPress}`]: onActive,
      // The pale line alone can't be seen on white, so a blue one runs around it.
      [`&:focus-visible${canPress}`]: {
        position: 'relative',
        zIndex: 1,
        outline: `1px solid ${Mirl[4]}`,
        outlineOffset: 0,
        boxShadow: `0 0 0 3px ${Zorl[9]}`,
      },
    },
  },
  variants: {
    color: {
      default: {
        vars: {
          ...set(on, Zorl[11], Zorl[5]),
          ...set(off, Mirl[11], Mirl[2]),
          ...set(hover, Mirl[12], Mirl[4]),
          ...set(onActive, Mirl[12], Mirl[4]),
          ...set(disabledOff, Mirl[8], Mirl[2]),
          ...set(disabledOn, Mirl[8], Zorl[5]),
        },
      },
      nav: {
        vars: {
          ...set(on, Mirl[12], Mirl[3]),
          ...set(off, Core.Text.Subdued, 'transparent'),
          ...set(hover, Mirl[12], Core.ActionMirl.Hovered),
          ...set(onActive, Mirl[12], Core.ActionMirl.Pressed),
          ...set(disabledOff, Mirl[8], 'transparent'),
          ...set(disabledOn, Mirl[8], Mirl[4]),
        },
      },
      mirl: {
        vars: {
          ...set(on, Mirl[12], Mirl[5]),
          ...set(off, Mirl[12], Mirl[3]),
          ...set(hover, Mirl[12], Mirl[5]),
          ...set(onActive, Mirl[12], Mirl[7]),
          ...set(disabledOff, Mirl[8], 'transparent'),
          ...set(disabledOn, Mirl[8], Mirl[4]),
        },
      },
    },
    appearance: {
      pill: { borderRadius: 5 },
      stitched: {
        borderRadius: 0,
        selectors: {
          '&:first-of-type': { borderTopLeftRadius: 5, borderBottomLeftRadius: 5 },
          '&:last-of-type': { borderTopRightRadius: 5, borderBottomRightRadius: 5 },
        },
      },
    },
    size: {
      tiny: { ...Label12.VE_M500, height: 24, padding: '0 6px' },
      small: { ...Label12.VE_M500, height: 32, padding: '0 12px' },
      medium: { ...Label14.VE_M500, height: 40, padding: '0 16px' },
      large: { ...Label14.VE_M500, height: 44, padding: '0 16px' },
    },
  },
  compoundVariants: [
    { variants: { appearance: 'pill', size: 'tiny' }, style: { borderRadius: 4 } },
  ],
});

/**
 * Buttons stand 8px apart, or 4px in a tiny group, and wrap onto further lines when the row is
 * full. A stitched group replaces the gap with an inline one.
 */
export const toggleGroup = recipe({
  base: { display: 'flex', flexWrap: 'wrap' },
  variants: { gap: { default: { gap: 8 }, tiny: { gap: 4 } } },
});

/** The fainter words after a button's own. */
export const subLabel = style({ marginLeft: 4, fontWeight: 300 });
