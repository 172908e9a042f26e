import { style } from '@vanilla-extract/css';
import { Core } from '@/ui/deprecated/Kestova/Colors';
import { DisplayXXS, Label12, Label14 } from '@/ui/deprecated/Kestova/Typography';
import { colors, space } from '../theme';

export const panel = style({
  flex: 1,
  boxSizing: 'border-box',
  padding: `17px ${space.m}px ${space.m}px`,
  background: colors.surface0,
});

export const title = style({ ...DisplayXXS.VE_SB600, margin: 0, color: colors.dark });

export const sectionLabel = style({
  ...Label12.VE_M500,
  margin: '22px 0 4px',
  color: Core.Text.Subdued,
});

export const setting = style({
  ...Label14.VE_R400,
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  height: 40,
  color: colors.dark,
  cursor: 'pointer',
});
