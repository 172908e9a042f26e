import { style } from '@vanilla-extract/css';
import { Label12 } from '@/ui/deprecated/Kestova/Typography';
import { colors } from '../../theme';

export const list = style({ display: 'flex', flex: 1, flexDirection: 'column' });

export const head = style({
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'space-between',
  height: 24,
  margin: '24px 0 8px',
});

export const count = style({ ...Label12.VE_M500, color: colors.dark });

export const add = style({
  display: 'flex',
  alignItems: 'center',
  gap: 2,
  height: 24,
  // The words end where the rows end.
  marginRight: -6,
  padding: '0 6px 0 4px',
  border: 0,
  borderRadius: 4,
  background: 'none',
  color: colors.blueBayoux,
  fontFamily: 'inherit',
  fontSize: 11,
  fontWeight: 600,
  cursor: 'pointer',
  selectors: {
    '&:hover': { background: '#ccc' },
    '&[aria-disabled=true]': { background: 'none', opacity: 0.5, cursor: 'default' },
    '&:focus-visible': { outline: `2px solid ${colors.blue}` },
  },
});

/** Keeps what hangs below the last row inside the list. */
export const withAnswers = style({ marginBottom: 15 });
