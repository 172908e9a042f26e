import { recipe } from '@vanilla-extract/recipes';
import { focusOutline, focusOutlineBorderRadius } from '@/ui/components/Button/focusOutline.css';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Label13 } from '@/ui/deprecated/Kestova/Typography';
import { roleColors } from '@/ui/theme/roleColors';

const { Action, Stroke, Text } = roleColors;
const [greyLine] = Stroke.StrokeRole.ActionMirl;

const HOVERED = '&:hover:enabled';
const PRESSED = '&:active:enabled, &.active:enabled, &[data-state="open"]:enabled';

export const navButton = recipe({
  base: [
    focusOutline,
    {
      ...Label13.VE_M500,
      position: 'relative',
      boxSizing: 'border-box',
      display: 'inline-flex',
      alignItems: 'center',
      justifyContent: 'center',
      minWidth: 28,
      height: 28,
      border: '1px solid',
      borderRadius: 6,
      outline: 'none',
      whiteSpace: 'nowrap',
      cursor: 'pointer',
      transition: `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`,
      transitionProperty: 'background-color, color',
      vars: { [focusOutlineBorderRadius]: '6px', '--svg-icon-color': 'currentColor' },
      selectors: { '&:disabled': { color: Text.Disabled[0], cursor: 'not-allowed' } },
    },
  ],
  variants: {
    color: {
      default: { selectors: { '&:enabled': { color: Text.Secondary[0] } } },
      primary: {
        selectors: {
          '&:enabled': { color: Text.TextOn.Primary[0] },
          [HOVERED]: { color: Action.ActionZorl.Default[0] },
          [PRESSED]: { color: Text.TextRole.Learn[0] },
        },
      },
    },
    background: {
      default: {
        backgroundColor: 'transparent',
        selectors: {
          [HOVERED]: { backgroundColor: Action.ActionMirl.Default[0] },
          [PRESSED]: { backgroundColor: Action.ActionMirl.Hovered[0] },
        },
      },
      primary: {
        backgroundColor: Action.ActionPrimary.Default[0],
        selectors: {
          [HOVERED]: { backgroundColor: Action.ActionPrimary.Hovered[0] },
          [PRESSED]: { backgroundColor: Action.ActionZorl.Hovered[0] },
          '&:disabled': { backgroundColor: Action.ActionPrimary.Disabled[0] },
        },
      },
    },
    border: {
      default: { borderColor: greyLine },
      transparent: { borderColor: 'transparent' },
    },
    padding: {
      none: { padding: 0 },
      noIcons: { padding: '1px 12px' },
      leftIcon: { padding: '1px 12px 1px 4px' },
      rightIcon: { padding: '1px 12px 1px 4px' },
      bothIcons: { padding: '1px 6px 1px 4px' },
    },
    gap: { default: { gap: 4 }, none: { gap: 0 } },
  },
  defaultVariants: {
    color: 'default',
    background: 'default',
    border: 'default',
    padding: 'noIcons',
    gap: 'default',
  },
});
