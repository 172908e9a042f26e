import { globalStyle, style } from '@vanilla-extract/css';
import { darkThemeClass, ZEP } from '@/ui/theme';

const { Background, Stroke, Surface, Text } = ZEP.Color;

globalStyle('body', { margin: 0 });

export const ground = style({
  display: 'grid',
  gridTemplateColumns: '184px minmax(0, 1fr)',
  gap: 32,
  boxSizing: 'border-box',
  minHeight: '100vh',
  padding: '0 max(32px, 50vw - 608px)',
  background: Background.Default,
  color: Text.Default,
  fontSize: 13,
  lineHeight: '20px',
});

const soft = style({
  color: Text.Subdued,
  // Subdued text can't be read on the dark ground.
  selectors: { [`.${darkThemeClass} &`]: { color: Text.Secondary } },
});

const pressable = style({
  borderRadius: 5,
  transition: 'background 0.15s',
  ':hover': { background: Stroke.Default },
  ':focus-visible': {
    boxShadow: `0 0 0 2px ${Background.Default}, 0 0 0 4px ${Text.Brand}`,
    outline: 'none',
  },
  selectors: {
    '&:is([aria-pressed="true"], [aria-current])': {
      background: Surface.Default,
      color: Text.Brand,
      fontWeight: 600,
    },
  },
});

export const list = style({
  position: 'sticky',
  top: 0,
  boxSizing: 'border-box',
  height: '100vh',
  margin: '0 -12px',
  overflowY: 'auto',
  padding: '32px 4px',
  scrollbarWidth: 'none',
});

export const themes = style({ display: 'flex', gap: 4, marginBottom: 16 });

export const themeButton = style([
  pressable,
  { height: 32, padding: '0 8px', border: 0, color: 'inherit', font: 'inherit' },
]);

export const groupTitle = style([
  soft,
  { margin: '16px 8px 4px', fontSize: 12, lineHeight: '16px', fontWeight: 500 },
]);

export const link = style([
  pressable,
  { display: 'block', padding: '6px 8px', color: 'inherit', textDecoration: 'none' },
]);

export const entries = style({
  display: 'grid',
  alignContent: 'start',
  gap: 16,
  padding: '32px 0',
  outline: 'none',
});

export const entry = style({
  boxSizing: 'border-box',
  minWidth: 0,
  padding: 24,
  borderRadius: 12,
  background: Surface.Default,
  color: Text.Default,
});

/** So high that only those in sight load. */
export const awaited = style([entry, { minHeight: '50vh' }]);

export const title = style({
  margin: '0 0 16px',
  fontSize: 20,
  lineHeight: '28px',
  fontWeight: 600,
});

/** The states below each other: what they are called, then how they look. */
export const states = style({
  display: 'grid',
  gridTemplateColumns: 'minmax(96px, max-content) minmax(0, 1fr)',
  gap: '16px 24px',
  alignItems: 'baseline',
});

export const pressableStates = style([
  states,
  {
    gridTemplateColumns: 'minmax(96px, max-content) repeat(4, max-content)',
    columnGap: 32,
  },
]);

export const label = style([soft, { maxWidth: 160 }]);

export const state = style({
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  gap: 16,
  minWidth: 0,
});

export const failure = style({ color: Text.TextRole.Critical });
