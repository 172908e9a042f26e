import { globalStyle, style } from '@vanilla-extract/css';
import { recipe } from '@vanilla-extract/recipes';
import { colors } from '../../theme';

export const column = style({
  display: 'flex',
  flexDirection: 'column',
  width: '100%',
  userSelect: 'none',
});

/** The header turns white with the week that opens under it, and so does the line below. */
export const top = recipe({
  base: { flex: 'none', transition: 'background-color 0.4s' },
  variants: { isDatesVisible: { true: { backgroundColor: colors.surface0 } } },
});

export const weekStrip = style({ flexShrink: 0, height: 86 });

/** Clipped, it can't be scrolled aside by who tabs into a day that is still sliding in. */
export const list = style({ position: 'relative', flex: 1, minHeight: 0, overflow: 'clip' });

export const panels = style({ position: 'absolute', left: 0, height: '100%' });

/** Each day scrolls by itself. */
export const panel = style({
  position: 'absolute',
  top: 0,
  height: '100%',
  overflowX: 'hidden',
  overflowY: 'auto',
  // With a card's button, its name comes into sight; both stay clear of the drawer's bar.
  scrollPaddingBlock: '63px 88px',
  // Else a finger's swipe would scroll.
  touchAction: 'pan-y',
});

export const ground = style({
  position: 'relative',
  minHeight: '100%',
  overflow: 'hidden',
  // The cards stay where they are in the document, so that they glide when their order changes.
  readingFlow: 'source-order',
});

/** No higher than what is in sight, a day is back at its top. */
export const atTop = style({ maxHeight: '100%' });

/** Cards glide when something changes, not while the day's work is still coming in. */
export const still = style({});
globalStyle(`${still} [data-tavroid]`, { transitionProperty: 'opacity' });
