import type { IconShape } from '@/ui/primitives/SVGIcon/shapes';
import BaseIcon, { type BaseIconProps } from './BaseIcon';

export type IconProps = Omit<BaseIconProps, 'children' | 'ref'>;

interface OwnProps {
  /** A caller's properties replace these. */
  defaults?: IconProps;
  /** These replace a caller's. */
  fixed?: IconProps;
}

/** Makes an icon of the design system, on a box of 24 units unless it says otherwise. */
/* @__NO_SIDE_EFFECTS__ */
export function createIcon(
  name: string,
  shapes: readonly IconShape[],
  { defaults, fixed }: OwnProps = {},
) {
  const drawing = shapes.map((shape) => <path key={shape.d} {...shape} />);
  return Object.assign(
    (props: IconProps) => (
      <BaseIcon {...defaults} {...props} {...fixed} ref={undefined}>
        {drawing}
      </BaseIcon>
    ),
    { displayName: name },
  );
}
