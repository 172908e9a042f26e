/*
 * Styles a disc that fills its parent and centres an icon at 67% of its size; the opacity comes
 * from an inherited custom property.
 */
import { style } from '@vanilla-extract/css';
import { legacyColors } from '@/libs/theme/legacyColors';

export const placeholderAvatar = style({
  vars: { '--svg-icon-color': legacyColors.mirlLight11 },
  display: 'flex',
  alignItems: 'center',
  justifyContent: 'center',
  width: '100%',
  height: '100%',
  borderRadius: '50%',
  background: legacyColors.mirlLight5,
  opacity: 'var(--avatar-opacity)',
});

export const svg = style({ width: '67%', height: '67%' });
