/*
 * Spacing for the confirmation dialog, laid over the general look of the modal's header, body and
 * actions.
 */
import { globalStyle, style } from '@vanilla-extract/css';

// "&[class]" outweighs the spacing of the dialog's parts, whichever sheet loads first.

export const confirmHeader = style({
  selectors: { '&[class]': { marginTop: 32, padding: '0 32px 24px' } },
});

/**
 * As first child, without a header above, the body brings its own top margin.
 */
export const confirmBody = style({
  color: '#242C39',
  selectors: {
    '&[class]': { padding: '0 32px' },
    '&[class]:first-child': { marginTop: 32 },
  },
});

// Lists and paragraphs come with the caller's message and carry no class, hence global selectors.
globalStyle(`${confirmBody} :is(ul, ol)`, { margin: '0 0 12px', padding: 0 });
globalStyle(`${confirmBody} li`, { marginLeft: 24, listStyle: 'disc outside' });
globalStyle(`${confirmBody} > p:last-child`, { marginBottom: 0 });

export const confirmActions = style({
  selectors: { '&[class]': { marginTop: 32, padding: '0 32px 24px' } },
});
