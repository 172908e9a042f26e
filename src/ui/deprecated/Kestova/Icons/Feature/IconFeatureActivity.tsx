/*
 * Draws a pulse line as an open stroke, so the gradient is set on `stroke`, not `fill`; the icon
 * defines that gradient itself.
 */
import BaseIcon, { type FeatureIconProps } from './BaseIcon';
import { FeatureGradient } from './FeatureGradient';

export default function IconFeatureActivity(props: FeatureIconProps) {
  return (
    <BaseIcon {...props}>
      <defs>
        <FeatureGradient id="icon-activity-gradient" isShort />
      </defs>
      <path
        d="M6.75 24h7l5.5-14.5 9.5 29 5.5-14.5h7"
        stroke="url(#icon-activity-gradient)"
        strokeWidth={2.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </BaseIcon>
  );
}
