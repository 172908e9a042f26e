import { createVar, globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Animation';
import { Primary, ZEP } from '../Colors';
import { Label14, Label16 } from '../Typography';
import { focusedPlate, hiddenMark, plate, plated, shownPlate } from './plate';

const { Emphasis, Stroke, Surface } = ZEP.Lt;
const Zorl = Primary.Zorl.Light;

const createPair = () => ({ color: createVar(), background: createVar() });

const resting = createPair();
const hover = createPair();
const pressed = createPair();
const current = createPair();

const set = (pair: typeof resting, color: string, background: string) => ({
  [pair.color]: color,
  [pair.background]: background,
});

const CURVE = `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`;

export const list = style({
  position: 'relative',
  // An owner's inline style would put the menu under the page's panels.
  zIndex: '10002 !important',
  display: 'flex',
  flexDirection: 'column',
  margin: 0,
  border: 0,
  borderRadius: 10,
  padding: 6,
});
globalStyle(`${list}, ${list} *`, { boxSizing: 'border-box' });

export const title = style({
  ...Label16.VE_SB600,
  padding: 8,
  color: Emphasis.High,
  textAlign: 'left',
});

export const row = recipe({
  base: {
    ...plated,
    display: 'flex',
    flexShrink: 0,
    alignItems: 'center',
    height: 40,
    padding: '0 10px',
    outline: 'none',
    color: current.color,
    transition: `color ${CURVE}`,
    vars: { ...set(current, resting.color, resting.background), '--svg-icon-color': current.color },
    '::before': { ...plate, background: current.background },
  },
  variants: {
    appearance: {
      mirl: {
        vars: {
          ...set(resting, Emphasis.Medium, 'transparent'),
          ...set(hover, Emphasis.High, Surface.Surf4),
          ...set(pressed, Emphasis.High, Surface.Surf6),
        },
      },
      zorl: {
        vars: {
          ...set(resting, Emphasis.Medium, 'transparent'),
          ...set(hover, Zorl[9], Zorl[4]),
          ...set(pressed, Zorl[11], Zorl[6]),
        },
      },
    },
    hasIcon: { true: { paddingLeft: 8 } },
    hasCheckSlot: { true: { paddingRight: 8 } },
    isActive: { true: { vars: { [current.color]: hover.color } } },
    isClickable: {
      true: {
        cursor: 'pointer',
        selectors: {
          '&:hover, &:focus-visible': { vars: set(current, hover.color, hover.background) },
          '&:active': { vars: set(current, pressed.color, pressed.background) },
          '&:hover::before, &:active::before': shownPlate,
          '&:focus-visible::before': focusedPlate,
        },
      },
    },
  },
});

// A click always lands on the row itself.
const part = style({ pointerEvents: 'none' });

export const icon = style([part, { display: 'flex', flexShrink: 0, marginRight: 12 }]);
globalStyle(`${icon} svg *`, { transition: `stroke ${CURVE}, fill ${CURVE}` });

export const label = style([part, { ...Label14.VE_M500, flexGrow: 1 }]);

const slot = style([part, { ...Label14.VE_R400, flexShrink: 0, marginLeft: 12 }]);

export const shortcut = style([slot, { minWidth: 24, textAlign: 'center' }]);

export const check = recipe({
  base: [slot, { ...hiddenMark, display: 'flex' }],
  variants: { isActive: { true: { opacity: 1, transform: 'none' } } },
});

export const separator = style({
  flexShrink: 0,
  width: 'auto',
  height: 1,
  margin: '0 8px',
  border: 0,
  background: Stroke.Stroke2,
});

const rowClass = row.classNames.base;
globalStyle(`${rowClass} + ${rowClass}`, { marginTop: 4 });
globalStyle(`${rowClass} + ${separator}`, { marginTop: 4, marginBottom: 4 });
