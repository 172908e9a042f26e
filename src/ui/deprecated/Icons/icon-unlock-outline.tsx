/*
 * Draws an open padlock in outline. The shackle starts on the body at the left and stops in the
 * air at the right, which is what makes it look unlocked.
 */
import { line } from '@/ui/primitives/SVGIcon/shapes';
import { type IconProps, SvgFrame } from './SvgFrame';

const paint = { stroke: '#344765', strokeWidth: 1.2 };

export default function UnlockOutline({ className }: Pick<IconProps, 'className'>) {
  return (
    <SvgFrame size={16} viewBox="0 0 16 16" fill="none" className={className}>
      <path
        {...line(
          'M4.4 7.1h7.2a1.3 1.3 0 0 1 1.3 1.3v3.2a1.8 1.8 0 0 1-1.8 1.8H4.9a1.8 1.8 0 0 1-1.8-1.8V8.4a1.3 1.3 0 0 1 1.3-1.3z',
          paint,
        )}
      />
      <path {...line('M5.4 7.1V4.7a2.6 2.6 0 0 1 5.02-.93', paint)} />
    </SvgFrame>
  );
}
