/*
 * Lays out the task label, shown or hidden.
 */
import { style } from '@vanilla-extract/css';

export const row = style({ display: 'flex', alignItems: 'center', gap: 4 });

export const hiddenRow = style([row, { visibility: 'hidden' }]);
