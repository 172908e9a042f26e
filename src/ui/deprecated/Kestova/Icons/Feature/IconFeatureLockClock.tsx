/*
 * Draws an alarm clock with a padlock at its lower right, all as one filled path painted with a
 * gradient that the icon defines itself.
 */
import BaseIcon, { type FeatureIconProps } from './BaseIcon';
import { FeatureGradient } from './FeatureGradient';

/**
 * The path needs `evenodd`: the opening of the shackle is drawn in the same direction as the
 * lock's outline, so the default rule would fill it in. The clock's ring is an outline of its own,
 * which leaves the dial clear.
 */
export default function IconFeatureLockClock(props: FeatureIconProps) {
  return (
    <BaseIcon {...props}>
      <defs>
        <FeatureGradient id="icon-lock-clock-gradient" isShort />
      </defs>
      <path
        d="M10.64 6.84L6.39 10.84A1.25 1.25 0 0 0 8.11 12.66L12.36 8.66A1.25 1.25 0 0 0 10.64 6.84zM33.64 8.66L37.89 12.66A1.25 1.25 0 0 0 39.61 10.84L35.36 6.84A1.25 1.25 0 0 0 33.64 8.66zM36.07 22.22A13.25 13.25 0 1 0 23.46 37.74A1.25 1.25 0 0 1 23.54 40.24A15.75 15.75 0 1 1 38.53 21.78A1.25 1.25 0 0 1 36.07 22.22zM24.25 15.75V24.5A1.25 1.25 0 0 1 23.88 25.38L18.88 30.38A1.25 1.25 0 0 1 17.12 28.62L21.75 23.98V15.75A1.25 1.25 0 0 1 24.25 15.75zM29.63 32.09V30.5A4.63 4.63 0 1 1 38.88 30.5V32.09A2.25 2.25 0 0 1 40.5 34.25V39.5A2.25 2.25 0 0 1 38.25 41.75H30.25A2.25 2.25 0 0 1 28 39.5V34.25A2.25 2.25 0 0 1 29.63 32.09zM36.63 30.5V32H31.88V30.5A2.38 2.38 0 0 1 36.63 30.5zM32.9 36.2A1.35 1.35 0 0 0 33.6 37.38V38.2A.6 .6 0 0 0 34.2 38.8H34.3A.6 .6 0 0 0 34.9 38.2V37.38A1.35 1.35 0 1 0 32.9 36.2z"
        fill="url(#icon-lock-clock-gradient)"
        fillRule="evenodd"
      />
    </BaseIcon>
  );
}
