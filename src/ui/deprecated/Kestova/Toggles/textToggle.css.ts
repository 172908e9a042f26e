/*
 * Styles the segments of a text toggle and the highlight that slides over them. The highlight is a
 * clipped window onto a second row of segments in their selected colours; `useHighlight` moves the
 * window one way and the row inside it the other, so the copies stay exactly above the originals.
 * That holds only while both rows share their sizes and gaps, and the offsets of the highlight
 * equal the padding of the container.
 */
import { globalStyle, style, styleVariants } from '@vanilla-extract/css';
import { Settings } from '../Animation';
import { focusRing } from '../Buttons/focusRing';
import { VE_E100, VE_E150 } from '../Elevations';
import { Label12, Label13, Label14 } from '../Typography';

const { Duration, Easing } = Settings;
const SHORT = `${Duration.Short} ${Easing.InOutCurve}`;
/**
 * The window and the row inside it need the same timing, or the copied text would drift during a
 * slide.
 */
const NORMAL = `${Duration.Normal} ${Easing.InOutCurve}`;

const HIGH = '#242C39';
const DISABLED = '#A6B3C7';
const PRIMARY = '#2E5FE8';

/** Takes every click on a toggle that goes on to the next option. */
export const overlay = style({
  position: 'absolute',
  inset: 0,
  zIndex: 10,
  opacity: 0,
});

/**
 * Being positioned, it is the origin for the overlay and the highlight, and for the `offsetLeft`
 * that `useHighlight` reads from the segments.
 */
const containerBase = style({
  position: 'relative',
  display: 'inline-flex',
  flexWrap: 'nowrap',
  boxSizing: 'border-box',
  selectors: {
    '&[data-disabled="true"]': { cursor: 'not-allowed' },
    [`&:has(> ${overlay})`]: { cursor: 'pointer' },
  },
});

/**
 * A padding here has to equal `top` and `left` of the same variant in `states`. `useHighlight`
 * subtracts it: the first default segment lies at 4, 4 - 4 = 0, and the highlight stays at its own
 * `left` of 4.
 */
export const container = styleVariants({
  default: [containerBase, { borderRadius: 8, padding: 4, background: '#F8F7F9' }],
  tiny: [containerBase, { borderRadius: 6, padding: 4, background: '#F8F7F9' }],
  nav: [containerBase, { borderRadius: 8, padding: 2, background: '#DCE2EB' }],
  tabSwitch: [
    containerBase,
    {
      ...Label14.VE_M500,
      borderRadius: 6,
      padding: 0,
      transition: `background-color ${NORMAL}`,
      ':hover': { background: '#F3F2F5' },
    },
  ],
});

/** Out of sight, but there for the keyboard. */
export const input = style({
  position: 'absolute',
  width: 0,
  height: 0,
  margin: 0,
  opacity: 0,
  appearance: 'none',
});

/**
 * The sub-label carries this class as well, so a selector made from it matches both. The selected
 * segment is marked as disabled too, unless it has a tooltip, and so lets the pointer through.
 */
export const labelBase = style({
  cursor: 'pointer',
  transition: `color ${SHORT}`,
  selectors: { '&[data-disabled="true"]': { pointerEvents: 'none' } },
});

/**
 * The order of the selectors matters: the disabled colour follows the hover colour at equal weight
 * and wins. `:first-of-type` works in both rows, because labels stand among inputs and copies are
 * spans, so the gaps come out the same.
 */
const segment = (color: string, margin: number, disabledColor = DISABLED) => ({
  flexShrink: 0,
  borderRadius: 6,
  color,
  whiteSpace: 'nowrap' as const,
  selectors: {
    '&:not(:first-of-type)': { marginLeft: margin },
    '&:hover, &[data-hover="true"]': { color: HIGH },
    '&[data-disabled="true"]': { color: disabledColor },
    [`${input}:focus-visible + &`]: focusRing,
  },
});

/**
 * `nav` passes its normal colour as the disabled one, so its segments don't fade.
 */
export const label = styleVariants({
  default: [labelBase, { ...Label14.VE_M500, ...segment(DISABLED, 4), padding: '8px 12px' }],
  tiny: [labelBase, { ...Label13.VE_M500, ...segment(DISABLED, 4), padding: '4px 10px' }],
  nav: [
    labelBase,
    { ...Label12.VE_M500, ...segment('#344765', 2, '#344765'), padding: '4px 12px' },
  ],
  tabSwitch: [labelBase, { ...Label14.VE_M500, ...segment('#617798', 0), padding: '4px 8px' }],
});

/**
 * The doubled class outweighs the padding of the variant, whichever rule comes later.
 */
export const labelWithCustomContent = style({ selectors: { '&&': { padding: 0 } } });

/**
 * `overflow` cuts the row of copies down to the width of one segment, and without pointer events
 * clicks reach the segment below.
 */
const statesBase = style({
  position: 'absolute',
  // Nothing shows until it has its place.
  width: 0,
  borderRadius: 6,
  overflow: 'hidden',
  pointerEvents: 'none',
  transition: `background-color ${NORMAL}, width ${NORMAL}, transform ${NORMAL}`,
});

/** The highlight over the selected segment. */
export const states = styleVariants({
  default: [statesBase, { top: 4, left: 4, background: '#FFFFFF', ...VE_E150 }],
  tiny: [statesBase, { top: 4, left: 4, background: '#FFFFFF', ...VE_E150 }],
  nav: [statesBase, { top: 2, left: 2, background: '#FFFFFF', ...VE_E100 }],
  tabSwitch: [
    statesBase,
    {
      top: 0,
      left: 0,
      selectors: { [`${container.tabSwitch}:hover &`]: { background: '#CFD8E5' } },
    },
  ],
});

/** Copies of all segments, which the highlight uncovers one at a time. */
export const statesGroup = style({
  display: 'flex',
  width: 'max-content',
  pointerEvents: 'none',
  transition: `width ${NORMAL}, transform ${NORMAL}`,
});

// Copies take no pointer.
globalStyle(`${statesGroup} *`, { cursor: 'inherit' });

/**
 * Weighs more than the colours in `segment`, so copies show as selected; those of a disabled
 * toggle are left out and stay pale.
 */
const copy = style({ selectors: { '&&:not([data-disabled="true"])': { color: HIGH } } });

/**
 * Adds to the classes of `label` rather than repeating them, which keeps copies as wide as their
 * segments.
 */
export const statesGroupLabel = styleVariants(label, (variant) => [variant, copy]);

/**
 * Blue under the pointer, in a preview and in the copies, and therefore also on the selected
 * segment, where the copy is what shows.
 */
export const subLabel = style([
  labelBase,
  {
    color: DISABLED,
    selectors: {
      [`${labelBase}:is(:hover, [data-hover="true"]) > &, ${statesGroup} &`]: { color: PRIMARY },
    },
  },
]);
