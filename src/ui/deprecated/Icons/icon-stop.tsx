import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

/** Its line stays as heavy as that of the play mark, with which it takes turns. */
export default function Stop({ size = 24, color = '#ffffff' }: Pick<IconProps, 'size' | 'color'>) {
  return (
    <SvgFrame size={size} viewBox="0 0 32 32" fill="none">
      <path
        {...line(
          'M11.67 9.67h8.66a2 2 0 0 1 2 2v8.66a2 2 0 0 1-2 2h-8.66a2 2 0 0 1-2-2v-8.66a2 2 0 0 1 2-2z',
          { stroke: color, vectorEffect: 'non-scaling-stroke' },
        )}
      />
    </SvgFrame>
  );
}
