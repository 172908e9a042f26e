/*
 * Plays a confirmation mark purely in CSS, from the moment it is mounted. The styled frame takes
 * its size through a transient prop, which feeds the CSS and does not reach the svg element. The
 * green comes from the theme, so a theme provider must stand above it.
 */
import styled from 'styled-components';
import { type IconProps, SvgFrame } from './SvgFrame';

const drawCurve = 'cubic-bezier(0.65, 0, 0.45, 1)';

// The dashes are longer than their lines, so that a full offset hides them.
const Drawing = styled(SvgFrame)<{ $size: number | string }>`
  display: block;
  width: ${({ $size }) => $size}px;
  height: ${({ $size }) => $size}px;
  border-radius: 50%;
  box-shadow: inset 0 0 0 ${({ theme }) => theme.green};
  stroke: #fff;
  stroke-width: 5;
  stroke-miterlimit: 10;
  animation:
    fill 0.4s ease-in-out 0.4s forwards,
    scale 0.3s ease-in-out 0.9s both;

  .checkmark__circle {
    fill: none;
    stroke: ${({ theme }) => theme.green};
    stroke-width: 2;
    stroke-dasharray: 166;
    stroke-dashoffset: 166;
    animation: stroke 0.6s ${drawCurve} forwards;
  }
  .checkmark__check {
    fill: none;
    stroke-dasharray: 48;
    stroke-dashoffset: 48;
    animation: stroke 0.3s ${drawCurve} 0.8s forwards;
  }

  @keyframes stroke {
    100% { stroke-dashoffset: 0; }
  }
  @keyframes fill {
    100% { box-shadow: inset 0 0 0 30px ${({ theme }) => theme.green}; }
  }
  @keyframes scale {
    0%, 100% { transform: none; }
    50% { transform: scale3d(1.1, 1.1, 1); }
  }
`;

/** A ring closes, fills with green and gets a white tick, once. */
export default function TickAnimated({ size = 20 }: Pick<IconProps, 'size'>) {
  // The ring closes from 0 to 0.6 s, green fills in from 0.4 to 0.8, and the tick follows from 0.8
  // to 1.1. The ring is about 157 units long, under its dash of 166.
  return (
    <Drawing $size={size} viewBox="0 0 52 52">
      <circle className="checkmark__circle" cx="26" cy="26" r="25" />
      <path className="checkmark__check" d="m15 27 7.5 7.5L37.5 18" />
    </Drawing>
  );
}
