/*
 * Draws three staggered bars, the first two painted with gradients from `BaseIcon` and the last
 * with its own.
 */
import BaseIcon, { type FeatureIconProps } from './BaseIcon';
import { FeatureGradient } from './FeatureGradient';

/**
 * The three gradients share the same coordinates, in units of the drawing, so each bar is coloured
 * by where it stands and the bars form one sweep.
 */
export default function IconResourcePlanning(props: FeatureIconProps) {
  return (
    <BaseIcon {...props}>
      <defs>
        <FeatureGradient id="icon-resource-planning-gradient" />
      </defs>
      <path
        d="M11.5 9H23.5A2.5 2.5 0 0 1 26 11.5V14.5A2.5 2.5 0 0 1 23.5 17H11.5A2.5 2.5 0 0 1 9 14.5V11.5A2.5 2.5 0 0 1 11.5 9z"
        fill="url(#icon-feature-gradient-a)"
      />
      <path
        d="M8.5 20H39.5A2.5 2.5 0 0 1 42 22.5V25.5A2.5 2.5 0 0 1 39.5 28H8.5A2.5 2.5 0 0 1 6 25.5V22.5A2.5 2.5 0 0 1 8.5 20z"
        fill="url(#icon-feature-gradient-b)"
      />
      <path
        d="M24.5 31H36.5A2.5 2.5 0 0 1 39 33.5V36.5A2.5 2.5 0 0 1 36.5 39H24.5A2.5 2.5 0 0 1 22 36.5V33.5A2.5 2.5 0 0 1 24.5 31z"
        fill="url(#icon-resource-planning-gradient)"
      />
    </BaseIcon>
  );
}
