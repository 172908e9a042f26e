import { style } from '@vanilla-extract/css';
import { Settings } from '../Kestova/Animation';
import { VE_E150 } from '../Kestova/Elevations';
import { VE_FOCUS_OUTLINE } from '../Kestova/Focus';

const INK = '#344765';

/** The colour that a swatch shows. */
export const selectedColorVar = '--color-picker-selected-color';

export const colorPickerFieldWrapper = style({
  position: 'relative',
  flex: '1 1 50px',
  marginBottom: 0,
});

export const colorPickerInputWrapper = style({
  vars: { '--svg-icon-color': INK },
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 4,
  width: 'fit-content',
  padding: 0,
  border: 0,
  cursor: 'pointer',
});

export const colorPickerSwatch = style({
  position: 'relative',
  flex: 'none',
  width: 24,
  height: 24,
  padding: 0,
  border: 0,
  borderRadius: 24,
  background: `var(${selectedColorVar})`,
  // Keeps the edge of a pale colour, and the place of none, in sight.
  boxShadow: 'inset 0 0 0 1px rgba(36, 44, 57, 0.08)',
  cursor: 'pointer',
  '::before': {
    content: '',
    position: 'absolute',
    inset: 0,
    borderRadius: 'inherit',
    background: `var(${selectedColorVar})`,
    opacity: 0.25,
    transition: `transform ${Settings.Duration.Normal} ${Settings.Easing.InOutCurve}`,
  },
  selectors: {
    '&[data-size="lg"]': { width: 30, height: 30, borderRadius: 32 },
    '&:hover::before, &[data-state="open"]::before, &[aria-selected="true"]::before': {
      transform: 'scale(1.3)',
    },
    '&:focus-visible': { ...VE_FOCUS_OUTLINE, outline: 'none' },
  },
  '@media': {
    '(prefers-reduced-motion: reduce)': { '::before': { transition: 'none' } },
  },
});

export const colorPickerMenuContainer = style({ borderRadius: 10, background: 'white' });

export const colorPickerDropdownContainer = style({
  ...VE_E150,
  boxSizing: 'border-box',
  display: 'flex',
  flexDirection: 'column',
  gap: 8,
  width: 288,
  // In a low window.
  maxHeight: 'var(--radix-popover-content-available-height)',
  overflowY: 'auto',
  padding: 16,
  borderRadius: 10,
  background: 'white',
  textAlign: 'left',
});

export const colorPickerLabel = style({
  color: INK,
  fontSize: 12,
  fontWeight: 600,
  lineHeight: 1.33,
});

export const colorPickerColorsContainer = style({ display: 'flex', flexWrap: 'wrap', gap: 8 });

export const colorPickerMenuDivider = style({
  width: '100%',
  marginTop: 8,
  borderTop: '1px solid #DCE2EB',
});

export const colorPickerCustomColor = style({
  position: 'relative',
  width: '100%',
  marginTop: 11,
  selectors: {
    // The button draws its border as a shadow.
    '&&': { boxShadow: 'inset 0 0 0 1px #E2E2E2' },
    '&&:has(:focus-visible)': VE_FOCUS_OUTLINE,
  },
});

export const colorPickerInputColor = style({
  position: 'absolute',
  top: 0,
  left: 0,
  width: '100%',
  height: '100%',
  padding: 0,
  border: 0,
  opacity: 0,
  cursor: 'pointer',
});

export const colorPalette = style({
  display: 'block',
  width: 20,
  height: 20,
  marginRight: 3,
  borderRadius: '50%',
  background: `conic-gradient(
    from 0.25turn,
    #ff0000,
    #ffe200 0.16turn,
    #0cff00 0.33turn,
    #00ffe2 0.5turn,
    #0000ff 0.67turn,
    #ee00ff 0.85turn,
    #ff003d
  )`,
});

export const colorPaletteImage = style({ display: 'block', width: 20 });
