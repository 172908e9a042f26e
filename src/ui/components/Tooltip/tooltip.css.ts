/*
 * Colours the tooltip's box and arrow from three variables, which the colour variant sets on the
 * box. An arrow inside the box inherits them and so follows the variant without being told of it.
 */
import { createVar, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { VE_E200 } from '@/ui/deprecated/Kestova/Elevations';

const background = createVar();
const border = createVar();
const text = createVar();

/**
 * Takes all three colours, so that no variant can leave one of the variables unset.
 */
const colors = (backgroundColor: string, borderColor: string, textColor: string) => ({
  vars: { [background]: backgroundColor, [border]: borderColor, [text]: textColor },
});

/**
 * Without a variant the default one applies; the base alone would have no colours to read.
 */
export const tooltip = recipe({
  base: {
    selectors: {
      // Twice, to outweigh the look of the older tooltip beneath.
      '&&': {
        padding: '8px 12px',
        border: `1px solid ${border}`,
        borderRadius: 8,
        background,
        ...VE_E200,
        color: text,
      },
    },
  },
  variants: {
    color: {
      default: colors('#FFFFFF', '#A6B3C7', '#242C39'),
      error: colors('#FFEFEF', '#D82C0D', '#CC1010'),
      learn: colors('#E1F0FF', '#173074', '#173074'),
      success: colors('#DCFAEC', '#0B752E', '#0B752E'),
      warning: colors('#FFF1E7', '#BD4B00', '#BD4B00'),
    },
  },
  defaultVariants: { color: 'default' },
});

/**
 * Stays in the flow and so gives the arrow its size, while arrowBackground is laid over it, 2px
 * higher.
 */
export const arrowOutline = style({
  display: 'block',
  position: 'relative',
  fill: background,
  stroke: border,
  strokeWidth: 1,
});

/** Covers the box's border where the arrow begins. */
export const arrowBackground = style({
  display: 'block',
  position: 'absolute',
  top: -2,
  fill: background,
  stroke: background,
  strokeWidth: 1.5,
});

export const explainerContent = style({ maxWidth: 285, textAlign: 'left' });
