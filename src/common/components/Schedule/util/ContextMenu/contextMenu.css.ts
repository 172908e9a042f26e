import { style } from '@vanilla-extract/css';
import { VE_E200 } from '@/ui/deprecated/Kestova/Elevations';
import { ITEM_WIDTH } from './getContextMenuPosition';

/** Over all of the page, but under the list. */
export const backdrop = style({ position: 'fixed', inset: 0, zIndex: 10001 });

const PADDING = 6;

export const menu = style({
  ...VE_E200,
  width: ITEM_WIDTH + 2 * PADDING,
  padding: PADDING,
  background: '#FFFFFF',
  transform: 'translate(4px, 35%)',
});
