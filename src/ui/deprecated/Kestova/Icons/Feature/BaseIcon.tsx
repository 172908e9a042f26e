import type { ComponentProps } from 'react';
import { FeatureGradient } from './FeatureGradient';

export interface FeatureIconProps extends Omit<ComponentProps<'svg'>, 'ref'> {
  /** Width and height, in pixels. */
  size?: number | string;
}

/** The frame of the large illustrations. They keep their colours wherever they stand. */
export default function BaseIcon({ size = '48', color: _, children, ...rest }: FeatureIconProps) {
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: the illustration only accompanies words
    <svg
      xmlns="http://www.w3.org/2000/svg"
      width={size}
      height={size}
      viewBox="0 0 48 48"
      fill="none"
      {...rest}
      ref={undefined}
    >
      <defs>
        <FeatureGradient id="icon-feature-gradient-a" />
        <FeatureGradient id="icon-feature-gradient-b" />
      </defs>
      {children}
    </svg>
  );
}
