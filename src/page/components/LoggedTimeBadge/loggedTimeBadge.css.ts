import { style } from '@vanilla-extract/css';
import { Label14 } from '@/ui/deprecated/Kestova/Typography';

export const pill = style({
  ...Label14.VE_M500,
  display: 'flex',
  alignItems: 'center',
  gap: 8,
  padding: '10px 15px 10px 8px',
  borderRadius: 100,
  fontVariantNumeric: 'tabular-nums',
  whiteSpace: 'nowrap',
});

export const drawing = style({ flex: 'none', overflow: 'visible' });
export const stroke = style({ transformOrigin: 'center' });
