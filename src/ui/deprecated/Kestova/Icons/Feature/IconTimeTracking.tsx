/*
 * Draws a stopwatch with only the gradients of `BaseIcon`, whose ids must therefore stay as they
 * are. `evenodd` cuts the hands out of the solid dial.
 */
import BaseIcon, { type FeatureIconProps } from './BaseIcon';

export default function IconTimeTracking(props: FeatureIconProps) {
  return (
    <BaseIcon {...props}>
      <path
        d="M20.5 5H27.5A2 2 0 0 1 27.5 9H20.5A2 2 0 0 1 20.5 5z"
        fill="url(#icon-feature-gradient-a)"
      />
      <path
        d="M13.04 37.96A15.5 15.5 0 1 1 24 42.5A15.5 15.5 0 0 1 13.04 37.96zM25.5 18.5V26.38L30.06 30.94A1.5 1.5 0 0 1 27.94 33.06L22.94 28.06A1.5 1.5 0 0 1 22.5 27V18.5A1.5 1.5 0 0 1 25.5 18.5z"
        fill="url(#icon-feature-gradient-b)"
        fillRule="evenodd"
      />
    </BaseIcon>
  );
}
