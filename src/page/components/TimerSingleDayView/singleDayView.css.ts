import { style } from '@vanilla-extract/css';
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

export const list = style({
  position: 'relative',
  flex: 1,
  minHeight: 0,
  overflowX: 'hidden',
  overflowY: 'auto',
  // What has the focus stays clear of the drawer's bar, as does its ring.
  scrollPaddingBottom: 88,
});

export const panels = style({ position: 'absolute', left: 0, height: '100%' });

export const panel = style({
  position: 'absolute',
  top: 0,
  minHeight: '100%',
  overflow: 'hidden',
  // The cards stay where they are in the document, so that they glide when their order changes.
  readingFlow: 'source-order',
});
