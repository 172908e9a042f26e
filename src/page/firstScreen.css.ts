import { globalStyle, style } from '@vanilla-extract/css';
import { colors, space } from '@/libs/theme/theme';

globalStyle('body', {
  margin: 0,
  fontFamily: 'Inter, system-ui, sans-serif',
  cursor: 'default',
  userSelect: 'none',
});

/** The window behind the page is transparent, so the page draws its own sheet. */
export const column = style({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: space.s,
  boxSizing: 'border-box',
  height: '100vh',
  padding: space.xl,
  border: `1px solid ${colors.surface100}`,
  borderRadius: 10,
  background: colors.surface0,
  textAlign: 'center',
});

export const product = style({ margin: 0, color: colors.dark, fontSize: 16, fontWeight: 600 });

export const hint = style({
  margin: 0,
  color: colors.blueBayoux,
  fontSize: 13,
  lineHeight: '20px',
});
