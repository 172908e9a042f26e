import { style } from '@vanilla-extract/css';

/** The badge's box, as a disabled button may not tell of the pointer. */
export const tooltipTrigger = style({ display: 'inline-flex' });

export const tooltipContentLines = style({ textAlign: 'left' });

export const tooltipContentBold = style({ fontWeight: 500 });

export const tooltipContentBody = style({ display: 'flex', alignItems: 'center', gap: 8 });

export const tooltipContentEmphasized = style({ color: '#2E5FE8' });

export const tooltipContentSeparator = style({ width: 1, height: 16, background: '#8290AA' });
