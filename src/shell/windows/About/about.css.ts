import { globalStyle, style } from '@vanilla-extract/css';
import { colors } from '@/libs/theme/theme';

globalStyle('body', {
  margin: 0,
  background: colors.surface0,
  color: colors.blueBayoux,
  fontFamily: 'Inter, system-ui, sans-serif',
  fontSize: 12,
  cursor: 'default',
  userSelect: 'none',
});

export const column = style({
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  height: '100vh',
  lineHeight: '18px',
});

export const spacer = style({ flex: 'none', height: 6 });

export const product = style({ color: colors.dark, fontSize: 14, fontWeight: 600 });
