import { SVGIcon, type SVGIconProps } from '@/ui/primitives/SVGIcon/SVGIcon';
import type { IconShape } from '@/ui/primitives/SVGIcon/shapes';

export type EssentialIconProps = Omit<SVGIconProps, 'children'>;

/** Makes an icon of the essential set, on a box of 24 units. */
/* @__NO_SIDE_EFFECTS__ */
export function createEssentialIcon(name: string, shapes: readonly IconShape[]) {
  const drawing = shapes.map((shape) => <path key={shape.d} {...shape} />);
  return Object.assign((props: EssentialIconProps) => <SVGIcon {...props}>{drawing}</SVGIcon>, {
    displayName: name,
  });
}
