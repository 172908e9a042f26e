import { type ComponentProps, useId } from 'react';
import { paintShapes } from '@/ui/primitives/SVGIcon/paintShapes';

export interface BaseIconProps extends ComponentProps<'svg'> {
  /** Width and height, in pixels. */
  size?: number | string;
  /** Paints every shape while `--svg-icon-color` isn't set. */
  color?: string;
  /** Keeps lines as wide on screen as they were drawn, at any size. */
  iconNoScalingStroke?: boolean;
  /** The same, as the newer buttons ask their icons for it. */
  noScalingStroke?: boolean;
  /** The icon's name for assistive technology. */
  title?: string;
}

/** The frame of the design system's icons. Only its direct children take the icon's colour. */
export default function BaseIcon({
  size = '24',
  viewBox = '0 0 24 24',
  color,
  noScalingStroke,
  iconNoScalingStroke = noScalingStroke,
  children,
  ...rest
}: BaseIconProps) {
  const titleId = `svg-title-${useId()}`;
  const { title } = rest;
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: without a title the icon only accompanies words
    <svg
      xmlns="http://www.w3.org/2000/svg"
      width={size}
      height={size}
      viewBox={viewBox}
      fill="none"
      {...rest}
      aria-labelledby={title ? titleId : undefined}
    >
      {title && <title id={titleId}>{title}</title>}
      {paintShapes(children, color, iconNoScalingStroke)}
    </svg>
  );
}
