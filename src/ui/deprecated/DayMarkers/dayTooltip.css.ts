/*
 * Styles a panel 280 pixels wide with headed lists, whose rows hold a circle, words and, where
 * they can be edited, a pencil. The editable row builds on the plain one, and the pencil's
 * selector needs its class, so the order of these constants matters.
 */
import { style } from '@vanilla-extract/css';
import { Label12 } from '@/ui/deprecated/Kestova/Typography';

export const panel = style({
  display: 'flex',
  flexDirection: 'column',
  gap: 12,
  boxSizing: 'border-box',
  width: 280,
  textAlign: 'left',
});

export const header = style({ ...Label12.VE_SB600, marginBottom: 4 });

export const list = style({ margin: 0, padding: 0, listStyle: 'none' });

export const row = style({
  ...Label12.VE_R400,
  boxSizing: 'border-box',
  display: 'flex',
  alignItems: 'center',
  width: '100%',
  minHeight: 24,
  padding: '4px 0',
  border: 0,
  background: 'none',
  color: 'inherit',
  textAlign: 'left',
});

export const editableRow = style([row, { cursor: 'pointer' }]);

/**
 * Long words break instead of pushing the row beyond the panel.
 */
export const words = style({ flex: '0 1 auto', minWidth: 0, overflowWrap: 'anywhere' });

/**
 * Hidden by visibility, it keeps its room, so the words don't wrap anew when it appears.
 */
export const pencil = style({
  flexShrink: 0,
  // No higher than the words beside it, which have room above and below.
  margin: '-4px 0',
  visibility: 'hidden',
  selectors: {
    [`${editableRow}:hover &, ${editableRow}:focus-visible &`]: { visibility: 'visible' },
  },
});

export const highlightCircle = style({
  flexShrink: 0,
  width: 10,
  height: 10,
  marginRight: 4,
  borderRadius: '50%',
});
