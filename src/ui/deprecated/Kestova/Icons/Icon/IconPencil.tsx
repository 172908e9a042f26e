/*
 * Draws a pencil whose two strokes carry the caller's colour, or grey.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import BaseIcon from './BaseIcon';
import type { IconProps } from './createIcon';

export default function IconPencil(props: IconProps) {
  // The default replaces only undefined; an empty colour is kept and reaches both strokes.
  const { color: stroke = '#8290AA' } = props;
  return (
    <BaseIcon {...props} ref={undefined}>
      <path
        {...line(
          'M15.47 5.13a1 1 0 0 1 1.41 0l1.99 1.99a1 1 0 0 1 0 1.41L9.25 18.15l-4.5 1.1 1.1-4.5z',
          { stroke },
        )}
      />
      <path {...line('m13.4 7.2 3.4 3.4', { stroke })} />
    </BaseIcon>
  );
}
