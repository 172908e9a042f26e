/*
 * Builds the look of a tag from a size and a colour. The colour variants only set variables, which
 * the base reads with fallbacks, so a caller's class can colour a tag by setting the same
 * variables.
 */
import { createVar, fallbackVar } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { Label12, Label13 } from '@/ui/deprecated/Kestova/Typography';

/**
 * Where it isn't set, as with the critical colour, the text falls back to #242C39.
 */
const textColor = createVar();
const backgroundColor = createVar();

/** What a caller may set for a tag of its own colours. */
export const vars = { iconColor: 'var(--svg-icon-color)', textColor, backgroundColor };

/**
 * Shared by the sizes except small, which has smaller type and a tighter radius.
 */
const size = { ...Label13.VE_M500, gap: 4, borderRadius: 6 };

/**
 * The default colour sets nothing, so that it doesn't compete with variables from a caller's
 * class.
 */
export const tag = recipe({
  base: {
    boxSizing: 'border-box',
    display: 'inline-flex',
    alignItems: 'center',
    justifyContent: 'center',
    color: fallbackVar(textColor, '#242C39'),
    backgroundColor: fallbackVar(backgroundColor, '#F3F2F5'),
  },
  variants: {
    size: {
      large: { ...size, height: 30, padding: '4px 8px' },
      default: { ...size, height: 28, padding: '4px 8px' },
      compact: { ...size, height: 24, padding: '4px 6px' },
      small: { ...Label12.VE_M500, gap: 4, borderRadius: 4, height: 20, padding: '2px 6px' },
      icon: { ...size, padding: 2 },
    },
    color: {
      default: {},
      primary: { vars: { [textColor]: '#344765', [backgroundColor]: '#E1F0FF' } },
      secondary: { vars: { [textColor]: '#344765', [backgroundColor]: '#EDEBF0' } },
      critical: { vars: { [vars.iconColor]: '#9D1010', [backgroundColor]: '#FFEFEF' } },
      disabled: { vars: { [textColor]: '#A6B3C7', [backgroundColor]: '#F3F2F5' } },
    },
  },
});
