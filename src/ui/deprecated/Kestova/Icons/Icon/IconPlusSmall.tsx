/*
 * Draws a plus of 6.5 units and, unlike icons made by `createIcon`, hands a caller's reference on.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import BaseIcon, { type BaseIconProps } from './BaseIcon';

const paint = { className: 'stroke', stroke: '#2E5FE8' };

export default function IconPlusSmall(props: Omit<BaseIconProps, 'children'>) {
  return (
    <BaseIcon {...props}>
      <path {...line('M12 8.75v6.5', paint)} />
      <path {...line('M8.75 12h6.5', paint)} />
    </BaseIcon>
  );
}
