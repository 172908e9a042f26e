import { globalStyle, style } from '@vanilla-extract/css';
import { colors } from '../theme';

// "&[class]" outweighs the kit's own sizes, whichever sheet loads first.

export const title = style({
  selectors: { '&[class]': { fontSize: 18, fontWeight: 600, lineHeight: '24px' } },
});

export const message = style({
  selectors: {
    '&[class]': { color: colors.blueBayoux, fontSize: 14, letterSpacing: 0, lineHeight: '21px' },
  },
});

/** A small button that grows with a label longer than the dialog is wide. */
export const answer = style({
  selectors: {
    '&[class]': {
      maxWidth: '100%',
      height: 'auto',
      minHeight: 32,
      paddingBlock: 6,
      whiteSpace: 'normal',
    },
  },
});

globalStyle(`${message} p`, { margin: 0 });
globalStyle(`${message} p + p`, { marginTop: 8 });
