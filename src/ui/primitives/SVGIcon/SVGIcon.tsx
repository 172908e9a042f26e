import { type ComponentProps, useId } from 'react';
import { paintShapes } from './paintShapes';

export interface SVGIconProps extends ComponentProps<'svg'> {
  /** Width and height, in pixels. */
  size?: number | string;
  /** Paints every shape while `--svg-icon-color` isn't set. */
  color?: string;
  /** Keeps lines as wide on screen as they were drawn, at any size. */
  noScalingStroke?: boolean;
  /** The icon's name for assistive technology. */
  title?: string;
}

export function SVGIcon({
  size = '24',
  viewBox = '0 0 24 24',
  color,
  noScalingStroke,
  title,
  children,
  ...rest
}: SVGIconProps) {
  const titleId = `svg-title-${useId()}`;
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: without a title the icon only accompanies words
    <svg
      xmlns="http://www.w3.org/2000/svg"
      aria-labelledby={title ? titleId : undefined}
      fill="none"
      width={size}
      height={size}
      viewBox={viewBox}
      {...rest}
    >
      {title && <title id={titleId}>{title}</title>}
      {paintShapes(children, color, noScalingStroke)}
    </svg>
  );
}
