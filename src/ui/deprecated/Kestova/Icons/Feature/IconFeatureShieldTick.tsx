/*
 * Draws a shield with a tick inside as one filled path, painted with a gradient that the icon
 * defines itself.
 */
import BaseIcon, { type FeatureIconProps } from './BaseIcon';
import { FeatureGradient } from './FeatureGradient';

/**
 * `evenodd` hollows the shield: a point between rim and tick lies within two outlines and stays
 * clear, while one in the tick lies within three and is painted. The default rule would fill the
 * whole shield.
 */
export default function IconFeatureShieldTick(props: FeatureIconProps) {
  return (
    <BaseIcon {...props}>
      <defs>
        <FeatureGradient id="icon-shield-tick-gradient" isShort />
      </defs>
      <path
        d="M24.43 6.08L37.03 10.68A3.25 3.25 0 0 1 39.15 13.77V23.25A17.64 17.64 0 0 1 35.2 34.46A21.13 21.13 0 0 1 30.77 38.56A26.22 26.22 0 0 1 25.15 41.52A3.17 3.17 0 0 1 22.86 41.52A26.27 26.27 0 0 1 17.23 38.56A21.13 21.13 0 0 1 12.8 34.46A17.64 17.64 0 0 1 8.85 23.25V13.75A3.25 3.25 0 0 1 10.96 10.68L23.57 6.08A1.25 1.25 0 0 1 24.43 6.08zM11.84 13.02L24 8.58L36.17 13.02A.75 .75 0 0 1 36.65 13.73V23.25A15 15 0 0 1 33.25 32.89Q29.97 36.98 24.25 39.18A.71 .71 0 0 1 23.74 39.18Q18.03 36.98 14.75 32.89A15 15 0 0 1 11.35 23.25V13.75A.75 .75 0 0 1 11.84 13.02zM18.38 23.37L22.2 27.18L29.82 18.67A1.25 1.25 0 0 1 31.68 20.33L23.18 29.83A1.25 1.25 0 0 1 21.37 29.88L16.62 25.13A1.25 1.25 0 0 1 18.38 23.37z"
        fill="url(#icon-shield-tick-gradient)"
        fillRule="evenodd"
      />
    </BaseIcon>
  );
}
