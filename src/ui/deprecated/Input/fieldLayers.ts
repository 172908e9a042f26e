import { css } from 'styled-components';
import { Settings } from '../Kestova/Animation';
import { Primary, ZEP } from '../Kestova/Colors';

const { Duration, Easing } = Settings;
const RING = Primary.Zorl.Light[6];

/** What a field draws behind its content, each in a pseudo-element. */
export const layerStyle = css`
  content: '';
  position: absolute;
  inset: 0;
  box-sizing: border-box;
  pointer-events: none;
  transition: ${Duration.Normal} ${Easing.InOutCurve};
  transition-property: transform, opacity, border-color;
`;

export const boxStyle = css`
  ${layerStyle}
  border: 1px solid ${ZEP.Lt.Stroke.Stroke2};
  border-radius: 5px;
  background: ${ZEP.Lt.Emphasis.White};
`;

/** Stands behind the box and grows out from there when `shownRingStyle` is added. */
export const ringStyle = css`
  ${layerStyle}
  inset: -2px;
  border: 2px solid ${RING};
  border-radius: 6px;
  background: ${RING};
  opacity: 0;
  transform: scale(0.99, 0.9);
`;

export const shownRingStyle = css`
  opacity: 1;
  transform: none;
`;
