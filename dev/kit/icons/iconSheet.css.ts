import { globalStyle, style } from '@vanilla-extract/css';
import { ZEP } from '@/ui/theme';

export const sheet = style({
  display: 'grid',
  gridTemplateColumns: 'repeat(8, 100px)',
  gap: '20px 0',
});

/** How a screen colours the icons of the newer sets: black alone wouldn't show on a dark ground. */
export const inTextColour = style({ vars: { '--svg-icon-color': 'currentColor' } });

export const cell = style({
  display: 'flex',
  flexDirection: 'column',
  justifyContent: 'space-between',
  alignItems: 'center',
  gap: 4,
  margin: 0,
});

export const sizes = style({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 4,
  minHeight: 32,
});

export const caption = style({
  minHeight: 24,
  padding: '0 2px',
  color: ZEP.Color.Text.Secondary,
  fontSize: 10,
  lineHeight: '12px',
  textAlign: 'center',
  overflowWrap: 'anywhere',
});

const WHITE = ['white', '#fff', '#ffffff'].flatMap((white) => [
  `[fill="${white}" i]`,
  `[stroke="${white}" i]`,
]);
const PAINT = ['[fill]:not([fill="none"])', '[stroke]:not([stroke="none"])'];

/** What is drawn in white alone stands on a blue ground. */
export const ground = style({
  display: 'grid',
  placeItems: 'center',
  padding: 4,
  borderRadius: 4,
  selectors: {
    [`&:has(${WHITE.join()}):not(:has(:is(${PAINT.join()}):not(${WHITE.join()})))`]: {
      background: '#2E5FE8',
    },
  },
});

export const small = style({});

globalStyle(`${small} > svg`, { width: 16, height: 16 });
