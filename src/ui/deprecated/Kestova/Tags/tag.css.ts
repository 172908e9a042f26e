import { createVar, globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '../Animation';
import { ZEP } from '../Colors';
import { VE_FOCUS_OUTLINE } from '../Focus';
import { Label11, Label12, Label14 } from '../Typography';
import { colorsByAppearance, fixedColors, type TagColors } from './tagColors';

const CURVE = `${Settings.Duration.Short} ${Settings.Easing.InOutCurve}`;

const iconSize = createVar();
const iconPadding = createVar();

const setIcon = (size: number, padding: number) => ({
  [iconSize]: `${size}px`,
  [iconPadding]: `${padding}px`,
});

export const tag = recipe({
  base: {
    display: 'inline-flex',
    alignItems: 'center',
    boxSizing: 'border-box',
    maxWidth: '100%',
    border: 0,
    background: 'none',
    color: 'inherit',
    fontFamily: 'inherit',
    cursor: 'inherit',
    transition: `background-color ${CURVE}, color ${CURVE}`,
    vars: { '--svg-icon-color': 'currentColor' },
    ':focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none' },
  },
  variants: {
    appearance: { static: { borderRadius: 50 }, dynamic: { borderRadius: 4 } },
    size: {
      xxsmall: {
        ...Label11.VE_M500,
        maxHeight: 16,
        padding: '3px 4px',
        vars: setIcon(14, 2),
      },
      xsmall: {
        ...Label12.VE_M500,
        lineHeight: 1.2,
        maxHeight: 20,
        padding: '4px 6px',
        vars: setIcon(14, 4),
      },
      small: {
        ...Label12.VE_M500,
        lineHeight: 1.3,
        maxHeight: 24,
        padding: '2px 8px',
        vars: setIcon(14, 4),
      },
      medium: {
        ...Label14.VE_M500,
        maxHeight: 28,
        padding: '4px 8px',
        vars: setIcon(24, 6),
      },
      large: {
        ...Label14.VE_M500,
        maxHeight: 32,
        padding: '6px 12px',
        vars: setIcon(24, 8),
      },
    },
    isClickable: { true: { cursor: 'pointer' } },
    iconSide: {
      left: { selectors: { '&&': { paddingLeft: iconPadding } } },
      right: { flexDirection: 'row-reverse', selectors: { '&&': { paddingRight: iconPadding } } },
    },
  },
  compoundVariants: [
    { variants: { appearance: 'dynamic', size: 'small' }, style: { padding: '2px 6px' } },
    { variants: { appearance: 'dynamic', size: 'medium' }, style: { padding: '7px 8px' } },
  ],
});

const createLooks = (colors: Record<string, TagColors>): Record<string, string | undefined> =>
  Object.fromEntries(
    Object.entries(colors).map(([name, each]) => [
      name,
      style({
        background: each.background,
        color: each.color,
        selectors: {
          '&:hover': { background: each.hoverBackground, color: each.hoverColor },
          '&.clickable:active': { background: each.pressedBackground, color: each.pressedColor },
        },
      }),
    ]),
  );

export const looks = {
  static: createLooks({ ...colorsByAppearance.static, ...fixedColors }),
  dynamic: createLooks({ ...colorsByAppearance.dynamic, ...fixedColors }),
};

export const iconSlot = recipe({
  base: {
    display: 'flex',
    flexShrink: 0,
    border: 0,
    padding: 0,
    background: 'none',
    color: 'inherit',
    ':empty': { display: 'none' },
  },
  variants: {
    isClickable: { true: { cursor: 'pointer', ':hover': { color: ZEP.Lt.Emphasis.Low } } },
  },
});

export const label = recipe({
  base: {
    minWidth: 0,
    // Room for the tails of letters, which tight lines would cut off.
    margin: '-3px 0',
    padding: '3px 0',
    overflow: 'hidden',
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    ':empty': { display: 'none' },
  },
  variants: { iconSide: { left: { marginLeft: 4 }, right: { marginRight: 2 } } },
});

/** The whole text of a tag that is cut off. */
export const wholeLabel = style({ ...Label12.VE_M500, color: ZEP.Lt.Stroke.Stroke4 });

const tagClass = tag.classNames.base;
globalStyle(`${tagClass} svg`, { width: iconSize, height: iconSize });
globalStyle(`${tagClass} svg *`, { transition: `stroke ${CURVE}, fill ${CURVE}` });
globalStyle(`${tagClass} a, ${wholeLabel} a`, { color: 'inherit' });
globalStyle(`${wholeLabel} a`, { pointerEvents: 'none' });
