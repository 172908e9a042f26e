import { createVar, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Label13, Label14, Label16 } from '@/ui/deprecated/Kestova/Typography';
import { roleColors } from '@/ui/theme/roleColors';
import { focusOutline, focusOutlineBorderRadius } from './focusOutline.css';

const bgColorDefault = createVar();
const colorDefault = createVar();
const borderColorDefault = createVar();
const bgColorHover = createVar();
const colorHover = createVar();
const borderColorHover = createVar();
const bgColorPressed = createVar();
const colorPressed = createVar();
const borderColorPressed = createVar();
const bgColorDisabled = createVar();
const colorDisabled = createVar();
const borderColorDisabled = createVar();

const iconSize = createVar();

const { Action, Text } = roleColors;
const [white] = Text.TextOn.Primary;
const [ink] = Text.Default;
const [blue] = Text.Brand;
const [darkBlue] = Text.TextRole.Learn;
const [red] = Text.TextRole.Critical;
const [outOfReach] = Text.Disabled;
const [greyLine] = roleColors.Stroke.StrokeRole.ActionMirl;

// A button looks the same in both themes: always as in the light one.
const paint = (family: keyof typeof Action, color: string, pressedColor = color) => ({
  [bgColorDefault]: Action[family].Default[0],
  [bgColorHover]: Action[family].Hovered[0],
  [bgColorPressed]: Action[family].Pressed[0],
  [bgColorDisabled]: Action[family].Disabled[0],
  [colorDefault]: color,
  [colorHover]: color,
  [colorPressed]: pressedColor,
  [colorDisabled]: outOfReach,
});

const clearMirl = { ...paint('ActionMirl', ink), [bgColorDefault]: 'transparent' };
const clearZorl = { ...paint('ActionZorl', blue, darkBlue), [bgColorDefault]: 'transparent' };

const border = (color: string, pressedColor = color) => ({
  [borderColorDefault]: color,
  [borderColorHover]: color,
  [borderColorPressed]: pressedColor,
  [borderColorDisabled]: 'transparent',
});

// Without a border colour the whole shadow is void.
const drawState = (backgroundColor: string, color: string, borderColor: string) => ({
  backgroundColor,
  color,
  boxShadow: `inset 0 0 0 1px ${borderColor}`,
});

const withIconEdge = (edge: string) => ({ vars: { [iconSize]: edge } });

export const button = recipe({
  base: [
    focusOutline,
    {
      position: 'relative',
      boxSizing: 'border-box',
      display: 'inline-flex',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 2,
      padding: 0,
      border: 0,
      borderRadius: 6,
      outline: 'none',
      font: 'inherit',
      ...drawState(bgColorDefault, colorDefault, borderColorDefault),
      transition: `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`,
      transitionProperty: 'background-color, color, box-shadow',
      vars: { [focusOutlineBorderRadius]: '6px', '--svg-icon-color': 'currentColor' },
      selectors: {
        '&:hover, &.hover': drawState(bgColorHover, colorHover, borderColorHover),
        '&:active, &.active': drawState(bgColorPressed, colorPressed, borderColorPressed),
        '&:disabled': {
          ...drawState(bgColorDisabled, colorDisabled, borderColorDisabled),
          cursor: 'not-allowed',
        },
      },
    },
  ],
  variants: {
    appearance: {
      'clear-mirl': { vars: clearMirl },
      'clear-zorl': { vars: clearZorl },
      critical: { vars: paint('ActionCritical', red) },
      'critical-solid': { vars: paint('ActionCriticalSolid', white) },
      'ghost-mirl': { vars: { ...clearMirl, ...border(greyLine) } },
      'ghost-zorl': { vars: { ...clearZorl, ...border(blue, darkBlue) } },
      primary: { vars: paint('ActionPrimary', white) },
      'secondary-mirl': { vars: paint('ActionMirl', ink) },
      'secondary-zorl': { vars: paint('ActionZorl', blue, darkBlue) },
    },
    size: {
      icon: withIconEdge('20px'),
      xxsmall: { ...withIconEdge('20px'), minHeight: 20 },
      xsmall: { ...Label13.VE_M500, ...withIconEdge('20px'), padding: '4px 6px', minHeight: 28 },
      small: { ...Label14.VE_M500, ...withIconEdge('20px'), padding: '6px 8px', minHeight: 32 },
      medium: { ...Label14.VE_M500, ...withIconEdge('20px'), padding: '10px 12px', minHeight: 40 },
      large: { ...Label16.VE_M500, ...withIconEdge('24px'), padding: '10px 16px', minHeight: 44 },
    },
    icon: { only: {}, default: {} },
  },
  compoundVariants: [
    { variants: { icon: 'only', size: 'icon' }, style: { ...withIconEdge('24px'), padding: 0 } },
    { variants: { icon: 'only', size: 'xsmall' }, style: { ...withIconEdge('24px'), padding: 2 } },
    { variants: { icon: 'only', size: 'small' }, style: { ...withIconEdge('24px'), padding: 4 } },
    { variants: { icon: 'only', size: 'medium' }, style: { ...withIconEdge('20px'), padding: 10 } },
    { variants: { icon: 'only', size: 'large' }, style: { ...withIconEdge('24px'), padding: 12 } },
  ],
  defaultVariants: { appearance: 'primary', size: 'medium' },
});

export const label = style({ padding: '0 4px', lineHeight: 1, letterSpacing: 0.0681 });

export const icon = style({ flexShrink: 0, width: iconSize, height: iconSize });
