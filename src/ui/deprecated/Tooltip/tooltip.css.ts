import { keyframes, style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';
import { ZEP } from '../Kestova/Colors';
import { VE_E150 } from '../Kestova/Elevations';

const { charcoalGrey, emphasisHigh } = legacyColors;
const { High, White } = ZEP.Lt.Emphasis;

const fade = keyframes({ from: { opacity: 0 }, to: { opacity: 1 } });

const box = {
  zIndex: 9999,
  padding: '9px 14px',
  borderRadius: 4,
  outline: 'none',
  background: 'white',
  color: charcoalGrey,
  fontSize: 14,
  lineHeight: 1.4,
  overflowWrap: 'break-word',
  textAlign: 'center',
  userSelect: 'none',
  animation: `${fade} 275ms cubic-bezier(0.16, 1, 0.3, 1)`,
} as const;

const taskChain = {
  minWidth: 200,
  padding: 16,
  borderRadius: 10,
  filter: 'drop-shadow(0 6px 30px rgba(0, 0, 0, 0.12))',
  textAlign: 'left',
} as const;

// Callers choose looks by class names, several at a time: where two differ, the later one wins.

export const tooltipContent = style({
  ...box,
  // Long names wrap before the window's edge; 32 px is room for any look's padding.
  maxWidth: 'max(160px, var(--radix-tooltip-content-available-width) - 32px)',
  filter: 'drop-shadow(0 5px 10px rgba(110, 110, 113, 0.3))',
  selectors: {
    '&.hover': {
      padding: '6px 9px',
      background: '#333',
      color: '#fff',
      filter: 'drop-shadow(0 5px 20px rgba(0, 0, 0, 0.1))',
      fontSize: 12,
    },
    '&.hint': {
      padding: 10,
      borderRadius: 6,
      background: emphasisHigh,
      color: '#fff',
      fontSize: 14,
      lineHeight: '14px',
    },
    '&.clear': { background: 'transparent' },
    '&.insight': { padding: '4px 10px' },
    // Also while a modal panel keeps the pointer from everything else.
    '&.interactive, &[data-pressable]': { pointerEvents: 'auto' },
    '&.task-chain': taskChain,
  },
});

/** Presses go to what a tooltip covers, unless there is something to press in it. */
export const tooltipPlace = style({ pointerEvents: 'none' });

export const popoverContent = style({
  ...box,
  filter: 'drop-shadow(0 3px 5px rgba(9, 30, 66, 0.15))',
  selectors: {
    // Else one that closes before it has begun to fade in stays, and the focus may go there.
    '&[data-state="closed"]': { animation: 'none' },
    '&.task-chain': taskChain,
    '&.menu': {
      ...VE_E150,
      padding: 0,
      borderRadius: 10,
      background: White,
      color: 'white',
      fontSize: 14,
      lineHeight: '14px',
      overflow: 'hidden',
    },
    '&.overflow': { overflow: 'visible' },
    '&.tavro-nav-dropdown': { padding: 0, borderRadius: 0 },
    '&.datepicker': {
      boxSizing: 'border-box',
      width: 300,
      padding: '16px 24px 24px',
      color: High,
      overflow: 'visible',
    },
  },
});

export const arrow = style({
  display: 'block',
  fill: 'white',
  selectors: {
    '&.hover': { fill: '#333' },
    '&.hint': { fill: emphasisHigh },
    // Takes no room either, so that its content lies as close as it was told to.
    '&.clear': { height: 0, fill: 'transparent' },
  },
});
