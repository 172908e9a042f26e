/*
 * One set of transition lengths and easings for style sheets to share; the lengths carry their
 * unit, so they fit straight into CSS.
 */
import {
  easeInOutBounce,
  easeInOutCurve,
  easeInOutQuad,
  easeInQuad,
  easeOutBounce,
  easeOutQuad,
} from '@/libs/web/easings';

export const Settings = {
  Duration: { Instant: '0.05s', Short: '0.15s', Slow: '0.2s', Normal: '0.3s', Long: '1s' },
  Easing: {
    DefaultIn: easeInQuad,
    DefaultOut: easeOutQuad,
    DefaultInOut: easeInOutQuad,
    InOutCurve: easeInOutCurve,
    InOutBounce: easeInOutBounce,
    OutBounce: easeOutBounce,
  },
} as const;
