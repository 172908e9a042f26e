/*
 * Styles a week's cell and the layer inside it, whose colour runs through one custom property.
 * Data attributes change only that property, and the transition on background fades between the
 * values.
 */
import { style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';
import { shiftOnPaper } from '../../styles/layout';

/** Of the layer that holds the cell's items. */
export const background = '--background';

export const wrapper = style({
  position: 'absolute',
  top: 0,
  height: '100%',
  margin: 0,
  padding: 0,
  overflow: 'hidden',
  outline: 'none',
  '@media': { print: { ...shiftOnPaper, borderLeft: `1px solid ${legacyColors.blueGrey}` } },
});

/**
 * With both attributes true the dark value wins: the selectors weigh the same and it comes later.
 */
export const positioner = style({
  position: 'relative',
  height: '100%',
  background: `var(${background})`,
  transition: 'background 0.35s ease',
  vars: { [background]: 'rgba(0, 0, 0, 0)' },
  selectors: {
    '&[data-visible="true"]': { vars: { [background]: 'rgba(210, 210, 210, 0.3)' } },
    '&[data-dark="true"]': { vars: { [background]: 'rgba(0, 0, 0, 0.024)' } },
  },
});

export const printModeGrid = style({
  position: 'absolute',
  height: '100%',
  borderRight: '1px solid #cccccc',
});
