import { keyframes, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Settings } from '@/ui/deprecated/Kestova/Animation';
import { Core, ZEP } from '@/ui/deprecated/Kestova/Colors';
import { VE_E400 } from '@/ui/deprecated/Kestova/Elevations';
import { Label12, Label13 } from '@/ui/deprecated/Kestova/Typography';
import { colors } from '../../theme';
import { COLOR_CHANGE } from '../../theme/pointedAt';

const { Danger, Emphasis, Surface } = ZEP.Lt;

export const row = recipe({
  base: {
    ...Label13.VE_R400,
    position: 'relative',
    boxSizing: 'border-box',
    display: 'flex',
    flex: 'none',
    alignItems: 'center',
    height: 44,
    padding: '0 12px',
    fontVariantNumeric: 'tabular-nums',
    vars: { '--svg-icon-color': 'currentColor' },
    selectors: {
      '& + &': { marginTop: 1 },
      '&:first-child': { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
      '&:last-child': { borderBottomLeftRadius: 4, borderBottomRightRadius: 4 },
    },
  },
  variants: {
    isEditing: {
      // What hangs below the row may not be cut off, as the texts of a growing row are.
      true: { zIndex: 1, color: Core.Text.Default },
      false: { overflow: 'hidden' },
    },
    isWaiting: { true: { opacity: 0.5, pointerEvents: 'none' } },
    isSubmitting: { true: { pointerEvents: 'none' } },
  },
});

const open = keyframes({ from: { opacity: 0, transform: 'scaleY(0.65)' } });

export const panel = style({
  ...VE_E400,
  position: 'absolute',
  inset: '-2px 0',
  borderRadius: 4,
  background: Surface.Surf1,
  animation: `${open} ${Settings.Duration.Short} ${Settings.Easing.InOutBounce}`,
});

export const field = style({
  ...Label13.VE_R400,
  position: 'relative',
  boxSizing: 'border-box',
  // As wide as the widest time, however large the text is.
  flex: '0 1 56px',
  width: 0,
  minWidth: '4.5em',
  // Whoever types sees the whole row, which may still be growing, and what hangs below it.
  scrollMarginBottom: 64,
  height: 28,
  margin: 0,
  padding: 0,
  border: 0,
  outline: 0,
  background: 'none',
  // Disabled fields would else pale, and be painted in a colour of the browser's own.
  color: 'inherit',
  opacity: 1,
  fontVariantNumeric: 'inherit',
  // Some systems round each letter's width; underline and dash follow the true length.
  textRendering: 'geometricPrecision',
  WebkitTextFillColor: 'currentColor',
  selectors: {
    '&:disabled': { pointerEvents: 'none' },
    // As long as the text, which a field can't underline itself.
    '&[aria-invalid=true]': {
      background: `linear-gradient(${Danger.Default} 0 0) bottom left / 4.3em 1.5px no-repeat`,
    },
    [`${row.classNames.variants.isWaiting.true} &`]: { opacity: 0.15 },
  },
});

export const duration = style({
  selectors: {
    '&&': { flexBasis: 73, minWidth: '3.1em', backgroundSize: '2.85em 1.5px', fontWeight: 500 },
  },
});

export const dash = style({
  position: 'relative',
  // The field before it ends with room for the caret.
  left: '-0.08em',
  flex: '0 1 16px',
  textAlign: 'center',
  selectors: { [`${row.classNames.variants.isWaiting.true} &`]: { opacity: 0.15 } },
});

const button = style({
  display: 'grid',
  placeItems: 'center',
  padding: 0,
  border: 0,
  borderRadius: 4,
  color: 'inherit',
  cursor: 'pointer',
  selectors: {
    '&:focus-visible': {
      outline: 0,
      // The white one shows on rows of every colour.
      boxShadow: `0 0 0 2px ${colors.surface0}, 0 0 0 4px ${colors.blue}`,
    },
  },
});

export const tools = style({
  // Large text may need the place until they are wanted.
  position: 'absolute',
  inset: '0 12px 0 auto',
  display: 'flex',
  gap: 4,
  alignItems: 'center',
  paddingLeft: 4,
  background: 'inherit',
  opacity: 0,
  pointerEvents: 'none',
  selectors: {
    [`${row.classNames.base}:is(:hover, :focus-within) &`]: { opacity: 1, pointerEvents: 'auto' },
  },
});

export const tool = style([
  button,
  {
    width: 20,
    height: 20,
    background: 'none',
    transition: COLOR_CHANGE,
    // Shows on rows of every colour.
    ':hover': { background: 'color-mix(in srgb, currentColor 20%, transparent)' },
  },
]);

export const answers = style({
  position: 'absolute',
  top: 50,
  right: 0,
  display: 'flex',
  gap: 4,
});

export const answer = style([
  button,
  {
    ...VE_E400,
    width: 24,
    height: 24,
    background: Surface.Surf1,
    selectors: {
      '&:hover': { background: Surface.Surf5 },
      '&:active': { background: Surface.Surf6 },
    },
  },
]);

export const confirm = style({ color: Emphasis.Primary });

const turn = keyframes({ to: { transform: 'rotate(360deg)' } });

export const saving = style({ display: 'grid', marginLeft: 'auto' });

export const spinner = style({ animation: `${turn} 0.6s linear infinite` });

export const errorText = style({
  ...Label12.VE_R400,
  ...VE_E400,
  position: 'absolute',
  top: 50,
  left: 4,
  padding: '3px 8px',
  borderRadius: 4,
  background: Surface.Surf1,
  color: Danger.Active,
  // Beside the answers, where large text has to wrap.
  maxWidth: 'calc(100% - 60px)',
  boxSizing: 'border-box',
});
