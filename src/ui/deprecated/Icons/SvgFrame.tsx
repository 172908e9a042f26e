import type { ComponentProps, CSSProperties } from 'react';

/** What most of these icons read; each names those that it does. */
export interface IconProps {
  size?: number | string;
  color?: string;
  className?: string;
  style?: CSSProperties;
}

interface SvgFrameProps extends ComponentProps<'svg'> {
  /** Width and height, in pixels. */
  size?: number | string;
}

/** For the icons that hand on to the drawing element whatever they don't read. */
export type OpenIconProps = Omit<SvgFrameProps, 'children' | 'ref'>;

/** The drawing element of an older icon; attributes given to it stand over its own. */
export function SvgFrame({ size, ...attributes }: SvgFrameProps) {
  return (
    <svg
      xmlns="http://www.w3.org/2000/svg"
      width={size}
      height={size}
      viewBox="0 0 24 24"
      {...attributes}
    />
  );
}

/** One unit a pixel at any size: a smaller icon is cropped, a larger one padded, none is scaled. */
export const unscaledBox = (size: number | string) => `0 0 ${size} ${size}`;
